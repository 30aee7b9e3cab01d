/*
 * Walks through the application by drawing one action after another and checking the screen in
 * between. start() has to come first, because it launches the application and creates the books
 * that the checks use. takeStep() then draws an action by weight. The actions print what they do,
 * act through accessibility, touches or keys, and leave it to expectSoundScreen() to judge the
 * result. The random draws come from one seeded generator, so an added or removed draw changes the
 * rest of a seed's walk. Two records bridge delays: the users whose requests may still be under
 * way, and the state of the offers at the last search.
 */
#include "Walker/Walker.h"

#include "Core/Localization/TranslationTable.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Gallery/FullScreen/RZGFullScreenGalleryViewController.h"
#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/WorkerActivity.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/URLLoading/SessionLoader.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Support/AccessibleControls.h"
#include "UI/Navigation/RZUI.h"
#include "Walker/SearchComparison.h"
#include "servers/Methods/CallObserver.h"
#include "servers/Servers/Variants.h"

#include <QDir>

Walker::Walker(unsigned seed, bool isHasty) : dice_(seed), isOnTablet_(seed % 2 == 0), isHasty_(isHasty)
{
    // The date is fixed, so the same seed draws the same days. It is two days before the new year,
    // so stays drawn from here soon cross into it.
    setToday({2026, 12, 30});
}

Walker::~Walker()
{
    // The observer set in start() refers to this walker and its books. It is removed here because
    // the members are destroyed right after this body.
    servers().world().state<CallObserver>() = {};
}

void Walker::report(const QString &step)
{
    std::printf("%4d %s\n", steps_, qPrintable(step));
    // Output to a file or pipe is buffered, and a crash would lose the last steps, which are the
    // ones that matter.
    std::fflush(stdout);
}

// Settings and faults

void Walker::start()
{
    // The device and the experiments are settled before launch(), so the application starts with
    // them.
    if (isOnTablet_)
        useTablet();
    const int limit = int(dice_.below(3)); // none of the experiments, some or nearly all
    QMap<QString, int> &variants = servers().world().experiments;
    ASSERT_EQ(parseVariants(chosenVariants(), variants), "");
    // The bound is limit * 2 + 1: with 0, variants become 0, with 1 they are drawn from 0 to 2,
    // and with 2 from 0 to 4.
    for (int &variant : variants) {
        if (variant > 0) // the others are off on purpose
            variant = int(dice_.below(size_t(limit) * 2 + 1));
    }
    report(QString("start on a %1, %2")
               .arg(Device::isTablet() ? "tablet" : "phone",
                    QStringList{"without experiments", "with some variants", "with many variants"}[limit]));
    launch();
    // The books have to exist before the two observers below, which both use them.
    books_.emplace(servers().world());
    // A request may belong to the present user or to one who was signed in since the last idle
    // moment.
    servers().world().state<CallObserver>().receive = [this](const ServerCall &call) {
        books_->compareWithRequest(call, usersSinceIdle_ + QStringList(account().authEmail()));
    };
    observeSearches();
    waitForResponses();

    if (const QString name = dice_.oneOf(std::array{"", "plain", "member", "business", "frequent"}); !name.isEmpty())
        signInAs(name + "@example.com");
    changeLanguage();
    changeTextSize();
    changeWindow();
    expectSoundScreen();
}

void Walker::changeWindow()
{
    // Both lists mix upright and wide windows, so a change can also turn the screen.
    const QSizeF phones[] = {{375, 667}, {320, 568}, {414, 736}, {667, 375}};
    const QSizeF tablets[] = {{768, 1024}, {1024, 768}, {1366, 1024}, {700, 600}};
    const QSizeF size = Device::isTablet() ? dice_.oneOf(tablets) : dice_.oneOf(phones);
    report(QString("resize the window to %1 x %2").arg(size.width()).arg(size.height()));
    resizeWindow(size);
}

void Walker::changeLanguage()
{
    // The languages are the folders of the shipped texts, so a new folder takes part by itself.
    // entryList() sorts them by name, which keeps the draw independent of the file system.
    const QString language =
        dice_.oneOf(QDir(TranslationTable::shippedTexts()).entryList(QDir::Dirs | QDir::NoDotAndDotDot));
    report("change the language to " + language);
    setLanguage(qPrintable(language));
}

void Walker::changeTextSize()
{
    // The added 1 includes the largest size in the draw.
    const auto size =
        UIContentSizeCategory(dice_.below(size_t(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge) + 1));
    report(QString("change the text size to %1").arg(int(size)));
    setPreferredContentSizeCategory(size);
    driver.settle();
}

void Walker::changeServers()
{
    // Earlier faults end here, so they don't add up, and the empty entry of the list amounts to a
    // recovery.
    servers().faults().clear();
    const QVariantMap faults[] = {
        {},
        {{"fault", "delay"}, {"amount", 200}},
        {{"fault", "drop"}},
        {{"fault", "status"}, {"amount", 500}},
        {{"fault", "truncate"}},
        {{"fault", "html"}},
        {{"fault", "wrongTypes"}},
        {{"fault", "body"}},
    };
    QVariantMap fault = dice_.oneOf(faults);
    report("let the servers " + (fault.isEmpty() ? "recover" : "fail: " + fault["fault"].toString()));
    if (fault.isEmpty())
        return;
    fault["calls"] = "*";
    // Between 1 and 8 times, after which the servers answer normally again.
    fault["times"] = int(1 + dice_.below(8));
    injectFault(fault);
}

void Walker::changeConnection()
{
    // Asks the monitor instead of remembering the last change, because other steps, such as
    // signing in, also go online.
    const bool isOnline = NetworkMonitor::state().isOnline();
    report(isOnline ? "lose the connection" : "connect again");
    isOnline ? goOffline() : goOnline();
    driver.settle();
}

void Walker::changeApplication()
{
    if (dice_.chance(50)) {
        report("restart");
        restart();
        // Registers again for the restarted application. Returning to it below keeps the present
        // registration.
        observeSearches();
    } else {
        report("leave the application and return");
        reopen();
    }
}

// Steps

void Walker::takeStep()
{
    ++steps_;
    // Noted before the step, which may sign this user out while requests are still under way.
    usersSinceIdle_ << account().authEmail();
    // The weights have to add up to the 1000 of the draw below, because the loop that subtracts
    // them has no other end.
    const struct
    {
        size_t weight;
        void (Walker::*take)();
    } kinds[] = {
        {640, &Walker::useControl},    {60, &Walker::scroll},           {60, &Walker::goBack},
        {60, &Walker::openSomething},  {50, &Walker::runErrand},        {20, &Walker::changeWindow},
        {10, &Walker::changeLanguage}, {10, &Walker::changeTextSize},   {10, &Walker::changeCurrency},
        {30, &Walker::changeServers},  {10, &Walker::changeConnection}, {20, &Walker::changeApplication},
        {15, &Walker::changeAccount},  {5, &Walker::changeTime},
    };
    size_t drawn = dice_.below(1000);
    const auto *kind = kinds;
    // A draw of 700 leaves 60 after the first weight and 0 after the second, which is less than
    // the third, so the walk goes back.
    for (; drawn >= kind->weight; ++kind)
        drawn -= kind->weight;
    (this->*kind->take)();

    // A hasty walk sometimes goes on without the check, so the next step can meet responses that
    // are still arriving.
    if (!isHasty_ || dice_.chance(75))
        expectSoundScreen();
}

void Walker::useControl()
{
    const AccessibleControls controls;
    if (controls.usable().empty())
        return goBack();
    // Prefers controls that were used least, to reach more screens.
    AccessibleView *chosen = nullptr;
    int *fewest = nullptr;
    // Of three draws with 4, 2 and 2 uses, the second wins, since a tie keeps the earlier one, and
    // its count becomes 3. The pointer to the count stays valid while the map grows, as a std::map
    // doesn't move its elements.
    for (int draw = 0; draw < 3; ++draw) {
        AccessibleView *const drawn = dice_.oneOf(controls.usable());
        int &uses = uses_[QString::number(drawn->role()) + drawn->text(QAccessible::Name)];
        if (!fewest || uses < *fewest) {
            chosen = drawn;
            fewest = &uses;
        }
    }
    ++*fewest;
    use(*chosen);
}

void Walker::use(AccessibleView &control)
{
    // An editable control is sometimes used by its actions instead, like the others.
    if (control.state().editable && dice_.chance(80)) {
        // Besides plausible input there are right-to-left letters, markup with placeholders and a
        // text of 500 letters, which layouts and formatting have to survive.
        const QString texts[] = {
            "Lisbon", "Ada Lovelace",  "ada@example.org",   demoPassword(),    "4111111111111111", "123",
            "",       "مرحبا بالعالم", "🏨 <b>&amp; %1 $2", QString(500, u'x')};
        const QString text = dice_.oneOf(texts);
        typeInto(control, text);
        if (dice_.chance(50))
            driver.press(Qt::Key_Return);
        driver.settle();
    } else {
        perform(control, dice_.oneOf(control.actionNames()));
    }
}

static QString nameOf(const AccessibleView &control)
{
    return QString("%1 \"%2\"").arg(qAccessibleRoleString(control.role()), control.text(QAccessible::Name));
}

void Walker::typeInto(AccessibleView &field, const QString &text)
{
    // Both texts go into one arg() call, because a second call would replace the %1 that a typed
    // text can contain. The long text is cut to 30 letters in the log.
    report(QString("type \"%1\" into %2").arg(text.left(30), nameOf(field)));
    field.setText(QAccessible::Value, text);
}

void Walker::perform(AccessibleView &control, const QString &action)
{
    const Place place = placeOf(control);
    // Fingers can't reach a control whose centre is off the screen, so that one is used by its
    // action.
    if (isHasty_ && dice_.chance(40) && UIScreen::main().bounds().contains(place.point))
        return useFingers(place);
    report(action + ' ' + place.name);
    // The control isn't used after this, since its action may close the screen that holds it.
    control.doAction(action);
    driver.settle();
}

Walker::Place Walker::placeOf(const AccessibleView &control)
{
    return {nameOf(control), accessibleFrame(*control.view()).center()};
}

// Another control, an edge of the screen or anywhere.
Walker::Place Walker::drawPlaceBeside(const Place &control)
{
    const QRectF screen = UIScreen::main().bounds();
    // A control that is off the screen or has the same centre is no use as a second place, so a
    // point is drawn instead.
    if (const AccessibleControls controls; !controls.usable().empty() && dice_.chance(50)) {
        const Place place = placeOf(*dice_.oneOf(controls.usable()));
        if (screen.contains(place.point) && place.point != control.point)
            return place;
    }
    // For a width of 375 this gives 1, 374 or a whole number from 0 to 374. The coordinates are
    // drawn separately, so corners occur too.
    const auto draw = [this](double length) {
        const double anywhere = double(dice_.below(size_t(length)));
        return dice_.oneOf(std::array{1.0, length - 1, anywhere, anywhere, anywhere});
    };
    const double x = draw(screen.width()), y = draw(screen.height());
    return {QString("(%1, %2)").arg(x).arg(y), {x, y}};
}

// The whole gesture is drawn and printed before the first touch, which may crash the application.
void Walker::useFingers(const Place &control)
{
    struct Gesture
    {
        const char *name;
        int taps;
        double rest, move; // in seconds
    };
    const Gesture tap{"tap", 1, 0.05, 0};
    const Gesture others[] = {{"tap twice", 2, 0.05, 0},
                              {"hold", 1, 1, 0},
                              {"flick", 1, 0, 0.08},
                              {"drag", 1, 0.05, 0.5},
                              {"hold and drag", 1, 0.8, 0.5}};
    const Gesture gesture = dice_.chance(50) ? tap : dice_.oneOf(others);
    const Place start = dice_.chance(90) ? control : drawPlaceBeside(control);
    // Only gestures that move have an end, and its presence decides below whether the finger
    // moves.
    const std::optional<Place> end = gesture.move > 0 ? std::optional(drawPlaceBeside(control)) : std::nullopt;
    const std::optional<Place> other = dice_.chance(40) ? std::optional(drawPlaceBeside(control)) : std::nullopt;
    const QString escape = "Escape";
    // A drawn link may be empty, which means no interruption. Links never read "Escape", so that
    // word can stand for the key.
    const QString interruption = dice_.chance(95) ? QString() : dice_.chance(50) ? escape : drawLink();
    report(QString(gesture.name) + ' ' + start.name + (end ? " to " + end->name : "")
           + (other ? ", while another finger touches " + other->name : "")
           + (interruption.isEmpty() ? "" : ", interrupted by " + interruption));

    // A fault in painting isn't met otherwise. Painting the transitions that follow would be slow.
    UIScreen::main().setOutput([frame = QImage()]() mutable { UIScreen::main().refresh(frame); });
    constexpr int otherFinger = 2;
    if (other)
        TouchDispatcher::shared().touch(otherFinger, UITouchPhase::Began, other->point);
    // Makes all taps but the last, which is the touch and lift below. Tapping twice runs this
    // once, a single tap not at all.
    for (int taps = 1; taps < gesture.taps; ++taps)
        driver.tap(start.point);
    driver.touch(start.point);
    driver.wait(gesture.rest);
    if (end)
        driver.moveTo(end->point, gesture.move);
    // The interruption comes while the finger is still down, so the application has to cope with a
    // touch whose screen may be gone.
    if (interruption == escape) {
        driver.press(Qt::Key_Escape);
    } else if (!interruption.isEmpty()) {
        resvana->open(interruption);
        driver.settle();
    }
    driver.lift();
    if (other) {
        driver.wait(0.1); // what the first finger has closed is still fading out
        TouchDispatcher::shared().touch(otherFinger, UITouchPhase::Ended, other->point);
    }
    UIScreen::main().setOutput({});
    waitForResponses();
}

void Walker::scroll()
{
    const QSizeF screen = UIScreen::main().bounds().size();
    const bool isVertical = dice_.chance(80), isBack = dice_.chance(30);
    report(QString("scroll %1").arg(isVertical ? (isBack ? "up" : "down") : (isBack ? "left" : "right")));
    const QPointF middle(screen.width() / 2, screen.height() / 2);
    // The finger moves against the scrolling, over 0.8 of half the screen. On a height of 600,
    // scrolling down drags from 420 to 180.
    const QPointF way = (isVertical ? QPointF(0, middle.y()) : QPointF(middle.x(), 0)) * (isBack ? 0.8 : -0.8);
    driver.drag(middle - way / 2, middle + way / 2);
    driver.settle();
}

void Walker::goBack()
{
    report("press Escape");
    driver.press(Qt::Key_Escape);
}

static bool isAtStart()
{
    const auto screen = RZUI::shared().visibleScreen();
    const auto *const navigation = navigationController(*screen);
    // Nothing is presented, and a navigation has just its first screen. A screen outside of any
    // navigation counts as well.
    return !screen->presentingViewController() && (!navigation || navigation->viewControllers().size() == 1);
}

void Walker::returnToStart()
{
    // Without faults and with a connection, a screen that stays open can't be excused by a lost
    // response.
    servers().faults().clear();
    goOnline();
    leaveScreens();
    EXPECT_TRUE(isAtStart()) << "There is no way out of this screen.";
}

void Walker::leaveScreens()
{
    // May end before the start is reached, after 40 tries or a failure. returnToStart() checks for
    // that itself.
    for (int tries = 0; tries < 40 && !isAtStart() && !HasFailure(); ++tries) {
        // A screen may ask whether to discard what was entered, and Escape would only return to it.
        dice_.chance(80) ? goBack() : useControl();
        expectSoundScreen();
    }
}

// Checks

void Walker::observeSearches()
{
    // expectSoundScreen() compares this with the present state, and leaves out prices and counts
    // if it differs.
    const auto searched = [this](const auto &) { offersWhenSearched_ = books_->stateOfOffers(); };
    searches_ = NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification, searched);
}

void Walker::compareBooks()
{
    // The comparison needs both sides to be complete, so what is still under way or repeated has
    // to get through first.
    servers().faults().clear();
    goOnline();
    waitForResponses();
    driver.wait(60); // for what is repeated until it succeeds
    waitForResponses();
    // Empty until the answer comes. An empty optional doesn't equal Error(), so a missing answer
    // fails the test just as an error does.
    std::optional<Error> refreshed;
    AggregateResvanaCloud::instance()->refreshResvanas([&](const auto &, const Error &error) { refreshed = error; });
    driver.waitUntil([&] { return refreshed.has_value(); });
    EXPECT_EQ(refreshed, Error());
    waitForResponses();
    EXPECT_EQ(books_->compareWithStores(account().authEmail()), QStringList());
    report(QString("%1 reservations were made").arg(books_->reservationsMade()));
}

// The clock stands still meanwhile, so that a walk doesn't depend on the speed of the machine. Only the responses that
// the servers delay need it.
void Walker::waitForResponses()
{
    constexpr int usualWait = 2000;
    const auto isIdle = [] { return !SessionLoader::isAnyLoading() && !areWorkersBusy(); };
    // Moves the clock at most 10 times by 0.2 seconds, so 2 seconds in all, with a wait before and
    // after each move.
    for (int delays = 0; !waitFor(isIdle, usualWait) && delays < 10; ++delays)
        driver.wait(0.2);
    // Once nothing is under way, no request of an earlier user can arrive any more, and only the
    // present one is kept.
    if (isIdle())
        usersSinceIdle_ = {account().authEmail()};
    else
        report("a response is still awaited");
    driver.settle();
}

void Walker::expectSoundScreen()
{
    waitForResponses();
    // The clock has to move for a loading sheet that waits for time to pass. It gets up to 180
    // seconds.
    for (int seconds = 0; resvana->isLoading() && seconds < 180; ++seconds) {
        driver.wait(1);
        waitForResponses();
    }
    EXPECT_FALSE(resvana->isLoading()) << "A loading sheet never ends.";
    // An explanation may stay for a moment before it can be closed.
    for (int seconds = 0; AccessibleControls().usable().empty() && seconds < 5; ++seconds)
        driver.wait(1);
    // A finger can hide the buttons of a photo.
    const bool isPhoto = dynamic_cast<RZGFullScreenGalleryViewController *>(RZUI::shared().visibleScreen().get());
    if (isHasty_ && isPhoto && AccessibleControls().usable().empty())
        goBack();

    UIScreen::main().picture(); // painting must not fail either
    // Collected after all waiting and closing, so the checks below judge the screen as it is now.
    const AccessibleControls controls;
    EXPECT_EQ(controls.faults(), QStringList());
    EXPECT_FALSE(controls.usable().empty()) << "Nothing can be used on this screen.";
    EXPECT_EQ(books_->compareWithScreen(controls.texts(), account().authEmail()), QStringList());
    EXPECT_EQ(searchFaults(servers().world(), offersWhenSearched_ != books_->stateOfOffers()), QStringList());

    // Elsewhere, closed screens may still belong to the way back, so they are counted at the start
    // only.
    if (isAtStart())
        expectFewClosedScreens();
}

// A menu entry may keep its closed screen for the next time, but only one.
void Walker::expectFewClosedScreens()
{
    QStringList closed = driver.closedScreensInMemory();
    closed.removeAll("ResvanasListResvanaViewController"); // one for each reservation on a closed list
    // Joined before removeDuplicates(), which changes the list and returns how many it removed: 1
    // for A, B, A, and 0 for A, B.
    const QString names = closed.join(", ");
    EXPECT_EQ(closed.removeDuplicates(), 0) << "Closed screens pile up: " << qPrintable(names);
}

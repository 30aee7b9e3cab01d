/*
 * Simulates a user in a test: it looks up views in the accessibility tree, sends them touches and
 * keys, and moves a held clock forward while it waits. settle() and waitUntil() process Qt events,
 * advance the clock and lay out the windows, which also records the open screens in shownScreens.
 * closedScreensInMemory() and the check at the end of a test look for recorded screens that are
 * still alive, so a screen that no layout pass saw is unknown to them. The constructor takes hold
 * of the clock, and the destructor releases it after ending touches and transitions.
 */
#include "Support/Driver.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Accessibility/KeyboardFocus.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Foundation/TypeName.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>
#include <QKeyEvent>
#include <QTextBoundaryFinder>
#include <QThread>

// The same identifier in touch(), moveTo() and lift() makes their events one continuous gesture.
static constexpr int finger = 1;

namespace {

// Saves a screenshot at a test's first failure.
class FailureScreenshotListener : public testing::EmptyTestEventListener
{
public:
    // Added while the first test with a driver is running. A benchmark isn't a test.
    FailureScreenshotListener()
    {
        // GoogleTest has already announced the running test by now, so its start is replayed by
        // hand to set the name.
        if (const testing::TestInfo *test = testing::UnitTest::GetInstance()->current_test_info())
            OnTestStart(*test);
    }

private:
    void OnTestStart(const testing::TestInfo &test) override
    {
        name_ = QStringLiteral("%1.%2").arg(test.test_suite_name(), test.name());
        isTaken_ = false;
    }

    // A failure on another thread or without a window takes no picture and leaves isTaken_ false,
    // so that a later failure can still take one.
    void OnTestPartResult(const testing::TestPartResult &result) override
    {
        const bool isOnMainThread = QThread::currentThread() == qApp->thread();
        if (!result.failed() || isTaken_ || !isOnMainThread || UIApplication::shared().windows().empty())
            return;
        // Set before saving, so that a failure reported meanwhile can't start a second screenshot.
        isTaken_ = true;
        std::printf("Screenshot: %s\n", qPrintable(Driver::saveScreenshot(name_)));
    }

    QString name_;
    bool isTaken_ = false;
};

using ScreenSet = std::set<std::weak_ptr<UIViewController>, std::owner_less<>>;
// Weak pointers keep no screen alive. They are ordered by owner, which stays valid after a screen
// has been freed.
ScreenSet shownScreens; // during the current test

// Adds a screen, its children and what it presents, recursively. A screen that is already in the
// set ends the descent, so cycles and repeated paths do no harm.
void collectScreens(const std::shared_ptr<UIViewController> &screen, ScreenSet &screens)
{
    if (!screen || !screens.insert(screen).second)
        return;
    for (const auto &child : screen->childViewControllers())
        collectScreens(child, screens);
    collectScreens(screen->presentedViewController(), screens);
}

ScreenSet openScreens()
{
    ScreenSet screens;
    for (const auto &window : UIApplication::shared().windows())
        collectScreens(window->rootViewController(), screens);
    return screens;
}

// Freed screens fail to lock and are left out. A UIViewController titled Rooms is listed as
// UIViewController "Rooms", an untitled one by its class alone.
QStringList screensInMemoryExcept(const ScreenSet &open)
{
    QStringList classes;
    for (const auto &shown : shownScreens) {
        if (const auto screen = shown.lock(); screen && !open.contains(shown))
            classes << typeName(typeid(*screen)) + (screen->title().isEmpty() ? "" : " \"" + screen->title() + '"');
    }
    return classes;
}

class ScreenLeakCheck : public testing::EmptyTestEventListener
{
    void OnTestEnd(const testing::TestInfo &) override
    {
        // Comes before the check, since a screen that one of these singletons still held would
        // otherwise count as leaked. The fixture and its driver are already destroyed when
        // GoogleTest reports the end of a test.
        Singletons::reset(Singletons::Lifetime::Application);
        if (const QStringList leaked = screensInMemoryExcept({}); !leaked.isEmpty())
            ADD_FAILURE() << "Screens that were never freed: " << qPrintable(leaked.join(", "));
        // Otherwise a screen leaked by this test would be blamed on the next one too.
        shownScreens.clear();
    }
};

} // namespace

Driver::Driver(const QSizeF &screen)
{
    // The static initializer runs once per process, so further drivers don't add the listeners
    // again. GoogleTest takes ownership of them.
    [[maybe_unused]] static const bool isWatched = [] {
        testing::UnitTest::GetInstance()->listeners().Append(new FailureScreenshotListener);
        testing::UnitTest::GetInstance()->listeners().Append(new ScreenLeakCheck);
        return true;
    }();
    openWindow(screen);
}

// Set by ./test --scale.
static double screenScale()
{
    const QString wanted = qEnvironmentVariable("TEST_SCALE", "2");
    const double scale = wanted.toDouble();
    // Negated so that NaN is refused as well. Text that isn't a number converts to 0 and fails
    // too.
    if (!(scale >= 1 && scale <= 4))
        qFatal("TEST_SCALE isn't a number from 1 to 4: %s", qPrintable(wanted));
    return scale;
}

void Driver::openWindow(const QSizeF &screen)
{
    Clock::hold();
    KeyboardFocus::install();
    UIScreen::main().resize(screen, screenScale());
    window_ = std::make_shared<UIWindow>();
    window_->makeKeyAndVisible();
}

// A transition keeps its screens alive until it ends, which would be reported as a leak.
static void endTransitions()
{
    // The limit of 180 frames keeps a transition that never ends from hanging the test.
    for (int frame = 0; frame < 180 && UIApplication::shared().isIgnoringInteractionEvents(); ++frame)
        Clock::advance(Clock::frameTime);
}

// The window is still there while transitions end. As a member it is released after this body,
// when the clock already runs again.
Driver::~Driver()
{
    TouchDispatcher::shared().cancelAll();
    endTransitions();
    Clock::resume();
}

// The clock stays held, so that openWindow() can follow. Until then window() is null and neither
// open() may be called.
void Driver::closeWindow()
{
    TouchDispatcher::shared().cancelAll();
    Clock::advance(Clock::frameTime); // ends those without animation
    endTransitions();
    window_.reset();
}

QStringList Driver::closedScreensInMemory() const
{
    return screensInMemoryExcept(openScreens());
}

void Driver::open(const std::shared_ptr<UIViewController> &screen)
{
    window_->setRootViewController(screen);
    settle();
}

// Unlike the overload for screens, this processes no events and advances no time. Call settle() if
// the view needs either.
void Driver::open(const std::shared_ptr<UIView> &view)
{
    window_->addSubview(view);
    window_->layoutIfNeeded();
}

// Queries

std::vector<Control> Driver::findAll(const ViewQuery &query)
{
    std::vector<Control> found;
    for (const auto &view : query.findIn(accessibleWindows()))
        found.emplace_back(*this, view);
    return found;
}

Control Driver::find(const ViewQuery &query)
{
    // Looks once, without waiting. waitFor() is for elements that appear later.
    const std::vector<Control> found = findAll(query);
    if (found.empty())
        fail(QStringLiteral("Can't find %1. Visible elements: %2").arg(query.description(), names().join(", ")));
    return found.front();
}

QStringList Driver::names() const
{
    QStringList names;
    for (const UIView *window : accessibleWindows()) {
        for (const auto &view : accessibleDescendants(*window)) {
            if (const QString name = view->accessibilityLabel(); !name.isEmpty())
                names << name;
        }
    }
    return names;
}

// Keys

void Driver::type(const QString &text)
{
    // A screen reader inserts the whole text at the cursor in one call, without key events.
    if (input_ == Input::ScreenReader) {
        auto *const field = dynamic_cast<UIView *>(UIApplication::shared().keyWindow()->firstResponder());
        QAccessibleEditableTextInterface *const editor =
            field ? AccessibleView::of(*field)->editableTextInterface() : nullptr;
        if (!editor)
            fail(QStringLiteral("No field has the focus"));
        editor->insertText(AccessibleView::of(*field)->textInterface()->cursorPosition(), text);
        return settle();
    }
    // Splits by grapheme, so that a letter with a combining accent arrives as one key press. For
    // "e", an accent and "x", the ranges are 0 to 2 and 2 to 3. At the end toNextBoundary()
    // returns -1, which stops the loop.
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    for (qsizetype start = 0, end; (end = finder.toNextBoundary()) > 0; start = end) {
        const QString character = text.mid(start, end - start);
        if (!UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, 0, Qt::NoModifier, character)))
            fail(QStringLiteral("No first responder accepts text input"));
    }
    settle();
}

void Driver::press(Qt::Key key, Qt::KeyboardModifiers modifiers)
{
    UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, key, modifiers));
    settle();
}

void Driver::scrollPage(bool up)
{
    // Finger and screen reader both use the scroll action below, on each list that findAll()
    // returns.
    if (input_ == Input::Keyboard)
        return press(up ? Qt::Key_PageUp : Qt::Key_PageDown);
    for (const Control &list : findAll(QAccessible::List))
        AccessibleView::of(list.view())
            ->doAction(up ? QAccessibleActionInterface::scrollUpAction()
                          : QAccessibleActionInterface::scrollDownAction());
    settle();
}

// Touches

void Driver::touch(const QPointF &point)
{
    finger_ = point;
    TouchDispatcher::shared().touch(finger, UITouchPhase::Began, point);
}

void Driver::moveTo(const QPointF &point, double seconds)
{
    constexpr int steps = 10;
    // Copied, because the loop overwrites finger_. Time advances before each move, which gives the
    // gesture a speed: 100 points in 0.16 s become ten moves of 10 points, 0.016 s apart.
    const QPointF start = finger_;
    for (int step = 1; step <= steps; ++step) {
        Clock::advance(seconds / steps);
        finger_ = start + (point - start) * step / steps;
        TouchDispatcher::shared().touch(finger, UITouchPhase::Moved, finger_);
    }
}

void Driver::lift()
{
    TouchDispatcher::shared().touch(finger, UITouchPhase::Ended, finger_);
}

void Driver::tap(const QPointF &point)
{
    touch(point);
    Clock::advance(0.05);
    lift();
}

// Doesn't settle, so the caller sees the state right after the finger is lifted. swipeBack()
// settles afterwards.
void Driver::drag(const QPointF &from, const QPointF &to, double seconds)
{
    touch(from);
    moveTo(to, seconds);
    lift();
}

void Driver::swipeBack()
{
    const QSizeF screen = UIScreen::main().bounds().size();
    // On a screen 375 wide, the finger goes from x = 1 to 300, or from 374 to 75 in a
    // right-to-left layout.
    const QPointF edge(1, screen.height() / 2), far(screen.width() * 0.8, screen.height() / 2);
    const bool isRightToLeft = UIApplication::shared().isRightToLeft();
    const auto mirrored = [&](const QPointF &point) { return QPointF(screen.width() - point.x(), point.y()); };
    isRightToLeft ? drag(mirrored(edge), mirrored(far)) : drag(edge, far);
    settle();
}

// Time

void Driver::wait(double seconds)
{
    Clock::advance(seconds);
}

// Runs the layout pass that precedes each frame.
static void layOutWindows()
{
    for (const auto &window : UIApplication::shared().windows())
        window->layoutIfNeeded();
    // Adds to the record and removes nothing, so closed screens stay known. One that opens and
    // closes between two passes goes unnoticed.
    shownScreens.merge(openScreens());
}

void Driver::settle()
{
    constexpr double longest = 3; // some animations never end
    QCoreApplication::processEvents();
    // One frame passes even if nothing moves. Events are processed only once, before it, so work
    // that answers later needs waitUntil().
    Clock::advance(Clock::frameTime);
    for (double waited = 0; Clock::isMoving() && waited < longest; waited += Clock::frameTime)
        Clock::advance(Clock::frameTime);
    layOutWindows();
}

void Driver::waitUntil(const std::function<bool()> &condition, double seconds)
{
#if __has_feature(address_sanitizer) || __has_feature(thread_sanitizer)
    seconds *= 4; // the servers and the map renderer are that much slower
#endif
    // On a busy machine, longer steps would let timers expire before the work that they allow time for.
    constexpr double longestStep = 0.1;
    QElapsedTimer time;
    time.start();
    // The condition is checked before the limit, so one that already holds takes no time.
    for (double waited = 0; !condition();) {
        if (waited > seconds)
            fail(QStringLiteral("Timed out after %1 s. Visible elements: %2").arg(seconds).arg(names().join(", ")));
        QCoreApplication::processEvents();
        // Real time has to pass for threads and servers to make progress. The held clock then
        // follows by the time measured.
        QThread::msleep(2);
        // A stall of 0.5 s counts as 0.1 s, both for the clock and towards the timeout, so a slow
        // machine gets longer in real time.
        const double step = std::min(double(time.nsecsElapsed()) / 1e9, longestStep);
        time.start();
        waited += step;
        Clock::advance(step);
        layOutWindows();
    }
}

Control Driver::waitForEnabled(const ViewQuery &query)
{
    // sees() guards find(), which would fail the test at once instead of waiting.
    waitUntil([&] { return sees(query) && find(query).isEnabled(); });
    return find(query);
}

Control Driver::waitFor(const ViewQuery &query, double seconds)
{
    waitUntil([&] { return sees(query); }, seconds);
    return find(query);
}

QString Driver::saveScreenshot(const QString &name)
{
    const QDir folder(QStringLiteral(SCREENSHOT_DIR));
    folder.mkpath(".");
    // Names of parameterized tests contain slashes, which would be taken for folders:
    // Sizes/Grid.Fits/0 becomes Sizes-Grid.Fits-0.png.
    const QString path = folder.filePath(QString(name).replace('/', '-') + ".png");
    UIScreen::main().picture().save(path);
    return path;
}

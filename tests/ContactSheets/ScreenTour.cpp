/*
 * Takes the application from screen to screen, photographs each one once it has come to rest, and
 * collects the pictures on a sheet that the destructor saves. Visits end in openOnce(), either
 * directly or through openAndChange(), which opens a screen twice to compare it. There the screen
 * is opened, photographed, searched for cut-off texts and, if asked for, walked through with Tab,
 * before the home page is restored for the next visit. The command line is read once and shared by
 * all tours of the process. A test launches first and visits afterwards, because the visits work
 * on the running application.
 */
#include "ContactSheets/ScreenTour.h"

#include "ContactSheets/TabRound.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Web/UIWebView.h"
#include "UI/CutOffTexts.h"
#include "UI/TextPlaces.h"

#include <QCommandLineParser>
#include <QElapsedTimer>

namespace {

// The command line, resolved to the values that the tour uses. A former value that isn't given
// equals the current one, so with --former-language alone the text size stays the same throughout.
struct Options
{
    Options()
    {
        QCommandLineParser parser;
        parser.addOptions({{"tablet", "Shows the tablet's screens."},
                           {"language", "The application's language.", "code", "en"},
                           {"text-size", "From 0 to 11, as a UIContentSizeCategory.", "size", "3"},
                           {"former-text-size",
                            "Changes the text size from this one while a screen is open, and compares it with the "
                            "screen that is opened afterwards.",
                            "size"},
                           {"former-language", "Does the same with the language.", "code"},
                           {"height", "Of the window, to see more of long screens.", "points"},
                           {"keyboard", "Presses Tab through each screen, and reports what a keyboard can't reach."},
                           {"columns", "Of a sheet, which has half as many rows.", "number", "6"}});
        // Needs an existing QCoreApplication, and ends the process on an option that isn't listed
        // above. The flags of GoogleTest must therefore have been removed from the arguments by
        // now.
        parser.process(*QCoreApplication::instance());
        isTablet = parser.isSet("tablet");
        language = parser.value("language");
        textSize = UIContentSizeCategory(parser.value("text-size").toInt());
        // Depends on whether the option is given, not on its value: --former-language en opens
        // each screen twice even if the language is en as well.
        changes = parser.isSet("former-text-size") || parser.isSet("former-language");
        formerTextSize = parser.isSet("former-text-size")
            ? UIContentSizeCategory(parser.value("former-text-size").toInt())
            : textSize;
        formerLanguage = parser.isSet("former-language") ? parser.value("former-language") : language;
        // Only the height can be overridden. A phone with --height 2000 gets a window of 375 by
        // 2000.
        screen = isTablet ? QSizeF(768, 1024) : QSizeF(375, 667);
        if (parser.isSet("height"))
            screen.setHeight(parser.value("height").toInt());
        columns = parser.value("columns").toInt();
        usesKeyboard = parser.isSet("keyboard");
    }

    bool isTablet;
    QString language;
    UIContentSizeCategory textSize;
    bool changes;
    UIContentSizeCategory formerTextSize;
    QString formerLanguage;
    QSizeF screen;
    int columns;
    bool usesKeyboard;
};

// Parses at the first call instead of during static initialization, when there is no application
// object yet to take the arguments from.
const Options &options()
{
    static const Options options;
    return options;
}

bool isWaiting(UIView &view)
{
    bool isWaiting = ApplicationServices::shared().isLoading() || hasPendingImages(view);
    const auto look = [&](UIView &part) {
        const auto *indicator = dynamic_cast<UIActivityIndicatorView *>(&part);
        const auto *page = dynamic_cast<UIWebView *>(&part);
        const auto *map = dynamic_cast<MKMapView *>(&part);
        // A page counts as loading only strictly between 0 and 1, so a web view that hasn't begun,
        // at 0, or is complete, at 1, doesn't hold up the tour.
        isWaiting |= (indicator && indicator->isAnimating()) || (map && map->isDrawing())
            || (page && page->estimatedProgress() > 0 && page->estimatedProgress() < 1);
    };
    enumerateSubviews(view, look, [](const UIView &part) { return !part.isHidden(); });
    return isWaiting;
}

} // namespace

ScreenTour::ScreenTour() : variants_(servers().world()), sheet_(options().columns)
{
    // The kind of device is set before the new window opens, so that the window is built for the
    // chosen kind.
    Device::setTablet(options().isTablet);
    driver.closeWindow();
    driver.openWindow(options().screen);
    setPreferredContentSizeCategory(options().textSize);
}

// Saving works here because GoogleTest destroys the fixture before the test stops being the
// current one, so its name is still available. With the default options, the test Trips saves
// under "phone en 3, Trips".
ScreenTour::~ScreenTour()
{
    const char *const topic = testing::UnitTest::GetInstance()->current_test_info()->name();
    const QString path = QStringLiteral("%1/%2 %3 %4, %5")
                             .arg(SHEETS_DIR, options().isTablet ? "tablet" : "phone", options().language)
                             .arg(int(options().textSize))
                             .arg(topic);
    for (const QString &sheet : sheet_.save(path))
        std::printf("%s\n", qPrintable(sheet));
}

void ScreenTour::launchInChosenLanguage()
{
    launch();
    setLanguage(options().language.toUtf8());
    waitUntilStill();
}

// Also waits for the reservations, because the tests look for theirs with reservation() right
// afterwards. An empty list doesn't end the wait, so the account has to have at least one.
void ScreenTour::launchSignedIn(const QString &email)
{
    launchInChosenLanguage();
    signIn(email);
    const AggregateResvanaCloud &stays = *AggregateResvanaCloud::instance();
    driver.waitUntil([&] { return !stays.resvanas().empty() && !stays.isRefreshingResvanas(); });
    waitUntilStill();
}

void ScreenTour::visit(const QString &name, const std::function<void()> &open)
{
    if (!options().changes) {
        openOnce(name, open);
        return;
    }
    openAndChange(name, open);
}

// Opens the screen with the former settings, changes them while it is open, then opens it afresh
// and compares the texts. Differences are printed and don't fail the test. With --former-language
// en --language de, a text that was there before and after the change but is absent from the fresh
// German screen has been kept from the English one.
void ScreenTour::openAndChange(const QString &name, const std::function<void()> &open)
{
    // Declared outside the lambdas, since the first opening fills them and the second reads them.
    QMap<QString, QString> former, changed;
    const auto texts = [this] {
        waitUntilStill();
        return textPlaces(*resvana->window());
    };
    setPreferredContentSizeCategory(options().formerTextSize);
    setLanguage(options().formerLanguage.toUtf8());
    openOnce(name + ", changed", [&] {
        open();
        former = texts();
        setPreferredContentSizeCategory(options().textSize);
        setLanguage(options().language.toUtf8());
        changed = texts();
    });
    openOnce(name, [&] {
        open();
        const auto shown = texts();
        for (const QString &text : movedTexts(changed, shown))
            std::printf("%s: differs after a change: %s\n", qPrintable(name), qPrintable(text));
        for (const QString &text : changed.keys()) {
            if (former.contains(text) && !shown.contains(text))
                std::printf("%s: kept after a change: %s\n", qPrintable(name), qPrintable(text));
        }
    });
}

// Catches what the opening throws, so a broken screen fails the test but the visits after it still
// take place. The steps after the catch run in both cases, which gives the next visit the home
// page to start from.
void ScreenTour::openOnce(const QString &name, const std::function<void()> &open)
{
    try {
        open();
        addToSheet(name);
        for (const QString &text : cutOffTexts(*resvana->window()))
            std::printf("%s: cut off: %s\n", qPrintable(name), qPrintable(text));
        if (options().usesKeyboard)
            goThroughWithTab(name);
    } catch (const std::exception &problem) {
        sheet_.add("FAILED: " + name, UIScreen::main().picture());
        ADD_FAILURE() << qPrintable(name) << ": " << problem.what();
    }
    // Alerts go first: closeAlerts() stops when the application's window is the key window again,
    // and the next Escape is then meant for that window.
    closeAlerts();
    driver.press(Qt::Key_Escape); // closes a popover
    RZUI::shared().openHomePage();
    driver.settle();
}

void ScreenTour::goThroughWithTab(const QString &name)
{
    // The round does all its work in its constructor, so faults and pictures are complete here. It
    // moves the focus, which is why the plain picture is taken before it.
    const TabRound round(driver);
    for (const QString &fault : round.faults())
        std::printf("%s: %s\n", qPrintable(name), qPrintable(fault));
    for (const QImage &picture : round.pictures())
        sheet_.add(name + ", Tab", picture);
}

void ScreenTour::closeAlerts()
{
    // Ends the loop if a window doesn't react to Escape.
    constexpr int most = 10;
    for (int i = 0; i < most && UIApplication::shared().keyWindow() != resvana->window().get(); ++i)
        driver.press(Qt::Key_Escape);
}

void ScreenTour::addToSheet(const QString &name)
{
    waitUntilStill();
    sheet_.add(name, UIScreen::main().picture());
}

void ScreenTour::tap(const TranslationTag &name)
{
    const QString text = translatedStringForTag(name);
    const QSizeF screen = options().screen;
    // Rows exist only while they are on screen.
    for (int drags = 0; drags < 12 && !driver.sees(text); ++drags) {
        // Each drag covers 0.3 of the height, about 200 points on a phone of 667, so twelve of
        // them come to some 2400 points. After the last one the tap is tried even if the text
        // hasn't appeared.
        driver.drag({screen.width() / 2, screen.height() * 0.7}, {screen.width() / 2, screen.height() * 0.4}, 1);
        driver.settle();
    }
    driver.tap(text);
    waitUntilStill();
}

void ScreenTour::waitUntilStill()
{
    // Still means a whole second with nothing to wait for. If a spinner stops after 3 s, the wait
    // ends shortly after 4 s, and a pause of 0.3 s between two requests doesn't count as rest.
    // After 15 s the condition holds regardless, so an endless animation can't block the tour.
    constexpr qint64 stillTime = 1000, longest = 15'000; // in milliseconds
    QElapsedTimer sinceStart, sinceWaiting;
    sinceStart.start();
    sinceWaiting.start();
    driver.settle();
    driver.waitUntil([&] {
        if (isWaiting(*resvana->window()))
            sinceWaiting.restart();
        return sinceWaiting.elapsed() > stillTime || sinceStart.elapsed() > longest;
    });
    driver.settle();
}

std::shared_ptr<Hotel> ScreenTour::search(const QString &city)
{
    // Takes the first match, so the city has to be one that the servers' atlas knows.
    const AtlasPlace &place = *servers().world().atlas().matching(city, 1).at(0);
    const HotelResults &results = HotelResults::instance();
    RZUI::shared().openSearchResults(CitiesDB::instance().cityForID(place.id));
    driver.waitUntil([&] { return !results.isLoading() && !results.primaryRelevant().empty(); }, 120);
    driver.wait(8); // an introduction covers the first results
    waitUntilStill();
    // The introduction gets a picture of its own and is closed before returning, so that the
    // caller's visit shows the results and its next tap reaches them.
    if (const QString close = translatedStringForTag("close"); !Device::isTablet() && driver.sees(button(close))) {
        addToSheet("Introduction");
        driver.tap(button(close));
        waitUntilStill();
    }
    return *std::ranges::find(results.primaryRelevant(), false, &Hotel::soldout);
}

// The first match in the order of the list wins. A test that calls this while it builds the
// arguments of visit() is still outside the try block of openOnce(), so a missing reservation
// isn't recorded there as a failed screen.
std::shared_ptr<RZCompletedResvana>
ScreenTour::reservation(const std::function<bool(const RZCompletedResvana &)> &isWanted) const
{
    for (const auto &stay : AggregateResvanaCloud::instance()->resvanas()) {
        if (isWanted(*stay))
            return stay;
    }
    fail("There is no such reservation");
}

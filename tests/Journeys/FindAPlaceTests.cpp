/*
 * Plays a first-time user who looks for a weekend in Lisbon, once in each of three languages, from
 * the start screen to the list of results. The fixture's constructor fixes the date and clears the
 * remembered state before it launches the shell, and its destructor puts the shared settings back
 * for the next language. The steps depend on their order: destination, dates, then the button that
 * shows the results. Controls are found by their translated texts, so the language has to be set
 * before any of them.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/DateStyle.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Support/Driver.h"
#include "UI/CutOffTexts.h"
#include "UI/Images/URLImageView.h"

namespace {

// What is typed is the beginning of the city's name in that language, as "liss" is for "Lissabon".
// The first suggestion is expected to start with the full name.
struct Traveller
{
    const char *language;
    const char *typed;
    const char *city;
};

// The constructor sets the clock three days earlier, to noon on Wednesday 30 December 2026. The
// stay runs from 2 to 3 January 2027, so the dates also cross into a new year.
const QDate saturday(2027, 1, 2);

// Somebody who opens the application for the first time, on a Wednesday.
class FindAPlaceTests : public ServersUnderTest
{
protected:
    FindAPlaceTests()
    {
        // The clock, identity and stored state change before didFinishLaunching, so that start-up
        // already sees a new user on the chosen day.
        Calendar::setNow(QDateTime(saturday.addDays(-3), QTime(12, 0), Calendar::zone()).toUTC());
        RequestIdentity::change([](RequestIdentity &identity) { identity = {}; });
        UserDefaults::standard()->remove("dateAppWentToBackground");
        Resvana::setCurrentResvana(std::make_shared<Resvana>());
        resvana->didFinishLaunching();
        application.setState(UIApplicationState::Active);
        driver.settle();
    }
    ~FindAPlaceTests() override
    {
        // These settings are shared by the whole process and would otherwise leak into the next
        // test. The body of the destructor runs before the members go, so the shell still exists
        // here.
        RZSettings::shared()->setLanguageCode(LanguageCode("en"));
        HotelResults::instance().resetFilters();
        HotelResults::instance().setSortType(HotelSortType::Popularity);
        HotelResults::instance().clear();
        NetworkMonitor::simulate({});
        Calendar::setNow({});
        ApplicationServices::plugIn(nullptr);
    }

    void speak(const char *language)
    {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        driver.settle();
    }
    void chooseDestination(const char *typed, const char *city)
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        driver.find(field()).type(typed);
        driver.settle();
        driver.waitUntil([&] { return driver.sees(city); });
        driver.settle();
        look("destinations");
        EXPECT_TRUE(driver.find(QAccessible::ListItem).name().startsWith(city)) << city;
        driver.tap(city);
    }
    void chooseNextWeekend()
    {
        // A template names the parts of the date (weekday, day, month, year) and leaves their
        // order and wording to the language, so the days can be tapped by their spoken names in
        // each one.
        const DateStyle spoken{"EEEEdMMMMy", DateStyle::Form::Template};
        driver.tap(spoken(saturday));
        driver.tap(spoken(saturday.addDays(1)));
        look("dates");
        driver.tap(button(translatedStringForTag("select_these_days")));
    }
    void waitForResults()
    {
        driver.waitUntil([this] { return !results().empty(); });
        driver.settle();
    }
    void waitForPhotos()
    {
        driver.waitUntil([this] {
            int loaded = 0, loading = 0;
            enumerateSubviews(*resvana->window(), [&](UIView &view) {
                // At least one photo must have loaded. Without that condition the wait would end
                // at once, while nothing has begun: 0 loaded and 0 loading. With 3 loaded and 1
                // loading it goes on, with 4 and 0 it ends.
                if (const auto *photo = dynamic_cast<URLImageView *>(&view)) {
                    loaded += photo->isLoaded();
                    loading += photo->isLoading();
                }
            });
            return loaded > 0 && loading == 0;
        });
        driver.settle();
    }
    // As they are read out.
    QStringList results()
    {
        QStringList names;
        // The suggested destinations are list items too. The sort button tells the results apart
        // from them, so the list stays empty until that button is on screen.
        if (!driver.sees(button(translatedStringForTag("sort"))))
            return names;
        for (const Control &row : driver.findAll(QAccessible::ListItem))
            names << row.name();
        return names;
    }
    void look(const QString &where)
    {
        driver.savePicture(QString("Journey %1, %2").arg(ResvanaI18N::currentLanguageCode().code(), where));
    }

    RZApplication application;
    Driver driver;
    const std::shared_ptr<ResvanaApplication> resvana = std::make_shared<ResvanaApplication>();
};

class FindAPlaceInTests : public FindAPlaceTests, public testing::WithParamInterface<Traveller>
{
};

} // namespace

TEST_P(FindAPlaceInTests, ARoomForTwoInLisbonNextWeekend)
{
    const auto &[language, typed, city] = GetParam();
    speak(language);
    look("start");
    chooseDestination(typed, city);
    chooseNextWeekend();
    driver.wait(1.1);
    // The label of the button tapped below contains this count, so the count has to be known
    // first.
    driver.waitUntil([] { return HotelResults::instance().totalHotelsCount() > 0; });
    driver.settle();
    look("ready");
    driver.tap(pluralizedStringForTag("ios_show_number_of_properties", HotelResults::instance().totalHotelsCount()));
    waitForResults();
    EXPECT_TRUE(driver.sees(heading(city)));
    waitForPhotos();
    look("results");
    EXPECT_EQ(cutOffTexts(*resvana->window()), QStringList());
}

// The language becomes the end of the test's name, such as "/de", so each language can appear only
// once here.
INSTANTIATE_TEST_SUITE_P(EachLanguage, FindAPlaceInTests,
                         testing::Values(Traveller{"en", "lis", "Lisbon"}, Traveller{"de", "liss", "Lissabon"},
                                         Traveller{"ar", "لشبون", "لشبونة"}),
                         [](const auto &info) { return info.param.language; });

/*
 * Checks the user's regional settings and the texts that depend on them: temperature, distance,
 * writing direction, relative times, numbers, experiments for East Asian languages and selling
 * points. Tests change shared state, such as the settings, the clock and the current language, and
 * then call formatting functions that read it. Each step therefore sees what earlier steps left
 * behind. The fixture supplies a new application double, whose operator and network countries
 * decide the first temperature scale.
 */
#include "Core/Localization/NumberText.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/SellingPoints.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

class SettingsTests : public testing::Test
{
protected:
    SettingsTests() { ApplicationServices::plugIn(application); }

    RZSettings &settings = *RZSettings::shared();
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
};

TEST_F(SettingsTests, SetsTemperatureScaleFromCountryOnce)
{
    // The operator's country goes before the network's, so a German operator on a US network gives
    // Celsius. With neither country known the scale is Celsius too.
    const struct
    {
        const char *ofOperator, *ofNetwork;
        bool useFahrenheit;
    } cases[] = {{"de", "us", false}, {"", "us", true}, {"pr", "", true}, {"", "", false}};
    for (const auto &expected : cases) {
        // Without a stored value the next read has to detect the scale again.
        UserDefaults::standard()->remove("temperature_unit");
        application->operatorCountry = CountryCode(expected.ofOperator);
        application->ipCountry = CountryCode(expected.ofNetwork);
        EXPECT_EQ(settings.useFahrenheit(), expected.useFahrenheit);
        // The operator now suggests the opposite scale, which must change nothing because the
        // first read has settled the choice.
        application->operatorCountry = CountryCode(expected.useFahrenheit ? "de" : "us");
        EXPECT_EQ(settings.useFahrenheit(), expected.useFahrenheit);
    }
    int changes = 0;
    const Subscription scale = settings.observe("useFahrenheit", [&] { ++changes; });
    // The last case left Celsius, so the first call changes the scale and the second doesn't. Only
    // the first notifies the observer.
    for (int time = 0; time < 2; ++time)
        settings.setUseFahrenheit(true, "settings");
    EXPECT_TRUE(settings.useFahrenheit());
    EXPECT_EQ(changes, 1);

    QStringList actions;
    for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event))
        actions += event["action"].toString();
    // One detection for each of the four cases, as reading again records nothing. Both calls of
    // the setter are recorded, the second as a change from Fahrenheit to itself.
    EXPECT_EQ(actions,
              (QStringList{"autodetect_c", "autodetect_f", "autodetect_f", "autodetect_c",
                           "switch_temperature_c2f_in_settings", "switch_temperature_f2f_in_settings"}));
}

TEST_F(SettingsTests, AnnouncesDirectionOnlyWhenItFlips)
{
    int changes = 0;
    const Subscription direction = settings.observe("naturalSemanticContentAttribute", [&] { ++changes; });
    // Arabic flips the direction to right to left, Hebrew keeps it, and French flips it back,
    // which makes two changes.
    for (const auto &[language, expected] : {std::pair{"de", 0}, {"ar", 1}, {"he", 1}, {"fr", 2}}) {
        settings.setLanguageCode(LanguageCode(language));
        EXPECT_EQ(changes, expected) << language;
    }
}

TEST_F(SettingsTests, FormatsDistancesInUserUnit)
{
    int posts = 0;
    const Subscription unit = NotificationCenter::observe(RZDistanceUnitChange, [&](const Notification &) { ++posts; });
    settings.setDistanceUnit(DistanceUnit::Kilometres);
    // 9.94 keeps one decimal, while 10 is written without any.
    EXPECT_EQ(distanceString(true, 9.94), "9.9 km");
    EXPECT_EQ(distanceString(true, 10), "10 km");
    EXPECT_EQ(distanceString(false, 2.5), "2.5");
    // The argument is in seconds: 240 / 60 = 4.
    EXPECT_EQ(minutesString(240), "4 min");

    settings.setDistanceUnit(DistanceUnit::Miles);
    settings.setDistanceUnit(DistanceUnit::Miles);
    // The notice waits for the event loop. Nothing is heard until processEvents() runs, and then
    // the calls above give one notice together.
    EXPECT_EQ(posts, 0);
    QCoreApplication::processEvents();
    EXPECT_EQ(posts, 1);
    // 1.6 km is 0.994 miles, which rounds to 1.0 and takes the singular. 2 km is 1.24 miles, shown
    // as 1.2 with the plural.
    EXPECT_EQ(distanceString(true, 1.6), "1.0 mile");
    EXPECT_EQ(distanceString(true, 2), "1.2 miles");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(distanceString(false, 2), "1,2");

    // The input is in Celsius and the flag asks for Fahrenheit: 20 * 9 / 5 + 32 = 68. -0.3 rounds
    // to 0 and loses its minus sign.
    EXPECT_EQ(temperatureString(false, 20), "20\u00A0°C");
    EXPECT_EQ(temperatureString(false, -0.3), "0\u00A0°C");
    EXPECT_EQ(temperatureString(true, 20), "68\u00A0°F");
}

TEST_F(SettingsTests, FormatsRelativeTimes)
{
    constexpr int minute = 60, hour = 3600;
    // Ages are cut off to whole units, and each pair of rows sits on both sides of a limit.
    // Exactly one hour still counts as 60 minutes, and "Yesterday" lasts until just before 49
    // hours. 359 hours are 14 whole days; from 360 on weeks are used, 360 / 168 = 2. 1680 hours
    // are 70 days, or 2 months of 30 days, and 8640 hours are 360 days, where counting ends. A
    // time in the future reads "Just now".
    const struct
    {
        int seconds;
        const char *text;
    } cases[] = {
        {-5, "Just now"},
        {119, "Just now"},
        {120, "2 minutes ago"},
        {hour, "60 minutes ago"},
        {hour + 1, "1 hour ago"},
        {2 * hour, "2 hours ago"},
        {24 * hour - minute, "23 hours ago"},
        {24 * hour, "Yesterday"},
        {49 * hour - minute, "Yesterday"},
        {49 * hour, "2 days ago"},
        {359 * hour, "14 days ago"},
        {360 * hour, "2 weeks ago"},
        {1679 * hour, "9 weeks ago"},
        {1680 * hour, "2 months ago"},
        {8639 * hour, "11 months ago"},
        {8640 * hour, "Over a year ago"},
    };
    const QDateTime now(QDate(2016, 5, 4), QTime(12, 0), Qt::UTC);
    Calendar::setNow(now);
    for (const auto &expected : cases)
        EXPECT_EQ(relativeTimeString(now.addSecs(-expected.seconds)), expected.text);
}

TEST_F(SettingsTests, WritesNumbersListsAndTimesByLanguage)
{
    // Arabic has a dual, so two hours are a single word without a number, while three hours show
    // the digit and the plural.
    const struct
    {
        const char *language, *number, *separator, *twoHours, *threeHours;
    } cases[] = {
        {"en", "8.0", ", ", "2 hours ago", "3 hours ago"},
        {"de", "8,0", ", ", "Vor 2 Stunden", "Vor 3 Stunden"},
        {"ar", "8.0", "، ", "قبل ساعتين", "قبل 3 ساعات"},
    };
    for (const auto &expected : cases) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(expected.language));
        EXPECT_EQ(withOneDecimal(8), expected.number);
        EXPECT_EQ(listSeparator(), expected.separator);
        EXPECT_EQ(relativeTimeString(Calendar::now().addSecs(-2 * 60 * 60 - 1)), expected.twoHours);
        EXPECT_EQ(relativeTimeString(Calendar::now().addSecs(-3 * 60 * 60 - 1)), expected.threeHours);
    }
}

TEST_F(SettingsTests, TracksCJKExperimentsOnlyInCJKLanguages)
{
    ABTestingSDK &experiments = RZFlatExperimentsController::sharedController().etlib();
    // With each experiment at variant one, a false result below comes from the language, country
    // or device.
    experiments.setAllExperimentsVariantOne();
    const auto isRecorded = [&](const char *tag) {
        return experiments.experimentTrackingPayloadDictionary()["track_experiments"].toMap().contains(tag);
    };
    const LanguageCode german("de"), japanese("ja");
    const CountryCode germany("de"), korea("kr");
    EXPECT_FALSE(RZCJKMarketsHelper::showSortToolbarOnTop());
    EXPECT_FALSE(RZCJKMarketsHelper::showAddressInLocalScript(german, germany));
    // Being turned away for the language or country must leave no trace, or users who can't see a
    // change would be counted in its experiment.
    EXPECT_FALSE(isRecorded("cjk_sr_toolbar_ontop_iphone") || isRecorded("china_cp_localize_hotelinfo_iphone"));
    // A matching language or a matching country is enough, so Japanese text for Germany and German
    // text for Korea both qualify.
    EXPECT_TRUE(RZCJKMarketsHelper::showAddressInLocalScript(japanese, germany));
    EXPECT_TRUE(RZCJKMarketsHelper::showAddressInLocalScript(german, korea));

    ResvanaI18N::setCurrentLanguageCode(LanguageCode("zh-tw"));
    EXPECT_TRUE(RZCJKMarketsHelper::showSortToolbarOnTop());
    EXPECT_TRUE(RZCJKMarketsHelper::CJKSearchShowResults());
    EXPECT_TRUE(isRecorded("chinese_single_char_autocomplete_iphone"));
    // The experiment and language stay the same here, so the tablet alone turns clickable search
    // off.
    Device::setTablet(true);
    EXPECT_FALSE(RZCJKMarketsHelper::showClickableSearch());
    Device::setTablet(false);
    EXPECT_TRUE(RZCJKMarketsHelper::showClickableSearch());
}

TEST_F(SettingsTests, SellingPointsUseServerNumbers)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // A stored -1 is replaced by 900000, whereas the review count, for which this test stores
    // nothing, gives 0.
    storage.storeObject(-1, "usp_hotel_count");
    EXPECT_EQ(uniqueSellingPointCount("usp_hotel_count"), 900000);
    EXPECT_EQ(uniqueSellingPointCount("usp_review_count"), 0);
    storage.storeObject(1250000, "usp_room_nights");
    // The stored number is grouped by the current language: commas in English, dots in German and
    // Spanish.
    EXPECT_EQ(uniqueSellingPointStrings()[2], "1,250,000 room nights reserved every day");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(uniqueSellingPointStrings()[2], "Täglich 1.250.000 gebuchte Übernachtungen");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("es"));
    EXPECT_EQ(uniqueSellingPointStrings()[2], "1.250.000 noches reservadas al día");
}

TEST_F(SettingsTests, CountsHaveSeparators)
{
    EXPECT_EQ(pluralizedStringForTag("n_guest_reviews", 1471), "1,471 reviews");
    EXPECT_EQ(pluralizedStringForTag("n_hotels", 2860), "2,860 properties");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(numberText(2860), "2.860");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    // Arabic is expected with Western digits and a comma.
    EXPECT_EQ(numberText(2860), "2,860");
}

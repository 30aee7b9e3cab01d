/*
 * Checks how a text is found by its tag: the fallback between languages, plural forms, neutral
 * urgency wording and changes of the current language. The fixture writes small text files into a
 * temporary folder, and in() opens them for one language, so those tests don't depend on the app's
 * texts. The tests of dates, notices and threads use the shared instance instead. Urgency wording
 * and the switch that disables translation are global and also affect the objects that in()
 * returns.
 */
#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnusedTranslationTags.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/UserDefaults.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QLocale>
#include <QTemporaryDir>

#include <thread>

class TranslationTests : public testing::Test
{
protected:
    TranslationTests()
    {
        // Each language holds only some of the tags, so lookups have to fall back: pt-br has just
        // the city, pt adds the pool, and the rest is in en.
        write("en", R"({"city": "Town", "pool": "Pool", "wifi": "Wi-Fi",
                        "nights": {"one": "{n} night", "other": "{n} nights, {n} mornings"},
                        "last_room": "Last room!", "clear_urgency_last_room": "1 room available"})");
        write("pt", R"({"city": "Cidade", "pool": "Piscina"})");
        write("pt-br", R"({"city": "Município"})");
        // The number 1 has its own text, "*11" takes numbers ending in 11, and "*1" other numbers
        // ending in 1. The remaining numbers go by plural category.
        write("ru", R"({"nights": {"1": "одна ночь", "*11": "{n} ночей", "*1": "{n} ночь", "few": "{n} ночи",
                                   "other": "{n} ночей"}})");
        write("de", "not JSON");
    }

    void write(const QString &language, const char *texts)
    {
        QDir(folder_.path()).mkdir(language);
        // A true result means that writing failed, which is reported here rather than as a
        // puzzling wrong text later.
        EXPECT_FALSE(replaceFile(folder_.filePath(language + "/texts.json"), texts));
    }
    ResvanaI18N in(const QString &language) const { return ResvanaI18N(language, folder_.path()); }

private:
    // Exists before the constructor body writes into it, and deletes the folder when the fixture
    // is destroyed.
    QTemporaryDir folder_;
};

TEST_F(TranslationTests, FallsBackToClosestLanguage)
{
    // The list of acceptable languages starts with the one found and ends with English. pt-ao has
    // no folder and drops its region to reach pt, while xb leads to pt-br.
    const struct
    {
        const char *wanted, *found;
        QStringList acceptable;
    } cases[] = {
        {"pt-br", "pt-br", {"pt-br", "pt", "en"}},
        {"xb", "pt-br", {"pt-br", "pt", "en"}},
        {"pt-ao", "pt", {"pt", "en"}},
        {"ru", "ru", {"ru", "en"}},
        {"de", "en", {"en"}}, // its file is corrupt
        {"xx-yy", "en", {"en"}},
        {"en", "en", {"en"}},
    };
    for (const auto &expected : cases) {
        const ResvanaI18N texts = in(expected.wanted);
        EXPECT_EQ(texts.languageCode().code(), expected.found) << expected.wanted;
        EXPECT_EQ(texts.prioritizedAcceptableListOfLanguageCodes(), expected.acceptable) << expected.wanted;
    }
    const ResvanaI18N brazilian = in("pt-br");
    // The three texts come from pt-br, pt and en in turn. A tag found nowhere is returned itself,
    // or as a null string when the second argument is true.
    EXPECT_EQ(brazilian.translationForTag("city"), "Município");
    EXPECT_EQ(brazilian.translationForTag("pool"), "Piscina");
    EXPECT_EQ(brazilian.translationForTag("wifi"), "Wi-Fi");
    EXPECT_EQ(brazilian.translationForTag("no_such_tag"), "no_such_tag");
    EXPECT_TRUE(brazilian.translationForTag("no_such_tag", true).isNull());
}

TEST_F(TranslationTests, DefaultsToDevicePreferredLanguages)
{
    // A region survives only where it has its own language code: en-US stays en-us, but en-GB
    // becomes en. zh-HK shares zh-tw, and nb and fil map to no and tl. An unknown language is
    // passed over if a known one follows; if none does, it is returned as written, capitals
    // included.
    const struct
    {
        QStringList preferred;
        const char *code;
    } cases[] = {
        {{"en-US"}, "en-us"},      {{"en-GB"}, "en"}, {{"pt-PT"}, "pt"},          {{"pt-BR"}, "pt-br"},
        {{"zh-Hant-TW"}, "zh-tw"}, {{"nb-NO"}, "no"}, {{"zh-Hans-CN"}, "zh"},     {{"fil"}, "tl"},
        {{"zh-HK"}, "zh-tw"},      {{"zh-CN"}, "zh"}, {{"xx-YY", "de-AT"}, "de"}, {{"xx-YY"}, "xx-YY"},
    };
    for (const auto &expected : cases) {
        UserDefaults::standard()->set("AppleLanguages", expected.preferred);
        EXPECT_EQ(ResvanaI18N::systemLocale(), expected.code);
    }
}

TEST_F(TranslationTests, DatesFollowDeviceRegionOnlyInDeviceLanguage)
{
    // The region is Austria, whose German name for January is Jänner. It is used when the device
    // language is German too; with a French device, German dates say Januar.
    QLocale::setDefault(QLocale("de_AT"));
    for (const auto &[deviceLanguage, january] : {std::pair{"de-AT", "Jänner"}, {"fr", "Januar"}}) {
        UserDefaults::standard()->set("AppleLanguages", QStringList{deviceLanguage});
        // Going through English makes German a real change in each round, because setting the
        // current language again isn't announced.
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
        EXPECT_EQ(dateStyleMonthName(QDate(2027, 1, 5)), january);
    }
    // The default locale belongs to the whole process, so Austria must not stay set for later
    // tests.
    QLocale::setDefault(QLocale::c());
}

TEST_F(TranslationTests, SelectsPluralForms)
{
    // 21 ends in 1 and takes "*1", but 111 ends in 11 and takes "*11". -1 is not the number 1, so
    // it takes "*1" and keeps its sign. A form may use {n} more than once.
    const struct
    {
        const char *language;
        qint64 number;
        const char *text;
    } cases[] = {
        {"en", 1, "1 night"},
        {"en", 3, "3 nights, 3 mornings"},
        {"en", 0, "0 nights, 0 mornings"},
        {"ru", 1, "одна ночь"},
        {"ru", 21, "21 ночь"},
        {"ru", 111, "111 ночей"},
        {"ru", 3, "3 ночи"},
        {"ru", 5, "5 ночей"},
        {"ru", -1, "-1 ночь"},
        {"pt", 1, "1 night"}, // in the language that has the text
    };
    for (const auto &expected : cases)
        EXPECT_EQ(in(expected.language).pluralizedTranslationForTag("nights", expected.number), expected.text);

    ResvanaI18N::setTranslationDisabled(true);
    EXPECT_EQ(in("en").pluralizedTranslationForTag("nights", 1), "nights");
    EXPECT_EQ(in("en").translationForTag("pool"), "pool");
}

TEST_F(TranslationTests, UsesNeutralUrgencyTextsInSomeCountries)
{
    const CountryCode us("us"), de("de"), fr("fr"), none;
    const auto lastRoom = [&] { return in("en").translationForTag("last_room"); };
    EXPECT_EQ(lastRoom(), "Last room!");
    // The text now comes from the tag with "clear_urgency_" in front. The pool has no such entry
    // and keeps its usual text.
    setupClearUrgencySettingForIPCountry(fr);
    EXPECT_EQ(lastRoom(), "1 room available");
    EXPECT_EQ(in("en").translationForTag("pool"), "Pool");
    // Germany as the user's country doesn't ask for neutral wording, though a German hotel does in
    // the steps below.
    setupClearUrgencySettingForIPCountry(de);
    EXPECT_EQ(lastRoom(), "Last room!");

    // The place that changed last decides, the property before the destination.
    const struct
    {
        CountryCode destination, searched, hotel;
        bool isWanted;
    } steps[] = {
        {us, us, none, false}, {us, us, de, true}, {us, us, de, true},    {us, us, none, false},
        {de, us, us, false},   {de, fr, us, true}, {us, none, us, false}, {us, fr, us, true},
    };
    // The third step repeats the second and keeps its result. The fifth moves the destination to
    // Germany and the hotel to the US at once, and the hotel decides. In the sixth only the
    // searched place changes, to France, so it outweighs the unchanged American hotel.
    for (const auto &step : steps) {
        setupClearUrgencySettingForDestinationLocation(step.destination, step.searched, step.hotel);
        EXPECT_EQ(isClearUrgencyWanted(), step.isWanted) << (&step - steps);
    }
}

TEST_F(TranslationTests, ClearUrgencyFollowsUserCountry)
{
    setupClearUrgencySettings();
    EXPECT_FALSE(isClearUrgencyWanted());
    // The setup above listens for this notice, which is delivered before post() returns.
    NotificationCenter::post(kUserCountryUpdatedNotification, nullptr, {{"country_code", "fr"}});
    EXPECT_TRUE(isClearUrgencyWanted());
}

TEST_F(TranslationTests, ReportsUnusedTagsOnce)
{
    RZSkrellManager &events = RZSkrellManager::sharedSkrellManager();
    (void)translatedStringForTag("yesterday");
    (void)ResvanaI18N::instance()->translationForTag("a_server_tag");
    EXPECT_EQ(events.numberOfSkrells("unused_tag_was_used"), 0);
    setUnusedTagReportingEnabled(true);
    // Both tags are looked up twice and give one event in all, so repeating a lookup doesn't add
    // to the count.
    for (int time = 0; time < 2; ++time) {
        (void)translatedStringForTag("yesterday");
        (void)ResvanaI18N::instance()->translationForTag("a_server_tag");
    }
    setUnusedTagReportingEnabled(false);
    EXPECT_EQ(events.numberOfSkrells("unused_tag_was_used"), 1);
}

TEST_F(TranslationTests, NotifiesOnceAndPersistsLanguageChange)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    // Holds the English instance. A language change puts a new one in its place and leaves this
    // one as it was, so its holder keeps reading English.
    const auto before = ResvanaI18N::instance();
    QStringList heard;
    const Subscription notice = NotificationCenter::observe(RZLanguageChange, [&](const Notification &notification) {
        heard << notification.info["language_code"].toString();
    });
    const Subscription key = ResvanaI18N::shared()->observe(
        "instance", [&] { heard << ResvanaI18N::shared()->value("currentLanguageCode").toString(); });
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    ResvanaI18N::setCurrentLanguageCode({});
    // One "de" comes from the notice and one from the observed key, which already reads the new
    // language. Setting German again and passing an empty code add nothing.
    EXPECT_EQ(heard, QStringList({"de", "de"}));
    // A newly made object starts in the language set last.
    EXPECT_EQ(ResvanaI18N().languageCode().code(), "de");
    EXPECT_EQ(before->languageCode().code(), "en");
    EXPECT_EQ(translatedStringForTag("yesterday"), "Gestern");
}

TEST_F(TranslationTests, LookupsAreSafeDuringLanguageChange)
{
    // Four threads look up a text while this one keeps switching the language. Each lookup must
    // give a whole text in one of the two languages, never the tag or an empty string.
    std::atomic<bool> isDone = false;
    std::vector<std::thread> readers;
    for (int reader = 0; reader < 4; ++reader) {
        readers.emplace_back([&] {
            while (!isDone) {
                const QString text = translatedStringForTag("yesterday");
                EXPECT_TRUE(text == "Yesterday" || text == "Gestern") << text.toStdString();
            }
        });
    }
    // Even rounds set German and odd ones English, so each round after the first is a real change.
    for (int change = 0; change < 20; ++change)
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(change % 2 ? "en" : "de"));
    // Must come before the joins, or the readers would never leave their loops. The joins in turn
    // keep the captured locals alive until the last reader is done.
    isDone = true;
    for (std::thread &reader : readers)
        reader.join();
}

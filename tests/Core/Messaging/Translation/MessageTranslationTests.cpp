#include "Core/Messaging/Translation/P2GGoogleTranslate.h"
#include "Core/Networking/ServersUnderTest.h"

class MessageTranslationTests : public ServersUnderTest
{
protected:
    struct Result
    {
        QStringList texts;
        Error error;
    };
    Result translate(const QStringList &strings, const QString &language)
    {
        std::optional<Result> result;
        translator.translateStrings(strings, language,
                                    [&](const QStringList &texts, const Error &error) { result = {texts, error}; });
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        // Empty if no answer came in time, which the line above has already reported.
        return result.value_or(Result());
    }

    P2GGoogleTranslate translator;
};

TEST_F(MessageTranslationTests, TranslatesEachTextOncePerLanguage)
{
    // An unknown text comes back as it is and an empty one keeps its place, so the results match
    // the input by position.
    EXPECT_EQ(translate({"Unknown text", "Super, vielen Dank!", ""}, "en-gb").texts,
              QStringList({"Unknown text", "Great, thank you!", ""}));
    EXPECT_EQ(translate({"Super, vielen Dank!"}, "fr").texts, QStringList(u"Super, merci\u00a0!"_qs));

    // From here on each request fails, so results can only come from earlier translations.
    injectFault({{"fault", "drop"}, {"calls", "*translat*"}});
    // British English was asked for above, and its translation also serves American English.
    EXPECT_EQ(translate({"Super, vielen Dank!"}, "en-us").texts, QStringList("Great, thank you!"));
    const Result partly = translate({"Is there Wi-Fi & breakfast?", "Super, vielen Dank!"}, "en");
    // Only the text known from before is returned, together with the error. Positions no longer
    // match those of the input.
    EXPECT_EQ(partly.texts, QStringList("Great, thank you!"));
    EXPECT_TRUE(partly.error);
    // Without a target language the text is returned unchanged and no connection is needed.
    EXPECT_EQ(translate({"Hallo"}, "").texts, QStringList("Hallo"));
}

TEST_F(MessageTranslationTests, KeepsNamesInTranslatedText)
{
    // The ampersand has to come back as a plain character, not as an HTML entity.
    EXPECT_EQ(translate({"De nada, Ada & Co. ¡Te esperamos!"}, "de").texts,
              QStringList("Sehr gern, Ada & Co. Wir freuen uns auf Sie!"));
}

TEST_F(MessageTranslationTests, ReportsResponseWithoutTranslations)
{
    const std::pair<QVariantMap, int> cases[] = {
        {{{"fault", "body"}, {"body", QVariantMap{{"error", "bad key"}}}}, P2GGoogleTranslate::NoTranslationFound},
        {{{"fault", "html"}}, P2GGoogleTranslate::InvalidResponse},
    };
    // Copies each case, because the calls are added to its fault.
    for (auto [fault, code] : cases) {
        // The fault of the previous case has no limit and would otherwise still apply.
        servers().faults().clear();
        fault["calls"] = "*translat*";
        injectFault(fault);
        const Result result = translate({"Danke"}, "en");
        EXPECT_EQ(result.texts, QStringList());
        EXPECT_TRUE(result.error.is(P2GGoogleTranslate::errorDomain, code)) << result.error.code();
    }
}

TEST_F(MessageTranslationTests, ListsSupportedLanguages)
{
    std::optional<QVariantList> languages;
    translator.supportedLanguagesForLanguage("en-gb",
                                             [&](const QVariantList &list, const Error &) { languages = list; });
    ASSERT_TRUE(waitFor([&] { return languages.has_value(); }));
    EXPECT_FALSE(languages->isEmpty());
}

TEST_F(MessageTranslationTests, SuggestsLanguageAsApplicationNamesIt)
{
    // Text without words gives no language. Simplified and traditional Chinese are told apart by
    // their characters, as zh and zh-tw.
    const std::pair<const char *, const char *> cases[] = {
        {"", ""},
        {"12:30", ""},
        {"Natürlich. Wir bewahren es bis zum Abend für Sie auf.", "de"},
        {"כמובן. נשמור עליהן עד הערב.", "he"},
        {"当然可以，我们会保管到晚上。请到前台询问。", "zh"},
        {"當然可以，我們會保管到晚上。請到櫃檯詢問。", "zh-tw"},
    };
    for (const auto &[text, language] : cases)
        EXPECT_EQ(P2GGoogleTranslate::suggestedLanguageOfString(text), language) << text;
}

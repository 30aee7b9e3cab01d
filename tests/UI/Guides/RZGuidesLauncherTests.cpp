/*
 * Launches city guides against test servers and checks the outcome, the progress sheet and the
 * language of the stored guide. launch() starts a download and lets the screen settle, and its
 * callback appends to outcomes. waitForOutcome() returns as soon as that list has an entry, so a
 * test that launches again must clear the list before it can wait for the new result.
 */
#include "Core/Guides/Download/RZGuideLanguageSelectionStorage.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Guides/Opening/RZGuidesLauncher.h"
#include "UI/ScreensUnderTest.h"

namespace {

class RZGuidesLauncherTests : public GuidesUnderTest, protected ScreensUnderTest
{
protected:
    RZGuidesLauncherTests()
    {
        // The double is plugged in before the screen opens, and it is the one whose sheet the
        // tests read.
        ApplicationServices::plugIn(application);
        driver.open(std::make_shared<UIViewController>());
    }

    void launch(qint64 ufi)
    {
        RZGuidesLauncher::downloadGuideWithCityUFI(ufi, [this](bool isStored) { outcomes.push_back(isStored); });
        driver.settle();
    }
    void waitForOutcome()
    {
        driver.waitUntil([this] { return !outcomes.empty(); });
        driver.settle();
    }

    // The guide must already be stored, as the result is dereferenced unchecked. The text serves
    // to tell one language of a guide from another.
    static QString description(qint64 ufi)
    {
        return store().getCityGuideForUFI(ufi)->content->overview.cityShortDescription;
    }

    static constexpr qint64 prague = -755070; // its guide is written in English and German
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    std::vector<bool> outcomes;
};

} // namespace

TEST_F(RZGuidesLauncherTests, DownloadsGuideOnce)
{
    launch(city);
    EXPECT_EQ(application->sheet, "Loading…");
    waitForOutcome();
    EXPECT_EQ(application->sheet, "");
    // The stored guide is reported while launch() settles, so no wait is needed, and the sheet
    // count stays at 1.
    launch(city);
    EXPECT_EQ(outcomes, std::vector({true, true}));
    EXPECT_EQ(application->sheetsShown, 1);
}

TEST_F(RZGuidesLauncherTests, ExplainsFailure)
{
    // Every call is dropped, so the launch has to end with false, take its sheet away and leave a
    // message to confirm.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    launch(city);
    waitForOutcome();
    EXPECT_EQ(outcomes, std::vector{false});
    EXPECT_EQ(application->sheet, "");
    driver.tap(button("OK"));
}

TEST_F(RZGuidesLauncherTests, AsksForLanguageThatGuideHas)
{
    const ExperimentVariant languages("guides_alternative_languages", 1);
    speak("fr");
    loadCatalogue();
    launch(prague);
    // Closing the language question counts as an outcome too: the callback gets false and nothing
    // is chosen.
    driver.tap(button("Fermer"));
    driver.settle();
    EXPECT_EQ(outcomes, std::vector{false});

    outcomes.clear();
    launch(prague);
    driver.tap("Deutsch");
    waitForOutcome();
    EXPECT_EQ(outcomes, std::vector{true});
    EXPECT_EQ(RZGuideLanguageSelectionStorage::languageCodeForUFI(prague), "de");
    const QString german = description(prague);

    // Until the guide has arrived in the other language, the stored one is opened.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    outcomes.clear();
    launch(prague);
    driver.tap("English (UK)");
    waitForOutcome();
    driver.tap(button("OK"));
    // The English download fails and is explained, yet the outcome is true because the German
    // guide is still there to open.
    EXPECT_EQ(outcomes, std::vector{true});
    EXPECT_EQ(description(prague), german);

    // With the faults gone, the same choice now replaces the German text.
    servers().faults().clear();
    outcomes.clear();
    launch(prague);
    driver.tap("English (UK)");
    waitForOutcome();
    EXPECT_NE(description(prague), german);
}

TEST_F(RZGuidesLauncherTests, FollowsChangeOfLanguage)
{
    const ExperimentVariant languages("guides_alternative_languages", 1);
    speak("fr");
    loadCatalogue();
    launch(prague);
    driver.tap("Deutsch");
    waitForOutcome();
    const QString german = description(prague);

    speak("en");
    // The stored guide changes language in the background. Launching before the English city name
    // has arrived could still open the German text.
    EXPECT_TRUE(waitFor([] { return store().getCityGuideForUFI(prague)->city.cityName == u"Prague"; }));
    outcomes.clear();
    launch(prague);
    waitForOutcome();
    // No language was picked this time: the guide exists in the language now spoken, so the launch
    // finishes without a question.
    EXPECT_NE(description(prague), german);
}

TEST_F(RZGuidesLauncherTests, TabletOpensContentBeforePhotosHaveArrived)
{
    Device::setTablet(true);
    // Delays just the photo archive, so the guide's content arrives well ahead of it.
    injectFault({{"fault", "delay"}, {"amount", 10000}, {"calls", "*ipad_retina.zip"}});
    launch(city);
    waitForOutcome();
    EXPECT_EQ(outcomes, std::vector{true});
    EXPECT_TRUE(store().getCityGuideForUFI(city)->isAvailableOffline());
    // The guide can already be used offline while its download is still running, so neither state
    // excludes the other.
    EXPECT_TRUE(downloader().isGuideDownloading(city));
}

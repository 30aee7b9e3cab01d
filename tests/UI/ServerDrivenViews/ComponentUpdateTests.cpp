/*
 * Runs component updates against the test server and checks what the store records and what a new
 * banner cell shows. A test tells the server what to offer, runs an update to its end, then
 * inspects the record, the installed files and the error count. Server faults are injected between
 * updates to show that an installed package survives them. A separate test covers the values that
 * layouts receive for a hotel review.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/ServerDrivenViews/ComponentsUnderTest.h"
#include "UI/ServerDrivenViews/HotelReviewValues.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"

#include <QFile>

namespace {

struct ComponentUpdateTests : ServersUnderTest
{
    ComponentUpdateTests()
    {
        RequestIdentity::change([](RequestIdentity &identity) { identity.deviceID = "device"; });
        provideSSVHost();
    }
    static void update()
    {
        // Starts the update; the wait below lasts until the facade exists and is no longer
        // updating, so callers can inspect the store at once.
        setupSSV();
        ASSERT_TRUE(waitFor(hasUpdatedComponents));
    }
    static void putInForce(QVariantMap arguments = {})
    {
        // Inserted last, so the banner's name replaces any name in the arguments.
        arguments.insert("name", loginBannerComponent);
        control("putComponentInForce", arguments);
        update();
    }
    // Empty when the store holds no variant for the banner. Tests that dereference it must have
    // put the component in force first.
    static std::optional<SSVComponentViewVariant> record()
    {
        return serverSideViewsFacade()->componentStore()->variantForComponentName(loginBannerComponent);
    }
    static bool showsDownloadedLayout()
    {
        // Builds a new cell for each question, because a cell made before the update would still
        // show its earlier layout.
        return RZHotelResultsLoginBannerCell().accessibilityLabel().contains("Members pay less");
    }
};

} // namespace

TEST_F(ComponentUpdateTests, DownloadsPackageOnlyWhenHashChanges)
{
    putInForce();
    EXPECT_EQ(record()->resourceTypesBits, 7u);
    // From here each package download would fail with status 500. An update that ends without
    // errors has therefore not asked for the unchanged package again.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*.zip"}});
    update();
    EXPECT_TRUE(showsDownloadedLayout());
    EXPECT_EQ(numberOfSSVErrors(), 0);
}

TEST_F(ComponentUpdateTests, ShowsShippedLayoutInBaseVariantOrWithoutExperiment)
{
    for (const QVariantMap &arguments : {QVariantMap{{"variant", 0}}, QVariantMap{{"experiment_id", -1}}}) {
        putInForce(arguments);
        EXPECT_FALSE(showsDownloadedLayout());
        // Returning to the default arguments shows that the shipped layout was a matter of the
        // variant or experiment, and gives the next case an installed package to start from.
        putInForce();
        EXPECT_TRUE(showsDownloadedLayout());
    }
}

TEST_F(ComponentUpdateTests, RemovesComponentThatIsOmittedOrOfUnknownVersion)
{
    for (const char *command : {"withdrawComponent", "setComponentsVersion"}) {
        putInForce();
        // The path must be taken now: after the update there is no record left to derive it from,
        // and the file itself has to be gone too.
        const QString layout = serverSideViewsFacade()->componentStore()->layoutDataURLForVariant(*record());
        control(command, {{"name", loginBannerComponent}, {"version", 2}});
        update();
        EXPECT_FALSE(record() || QFile::exists(layout) || showsDownloadedLayout()) << command;
    }
}

TEST_F(ComponentUpdateTests, FailedInstallationKeepsInstalledPackage)
{
    putInForce();
    const QString hash = record()->resourceHash;
    putInForce({{"package", 2}, {"fault", "corruptZip"}});
    // The new variant is switched off, but the old hash stays, so the record still describes the
    // package that is really installed.
    EXPECT_FALSE(record()->isExperimentOn);
    EXPECT_EQ(record()->resourceHash, hash);
    putInForce();
    EXPECT_TRUE(showsDownloadedLayout());
}

TEST_F(ComponentUpdateTests, InvalidResponseLeavesStoreUnchanged)
{
    putInForce();
    for (const char *fault : {"html", "wrongTypes", "fault", "drop"}) {
        injectFault({{"fault", fault}, {"amount", 1}, {"calls", "mobile.getMobileComponents"}});
        update();
        // Cleared before the next round, so that each fault acts alone.
        servers().faults().clear();
        EXPECT_TRUE(showsDownloadedLayout()) << fault;
        // The count covers the events since the previous call, so every round expects exactly one
        // error, not a growing sum.
        EXPECT_EQ(numberOfSSVErrors(), 1) << fault;
    }
}

TEST_F(ComponentUpdateTests, RefusesLayoutThatContainsItself)
{
    // The view registered as Loop loads the layout named Loop, which contains Loop again, either
    // directly or as the item of a repeater. With three copies per level, unchecked loading would
    // multiply without end.
    SSVViewRegistry::shared().add("Loop", [] { return std::make_shared<SSVContainerView>("Loop"); });
    for (const QString view :
         {R"({"class": "Loop"})", R"({"class": "SSVRepeaterView", "attributes": {"itemViewClassname": "Loop"}})"}) {
        control("putComponentInForce",
                {{"name", "Loop"}, {"layout", QString(R"({"version": 1, "views": [%1, %1, %1]})").arg(view)}});
        update();
        EXPECT_FALSE(SSVContainerView("Loop").loadServerSideView());
        // One error for the whole layout, although it holds three offending views.
        EXPECT_EQ(numberOfSSVErrors(), 1);
    }
}

TEST(HotelReviewValuesTests, FormatsReviewForLayouts)
{
    const auto text = [](const HotelReview &review, const char *key) {
        return HotelReviewValues(review).value(key).value<AttributedString>().string();
    };
    HotelReview review;
    review.score = 3.2f;
    review.reviewerName = "Ada Byron";
    review.reviewerType = "young couple";
    // Scores are scaled by 2.5: 3.2 becomes 8, written without decimals, and 3 becomes 7.5,
    // written with a comma in German.
    EXPECT_EQ(text(review, "attributedScore"), "8");
    EXPECT_EQ(text(review, "attributedFirstNameAndType"), "Ada (Young couple)");
    review.reviewerName = u"يوسف"_qs;
    // QString takes the direction from the first strongly directed character, so an Arabic name
    // must not be the first such character in the text.
    EXPECT_FALSE(text(review, "attributedFirstNameAndType").isRightToLeft());
    review.score = 3;
    review.travelPurpose = TravelPurpose::Business;
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(text(review, "attributedScore"), "7,5");
    EXPECT_TRUE(text(review, "attributedFirstNameAndType").endsWith(" bb-briefcase "));
}

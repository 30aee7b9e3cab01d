/*
 * Opens the tablet's reviews of a hotel through the feature registry and checks scores, guidelines
 * and keyboard focus, also when scores are missing or fail to load. The constructor installs the
 * feature, and openReviews() then follows the route from an empty page and waits for loading to
 * end. Tests that alter the hotel or inject a fault do so before opening. Two tests skip the route
 * and show the guidelines or the score header by themselves.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Localization/UnitText.h"
#include "Core/Reviews/ReviewsUnderTest.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderViewLeftAlign.h"
#include "UI/Reviews/Headers/HotelReviewsDisclaimerView.h"
#include "UI/ScreensUnderTest.h"
#include "UI/Spinners.h"

void installTabletReviews(FeatureRegistry &app);

class TabletReviewsTests : public ScreensUnderTest, public ReviewsUnderTest
{
protected:
    TabletReviewsTests()
    {
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
        // The registry must know the reviews before open() is called, or the route would lead
        // nowhere.
        installTabletReviews(features);
        useTablet({1024, 768});
    }

    // Without a selection the reviews open with the default one. A failed assertion in here ends
    // this helper but not the test that called it.
    void openReviews(HotelReviewSelection selection = {})
    {
        const auto page = std::make_shared<UIViewController>();
        driver.open(page);
        ASSERT_TRUE(open(*page, HotelReviewsRoute{hotel, selection}));
        // Gives loading time to begin. Otherwise the check for a spinner could succeed before one
        // has appeared.
        driver.wait(1);
        driver.waitUntil([&] { return !showsSpinner(*driver.window()); });
        driver.wait(2);
    }

    FeatureRegistry features;
    const std::shared_ptr<Hotel> hotel = hotelWithReviews(400, 900);
};

TEST_F(TabletReviewsTests, ShowsScoresAndGuidelines)
{
    openReviews();
    EXPECT_TRUE(driver.sees(QString("Based on %1 reviews").arg(hotel->reviewCount)));
    EXPECT_TRUE(driver.sees(heading("Score distribution")));
    Driver::saveScreenshot("reviews-tablet");

    driver.tap("How reviews work");
    driver.waitFor("reserved with Resvana and stayed at the property");
    driver.wait(1);
    Driver::saveScreenshot("reviews-guidelines");
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees("stayed at the property"));
}

TEST_F(TabletReviewsTests, TabPassesOverSpinner)
{
    openReviews();
    QStringList reached;
    for (int presses = 0; presses < 4; ++presses) {
        driver.press(Qt::Key_Tab);
        // A press may start loading, so the focus is read once the spinner is gone.
        driver.waitUntil([&] { return !showsSpinner(*driver.window()); });
        const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
        reached << (focused ? focused->accessibilityLabel() : QString());
    }
    // The fourth press is back at "Close", so the page has three stops and the spinner is none of
    // them.
    EXPECT_EQ(reached, QStringList({"Close", "Filters", "How reviews work", "Close"}));
}

TEST_F(TabletReviewsTests, DoubleClickOnCrossClosesOnlyGuidelines)
{
    int presses = 0;
    const auto behind = std::make_shared<UIButton>();
    // The button fills the window, so a tap that gets past the guidelines is counted wherever it
    // lands.
    behind->setFrame(driver.window()->bounds());
    behind->onTap([&] { ++presses; });
    driver.open(behind);
    HotelReviewsDisclaimerView::showInWindow(*driver.window(), {});
    driver.settle();
    const QPointF cross = driver.find(button("Close")).frame().center();
    // All three taps hit the same point, about 0.2 s apart: 0.05 s for the tap and 0.15 s of
    // waiting. The first closes the guidelines, the second is still swallowed as part of a double
    // click, and the third reaches the button behind.
    for (const int expected : {0, 0, 1}) {
        driver.tap(cross);
        EXPECT_EQ(presses, expected);
        driver.wait(0.15); // the tap took 0.05 s
    }
}

TEST_F(TabletReviewsTests, ShowsScoreOfBusinessTravellers)
{
    openReviews({HotelReviewSelection::Kind::BusinessTravellers});
    EXPECT_TRUE(driver.sees("Score: Business travellers"));
    // A criterion without a score must not be listed as if it had been rated zero.
    EXPECT_FALSE(driver.sees(", 0.0"));
    Driver::saveScreenshot("reviews-tablet-business");
    driver.tap(button("Close"));
    EXPECT_FALSE(driver.sees("Score: Business travellers"));
}

TEST_F(TabletReviewsTests, ExplainsMissingScore)
{
    hotel->reviewCount = 3;
    // A negative score stands for none, and must lead to the explanation instead of being printed
    // as "-1.0".
    hotel->reviewScore = -1;
    openReviews();
    EXPECT_TRUE(driver.sees("too few for a score"));
    EXPECT_FALSE(driver.sees("-1.0"));
    Driver::saveScreenshot("reviews-tablet-no-score");
}

TEST_F(TabletReviewsTests, KeepsListWhenScoresFail)
{
    // Makes just the named call for scores fail with status 500, so the reviews themselves can
    // still load.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelReviewScores"}});
    openReviews();
    EXPECT_FALSE(driver.sees("Score breakdown"));
    EXPECT_TRUE(driver.sees("Overall score"));
    EXPECT_TRUE(driver.sees("Liked: "));
}

TEST_F(TabletReviewsTests, HeaderShowsScoreOfEachQuestionAsBar)
{
    const auto breakdown = ReviewScoreBreakdown::ofHotel(*hotel);
    const auto header = std::make_shared<HotelReviewSummaryTableHeaderViewLeftAlign>(breakdown);
    driver.open(header);
    driver.waitUntil([&] { return breakdown->isLoaded(); });
    // One header is switched between the reviewer types, so the second round also shows that old
    // bars are updated.
    for (const QString &type : {AllCustomersType, BusinessCustomersType}) {
        header->setReviewerType(type);
        driver.settle();
        Driver::saveScreenshot("reviews-questions-" + type);
        const auto scores = breakdown->criteriaScoresOrTotals(type);
        // With no scores the loop below would check nothing and the test would pass without having
        // looked at a bar.
        EXPECT_FALSE(scores.isEmpty());
        for (const auto &[question, score] : scores.asKeyValueRange()) {
            const Control cell = driver.find(question + ' ' + withOneDecimal(score));
            const auto &parts = cell.view<UICollectionViewCell>().contentView()->subviews();
            // Relies on the order of the cell's subviews: index 1 is the full track and index 2
            // the bar upon it.
            const double track = parts.at(1)->bounds().width(), bar = parts.at(2)->bounds().width();
            // Scores run up to 10, so 8.3 must fill 0.83 of the track, give or take 0.01 for
            // rounding.
            EXPECT_NEAR(bar / track, score / 10, 0.01) << qPrintable(question);
        }
    }
}

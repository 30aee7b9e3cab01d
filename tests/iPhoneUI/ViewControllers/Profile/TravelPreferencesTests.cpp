/*
 * Checks the preference controls of the profile at three levels: the geometry of a layout, the
 * values written to a profile being edited, and the response to touches in a window. Tests that
 * edit share the fixture's user, reading the outcome from its edited profile, while the touch
 * tests stop a gesture halfway to see what remains of it. The last test switches language under an
 * experiment.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/DesignSystem/Controls/RZRatingControl.h"
#include "UI/DesignSystem/Controls/TTRangeSlider.h"
#include "UI/ScreensUnderTest.h"
#include "UI/ServerDrivenViews/ServerSideViews.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/RZEnhancedAvatarView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCPriceRangeView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCStarRatingView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZFacilitiesCollectionViewLayout.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/StarRatingControl.h"

namespace {

class TravelPreferencesTests : public ScreensUnderTest
{
protected:
    // The test framework builds a new fixture for each test, so edits made in one do not reach the
    // next.
    const std::shared_ptr<RZUserProfileData> user =
        std::make_shared<RZUserProfileData>(std::make_shared<RZUserProfile>());
};

// Serves one section with an item for each width. The cell class must be registered under "tag"
// before the view asks for cells.
struct Tags : Object, UICollectionViewDataSource
{
    explicit Tags(std::vector<double> widths) : widths(std::move(widths)) {}
    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(widths.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &view,
                                                                               const IndexPath &path) override
    {
        return view.dequeueReusableCellWithReuseIdentifier("tag", path);
    }
    const std::vector<double> widths;
};

} // namespace

TEST_F(TravelPreferencesTests, TagsFormCentredLines)
{
    // The view is 200 wide and tags are 20 high with gaps of 8. Widths 96 and 96 need 96 + 8 + 96
    // = 200 and share a line; 96 and 97 need 201 and break. Each line is then centred: (200 - 96)
    // / 2 = 52 and (200 - 97) / 2 = 51.5, the second at 20 + 8 = 28, for a height of 48. A tag of
    // 240 starts at -20, so it overhangs both sides equally.
    const struct
    {
        std::vector<double> widths;
        std::vector<QPointF> places;
        double height;
    } cases[] = {
        {{}, {}, 0},
        {{96, 96}, {{0, 0}, {104, 0}}, 20}, // fills the line exactly
        {{96, 97}, {{52, 0}, {51.5, 28}}, 48},
        {{240, 50}, {{-20, 0}, {75, 28}}, 48}, // wider than the view
    };
    for (const auto &[widths, places, height] : cases) {
        const auto tags = std::make_shared<Tags>(widths);
        // Sizes come from the same widths that the data source counts, so an index the view asks
        // for is in range.
        const auto layout = std::make_shared<RZFacilitiesCollectionViewLayout>(
            [&](const IndexPath &path) { return QSizeF(tags->widths[size_t(path.row)], 20); });
        const auto view = std::make_shared<UICollectionView>(QRectF(0, 0, 200, 300), layout);
        view->registerClassForCellWithReuseIdentifier<UICollectionViewCell>("tag");
        view->setDataSource(tags);
        view->layoutIfNeeded();
        std::vector<QPointF> found;
        for (int item = 0; item < int(widths.size()); ++item)
            found.push_back(view->layoutAttributesForItemAtIndexPath({0, item})->frame().topLeft());
        EXPECT_EQ(found, places);
        EXPECT_EQ(layout->collectionViewContentSize(), QSizeF(200, height));
    }
}

TEST_F(TravelPreferencesTests, InternetStandsForBothServerFacilities)
{
    // Toggling 47 brings 96 along, and toggling it again removes both. Adding 2 in between shows
    // that other facilities are left alone.
    toggleFacility(*user, 47);
    toggleFacility(*user, 2);
    EXPECT_EQ(user->edited()->preferredFacilities, QSet<qint64>({2, 47, 96}));
    toggleFacility(*user, 47);
    EXPECT_EQ(user->edited()->preferredFacilities, QSet<qint64>({2}));
}

TEST_F(TravelPreferencesTests, BudgetSliderFollowsRevertedChanges)
{
    const auto view = std::make_shared<RKCPriceRangeView>();
    view->setUser(user);
    driver.open(view);
    EXPECT_TRUE(driver.sees("Budget – Premium")) << "nothing chosen yet";
    driver.find("Lowest budget").increase();
    // Moving one end stores both: the upper end was not touched, yet it is written as 5.
    EXPECT_EQ(user->edited()->minimumBudgetRange, 2);
    EXPECT_EQ(user->edited()->maximumBudgetRange, 5);
    EXPECT_TRUE(driver.sees("Economy – Premium"));
    // The change now comes from the profile data and not from the slider, so the view has to
    // update its text and its handles by itself.
    user->revertChanges();
    EXPECT_TRUE(driver.sees("Budget – Premium"));
    EXPECT_EQ(driver.find("Lowest budget").value(), "Budget");
}

TEST_F(TravelPreferencesTests, ScrollingLeavesStarsAndRatingAsTheyWere)
{
    const auto page = std::make_shared<UIScrollView>(driver.window()->bounds());
    page->setContentSize({375, 2000});
    const auto preference = std::make_shared<RKCStarRatingView>();
    preference->setFrame({0, 200, 375, 100});
    preference->setUser(user);
    user->edit([](RZUserProfile &profile) { profile.minimumStarRating = 3; });
    page->addSubview(preference);
    const auto rating = std::make_shared<RZRatingControl>();
    rating->setFrame({0, 400, 375, 44});
    page->addSubview(rating);
    driver.open(page);

    // Holding still for half a second lets the control take the touch and change its value, which
    // expectTouched confirms. The move of 100 upwards then becomes a scroll, and the control has
    // to give back the value it had before the touch.
    const auto touchAndScroll = [&](const QRectF &control, const std::function<void()> &expectTouched) {
        const QPointF lastStep = control.center() + QPointF(90, 0);
        driver.touch(lastStep);
        driver.wait(0.5);
        expectTouched();
        driver.moveTo(lastStep - QPointF(0, 100));
        driver.lift();
        driver.settle();
    };
    const Control stars = driver.findAll("Star rating").back(); // after its title
    touchAndScroll(stars.frame(), [&] { EXPECT_EQ(user->edited()->minimumStarRating, 5); });
    EXPECT_EQ(user->edited()->minimumStarRating, 3);
    EXPECT_EQ(stars.value(), "3");
    // The rectangle is worked out in window coordinates at this point because the first gesture
    // has already scrolled the page.
    touchAndScroll(rating->convertRectTo(rating->bounds(), nullptr), [&] { EXPECT_TRUE(rating->selectedRating()); });
    EXPECT_FALSE(rating->selectedRating());
}

TEST_F(TravelPreferencesTests, RemovedStarsAndRatingSendNothing)
{
    for (const std::shared_ptr<UIControl> &control :
         {std::shared_ptr<UIControl>(std::make_shared<StarRatingControl>()),
          std::shared_ptr<UIControl>(std::make_shared<RZRatingControl>())}) {
        int changes = 0;
        control->on(ValueChanged, [&] { ++changes; });
        control->setFrame({0, 0, 375, 44});
        driver.open(control);
        driver.touch({250, 20});
        EXPECT_EQ(changes, 1);
        // The control goes away while the finger is still down. The touch already counted as one
        // change, and the lift must not add a second.
        control->removeFromSuperview();
        driver.lift();
        EXPECT_EQ(changes, 1);
    }
}

TEST_F(TravelPreferencesTests, HeaderKeepsTextsOfExperimentWhenLanguageChanges)
{
    provideSSVHost();
    // Created before the header and kept to the end of the test, so the variant covers both the
    // first texts and the German ones.
    const ExperimentVariant prominent("ios_profile_match_for_you_prominence_iphone", 2);
    const auto header = std::make_shared<RZEnhancedAvatarView>();
    driver.open(header);
    EXPECT_TRUE(driver.sees("Find your match"));
    speak("de");
    static_cast<RZUserUpdater &>(*header).userChanged(); // as its screen does
    EXPECT_TRUE(driver.sees("Finden Sie, was zu Ihnen passt"));
}

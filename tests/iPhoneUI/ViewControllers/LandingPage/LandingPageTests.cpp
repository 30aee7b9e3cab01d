/*
 * Opens the landing page of Lisbon on a navigation stack and checks what it shows, that its button
 * starts a search, and what becomes of the guest's earlier search. The page writes its own
 * destination, dates and guests into the shared stay while it is in front. Covering or closing it
 * must put the earlier options back, unless a search from the page has brought results. Tests
 * therefore compare the shared stay before, during and after the page's time on the stack.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageViewController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

namespace {

// Looks at the view itself and then, depth first, at its subviews. An image counts if it is more
// than 100 wide, so a 24-wide icon doesn't pass for the photo.
bool showsPhoto(const UIView &view)
{
    const auto *photo = dynamic_cast<const UIImageView *>(&view);
    const bool isPhoto = photo && photo->image().size().width() > 100;
    return isPhoto || std::ranges::any_of(view.subviews(), [](const auto &part) { return showsPhoto(*part); });
}

// The page of Lisbon, pushed onto a stack.
class LandingPageTests : public ResultsUnderTest
{
protected:
    using Page = RZUFILandingPageViewController;

    // Without a date the page gets a null QDate and has to choose the stay itself.
    void open(QDate checkin = {}, Page::Place where = Page::Place::Pushed)
    {
        driver.open(navigation_);
        navigation_->pushViewController(std::make_shared<Page>(place("lisbon"), where, checkin), false);
        driver.settle();
    }
    // Popping is what makes the page put the earlier search back, so the stay is to be read after
    // this.
    void close()
    {
        navigation_->popViewController(false);
        driver.settle();
    }

    const std::shared_ptr<ResvanaNavigationController> navigation_ =
        std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
};

} // namespace

TEST_F(LandingPageTests, ShowsDestinationWithPhotoAndNumberOfProperties)
{
    open();
    driver.waitFor("properties to choose from");
    driver.waitUntil([this] { return showsPhoto(*driver.window()); });
    driver.wait(1.1);
    EXPECT_TRUE(driver.sees(heading("Discover Lisbon")));
    EXPECT_TRUE(driver.sees("Search in Lisbon"));
    driver.saveScreenshot("Landing page");
}

TEST_F(LandingPageTests, SearchesWithChosenStay)
{
    bool isOpened = false;
    // Stands in for the results screen: returning true reports the route as handled, and the flag
    // shows that it was asked for.
    const Subscription route = provideRoute<HotelResultsRoute>([&](UIViewController &, const HotelResultsRoute &) {
        isOpened = true;
        return true;
    });
    const QDate checkin = Calendar::today().addDays(40);
    open(checkin);
    EXPECT_EQ(stay().checkin(), checkin);
    driver.tap(button("Search"));
    driver.waitUntil([&] { return isOpened; });
    EXPECT_EQ(results().place()->string(), "Lisbon");

    isOpened = false;
    // The patterns leave out the first letter, so they match names with either a capital or a
    // small one.
    injectFault({{"fault", "drop"}, {"calls", "*earch*"}});
    injectFault({{"fault", "drop"}, {"calls", "*vailability*"}});
    driver.tap(button("Search"));
    driver.waitFor(button("OK"));
    EXPECT_FALSE(isOpened);
    driver.tap(button("OK"));
    driver.settle();
}

TEST_F(LandingPageTests, PutsFormerSearchBackUnlessUserSearches)
{
    const Subscription route =
        provideRoute<HotelResultsRoute>([](UIViewController &, const HotelResultsRoute &) { return true; });
    // A copy, because the options behind the pointer may change while the page is open.
    const RZSearchOptions former = *stay().searchOptions();
    const QDate checkin = Calendar::today().addDays(40);
    const auto addAdult = [this] {
        driver.tap("2 adults");
        driver.settle();
        driver.find({QAccessible::Slider, "Adults"}).increase();
        driver.tap(button("Apply"));
        driver.settle();
    };
    open(checkin);
    addAdult();
    EXPECT_EQ(stay().checkin(), checkin);
    EXPECT_EQ(stay().adultsCount(), 3);

    // Being covered counts as leaving: the earlier options return at once, and the page's date and
    // third adult come back when it is uncovered.
    const auto nextScreen = std::make_shared<UIViewController>(); // such as another tab
    navigation_->pushViewController(nextScreen, false);
    driver.settle();
    EXPECT_EQ(*stay().searchOptions(), former);
    navigation_->popViewController(false);
    driver.settle();
    EXPECT_EQ(stay().checkin(), checkin);
    EXPECT_EQ(stay().adultsCount(), 3);
    close();
    EXPECT_EQ(*stay().searchOptions(), former);
    EXPECT_EQ(stay().destination()->string(), "Salzburg");

    open(checkin);
    // A search that fails doesn't count as one, so closing the page still restores the earlier
    // options.
    injectFault({{"fault", "drop"}, {"calls", "*vailability*"}});
    driver.tap(button("Search"));
    driver.waitFor(button("OK"));
    driver.tap(button("OK"));
    close();
    EXPECT_EQ(*stay().searchOptions(), former);
    servers().faults().clear();

    open(checkin);
    driver.tap(button("Search"));
    // Results have to be there before the page closes; from then on its stay is the one to keep.
    driver.waitUntil([] { return results().hasAnyResults() && !results().isLoading(); });
    close();
    EXPECT_EQ(stay().checkin(), checkin);
    EXPECT_EQ(stay().destination()->string(), "Lisbon");
}

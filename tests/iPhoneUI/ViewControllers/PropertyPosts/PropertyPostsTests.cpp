#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelClass.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelReviewComposerViewController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/ThanksForSubmittingViewController.h"
#include "iPhoneUI/ViewControllers/ScreensUnderTest.h"

namespace {

class PropertyPostsTests : public ScreensUnderTest
{
protected:
    PropertyPostsTests()
    {
        hotel->name = "Harbour House";
        hotel->hotel_class = HotelClass(4);
    }

    void show(const std::shared_ptr<UIViewController> &screen)
    {
        driver.open(std::make_shared<ResvanaNavigationController>(screen));
        driver.settle();
    }

    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
};

} // namespace

TEST_F(PropertyPostsTests, ReviewHasTextAndOptionalScore)
{
    const auto composer = std::make_shared<HotelReviewComposerViewController>(hotel);
    std::vector<bool> results;
    composer->callback = [&](bool isSubmitted) { results.push_back(isSubmitted); };
    show(composer);
    EXPECT_EQ(composer->rating(), std::nullopt);
    Driver::saveScreenshot("post-review-empty");

    const Control scale = driver.find({QAccessible::Slider, "How would you rate Harbour House?"});
    driver.tap(QPointF(scale.frame().left() + 10, scale.frame().center().y()));
    EXPECT_EQ(composer->rating(), 0);
    scale.increase();
    EXPECT_EQ(composer->rating(), 1);
    driver.find(field("What other guests should know")).type("Quiet");
    Driver::saveScreenshot("post-review");
    driver.tap(button("Send"));
    EXPECT_EQ(composer->text(), "Quiet");
    driver.tap(button("Cancel"));
    EXPECT_EQ(results, (std::vector{true, false}));
}

TEST_F(PropertyPostsTests, LooksRight)
{
    show(std::make_shared<HotelCheckinComposerViewController>(hotel));
    Driver::saveScreenshot("post-checkin");
    for (const auto kind :
         {ThanksForSubmittingKind::Photo, ThanksForSubmittingKind::Review, ThanksForSubmittingKind::CheckIn}) {
        show(std::make_shared<ThanksForSubmittingViewController>(kind));
        Driver::saveScreenshot(QString("post-thanks-%1").arg(int(kind)));
    }
}

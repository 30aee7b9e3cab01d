/*
 * Checks the review form on its own, without servers: the score starts unset, the slider and the
 * text field feed its values, and both buttons report through the callback.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelReviewComposerViewController.h"

using PropertyPostsTests = ScreensUnderTest;

TEST_F(PropertyPostsTests, ReviewHasTextAndOptionalScore)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Harbour House";
    const auto composer = std::make_shared<HotelReviewComposerViewController>(hotel);
    std::vector<bool> results;
    composer->callback = [&](bool isSubmitted) { results.push_back(isSubmitted); };
    driver.open(std::make_shared<ResvanaNavigationController>(composer));
    driver.settle();
    EXPECT_EQ(composer->rating(), std::nullopt);

    const Control scale = driver.find({QAccessible::Slider, "How would you rate Harbour House?"});
    // A tap near the left end picks the lowest score. That 0 is a real rating and must differ from
    // the unset one above.
    driver.tap(QPointF(scale.frame().left() + 10, scale.frame().center().y()));
    EXPECT_EQ(composer->rating(), 0);
    scale.increase();
    EXPECT_EQ(composer->rating(), 1);
    driver.find(field("What other guests should know")).type("Quiet");
    driver.tap(button("Send"));
    EXPECT_EQ(composer->text(), "Quiet");
    driver.tap(button("Cancel"));
    // The form reports and leaves closing to its owner, which is why Cancel can still be tapped
    // after Send.
    EXPECT_EQ(results, (std::vector{true, false}));
}

/*
 * Makes the start screen's shaded picture, and can load the same image ahead of time off the main
 * thread.
 */
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"

static constexpr char pictureName[] = "StartScreen";

std::shared_ptr<UIView> makeStartPicture()
{
    const auto picture = std::make_shared<UIImageView>(UIImage::named(pictureName));
    picture->setContentMode(UIViewContentMode::ScaleAspectFill);
    picture->setClipsToBounds(true);
    // With priorities this low, the image's own size hardly counts, and the surrounding
    // constraints decide how large the view becomes.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        picture->setContentHuggingPriority(1, axis);
        picture->setContentCompressionResistancePriority(1, axis);
    }
    picture->setIsAccessibilityElement(false);
    const auto shade = std::make_shared<RZGradientView>();
    // Clear down to 40% of the height, then darker up to 0.65 at the bottom edge.
    shade->setLocationsAndAlphas({{0, 0}, {0.4, 0}, {1, 0.65}});
    addFillingSubview(*picture, shade);
    return picture;
}

void preloadStartPicture(double scale)
{
    DispatchQueue::background().async([scale] { Bundle::main()->image(pictureName, scale, {}); });
}

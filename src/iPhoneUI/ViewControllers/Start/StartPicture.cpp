#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"

std::shared_ptr<UIView> makeStartPicture()
{
    const auto picture = std::make_shared<UIImageView>(UIImage::named("StartScreen"));
    picture->setContentMode(UIViewContentMode::ScaleAspectFill);
    picture->setClipsToBounds(true);
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        picture->setContentHuggingPriority(1, axis);
        picture->setContentCompressionResistancePriority(1, axis);
    }
    picture->setIsAccessibilityElement(false);
    const auto shade = std::make_shared<RZGradientView>();
    shade->setLocationsAndAlphas({{0, 0}, {0.4, 0}, {1, 0.65}});
    addFillingSubview(*picture, shade);
    return picture;
}

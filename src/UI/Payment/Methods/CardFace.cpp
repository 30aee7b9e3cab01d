#include "UI/Payment/Methods/CardFace.h"

#include "Platform/Layers/CAGradientLayer.h"

std::shared_ptr<UIView> makeCardFace()
{
    const auto gradient = std::make_shared<CAGradientLayer>();
    gradient->setColors({QColor(115, 197, 195), QColor(108, 196, 109)});
    gradient->setCornerRadius(6);
    gradient->setMasksToBounds(true);
    return std::make_shared<UIView>(QRectF(), gradient);
}

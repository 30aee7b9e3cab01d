/*
 * Shows a plus or minus image, faded to 30% when disabled, and accepts touches up to 10 points
 * outside its edges.
 */
#include "UI/Presentation/Forms/RZStepperButton.h"

#include "UI/ViewUtilities/ImageDrawing.h"

RZStepperButton::RZStepperButton(RZStepperButtonType type)
{
    const UIImage image = UIImage::named(type == RZStepperButtonType::Plus ? "PlusButton" : "MinusButton");
    setImage(image);
    setImage(imageByApplyingAlpha(image, 0.3), StateDisabled);
    setHitTestEdgeInsets({-10, -10, -10, -10});
}

/*
 * Centres the title and limits how far it may shrink.
 */
#include "UI/DesignSystem/Buttons/CustomButton.h"

#include "Platform/Controls/UILabel.h"

CustomButton::CustomButton(const QRectF &frame) : UIButton(frame)
{
    constexpr double smallestFontSize = 10;
    // The limit is a ratio to the font in use at construction: 10 / 20 = 0.5 for a 20-point font.
    titleLabel()->setMinimumScaleFactor(smallestFontSize / titleLabel()->font().pointSize());
    titleLabel()->setTextAlignment(TextAlignment::Center);
}

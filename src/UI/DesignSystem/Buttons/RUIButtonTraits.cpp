/*
 * Computes the button widths that depend on the main screen, reading its bounds at each call.
 */
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"

#include "Platform/Views/UIScreen.h"

#include <cmath>

double RUIButtonTraits::defaultButtonWidth()
{
    return UIScreen::main().bounds().width() - 2 * buttonLeadingTrailingSpacing;
}

double RUIButtonTraits::minimumButtonWidth()
{
    // The product is computed in float, which gives exactly 150 for a width of 375. In double,
    // 0.4f would yield slightly more, and ceil would return 151.
    return std::ceil(0.4f * float(UIScreen::main().bounds().width()));
}

/*
 * Fixed sizes and two screen-dependent widths from which RUIButton takes its look and intrinsic
 * size.
 */
#pragma once

// Metrics shared by all buttons, in points.
struct RUIButtonTraits
{
    static constexpr double buttonCornerRadius = 4;
    static constexpr double buttonBorderWidth = 1;
    static constexpr double primaryFontSize = 16;
    static constexpr double smallFontSize = 15;
    static constexpr double secondaryFontSize = 18;
    static constexpr double tertiaryFontSize = 15;
    static constexpr double iconFontSize = 16;
    static constexpr double defaultButtonHeight = 44;
    // The height of RUIButton's small and tertiary styles; its other styles use
    // defaultButtonHeight.
    static constexpr double minimumButtonHeight = 34;
    // Added on both sides of a small button's width.
    static constexpr double defaultHorizontalPaddingSmall = 24;
    // Subtracted twice from the screen width by defaultButtonWidth().
    static constexpr double buttonLeadingTrailingSpacing = 10;
    static constexpr double stackedButtonsLeadingSpacing = 10;
    static constexpr double stackedButtonsVerticalSpacing = 14;

    // These two depend on the screen size.
    static double defaultButtonWidth();
    // Two fifths of the screen width, rounded up.
    static double minimumButtonWidth();
};

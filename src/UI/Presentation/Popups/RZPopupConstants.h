/*
 * Collects the measures, colours, fonts and animation settings of popups in one place. Plain
 * numbers are compile-time constants; the others are functions, evaluated at each call.
 */
#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Style constants shared by popups and cards. Lengths are in points, times in seconds.
struct RZPopupConstants
{
    static constexpr double animationDuration = 0.5;
    // A damping below 1 lets the popup swing slightly past its target before it rests.
    static constexpr double presentAnimationSpringDamping = 0.8;
    static constexpr double presentAnimationInitialSpringVelocity = 5;

    static constexpr double shadeViewAlpha = 0.4;
    static constexpr double cornerRadius = 8;
    static constexpr QSizeF popupMinSize{100, 100};
    // Kept free on both sides: a 400 wide screen leaves a popup at most 360.
    static constexpr double popupMinXPaddingFromEdge = 20;
    static constexpr double popupMinYPaddingFromEdge = 20;
    static QColor viewTint() { return resvanaBrightBlueColor(); }

    static constexpr double spacingBetweenButtons = 16;
    static constexpr UIEdgeInsets marginsAroundButtons{16, 0, 24, 0};
    static UIFont actionButtonFont() { return resvanaSubtitleMedium(); }
    static UIFont preferredActionButtonFont() { return resvanaTitleMedium(); }

    static constexpr double titleBarHeight = 40;
    static constexpr int titleBarNumberOfLines = 2;
    static UIFont titleLabelFont() { return resvanaSubtitle(); }
    static QColor titleLabelTextColor() { return resvanaGrayColor(); }
    static QColor titleBarSeparatorLineColor() { return resvanaGrayColor03(); }
    // Half a point is one pixel at scale 2. At scale 1 the line needs a whole point.
    static double titleBarSeparatorLineHeight() { return UIScreen::main().scale() > 1 ? 0.5 : 1; }
    static UIFont closeButtonFont() { return resvanaFontWithSize(14); }
};

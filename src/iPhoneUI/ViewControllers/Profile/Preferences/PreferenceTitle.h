/*
 * Gives the newer preference views one title style and one set of margins, so that they line up.
 */
#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The common look of the newer preference views.
inline constexpr UIEdgeInsets preferenceMargins{16, 20, 16, 20};

// The label comes without text, which the caller sets, and wraps to as many lines as needed.
inline std::shared_ptr<UILabel> makePreferenceTitle()
{
    const auto label = styledLabel(resvanaTitle(), resvanaGrayColor01(), 0);
    label->setTextAlignment(TextAlignment::Center);
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

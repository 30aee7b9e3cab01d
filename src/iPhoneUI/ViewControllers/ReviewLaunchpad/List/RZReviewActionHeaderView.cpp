/*
 * Lays out the notice as an info icon beside wrapping text, and makes the whole banner act as one
 * control.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionHeaderView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZReviewActionHeaderView::RZReviewActionHeaderView(const AttributedString &text) : text_(text.string())
{
    setBackgroundColor(resvanaGrayColor05());
    const auto icon = labelWithCustomFont(resvanaFontWithSize(24), IconGlyph::info, resvanaGrayColor01());
    keepNaturalWidth(*icon);
    const auto label = std::make_shared<UILabel>();
    label->setNumberOfLines(0);
    label->setAttributedText(text);
    // The control itself speaks this text through defaultAccessibilityLabel, so the label must not
    // be a second element.
    label->setIsAccessibilityElement(false);
    const auto row = rowOf({icon, label}, 20, UIStackViewAlignment::Center);
    // Otherwise the row, which covers the control, would take the touches.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {16, 20, 16, 10});
}

/*
 * Lays out a row whose bubble is a large glyph from the icon font with a tiny word on top; both
 * texts are set once, at construction.
 */
#include "UI/PropertyPage/Titles/RZHotelHighlightsCell.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

static std::shared_ptr<UIView> bubbleForSpeech(const QString &word)
{
    constexpr double tailOffset = 2;
    auto bubble = labelWithCustomFont(resvanaFontWithSize(23), IconGlyph::reviews, resvanaGrayColor04());
    const auto label = styledLabel(word, UIFont::systemFont(7, UIFontWeight::Medium), resvanaNavyBlueColor());
    addConstrainedSubviews(*bubble, {label});
    // The word sits 2 points above the middle of the glyph to make up for the tail below: with the
    // glyph's centre at 14, the word's is at 12.
    activate({label->centerX() == bubble->centerX(), label->centerY() == bubble->centerY() - tailOffset});
    keepNaturalWidth(*bubble);
    return bubble;
}

RZHotelHighlightsCell::RZHotelHighlightsCell(const QString &bubble, const QString &details)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The details alone are read aloud, without the word in the bubble.
    setAccessibilityLabel(details);
    const auto label = styledLabel(details, resvanaBody(), resvanaNavyBlueColor());
    addFillingSubview(*contentView(), rowOf({bubbleForSpeech(bubble), label}, 5, UIStackViewAlignment::Center),
                      {5, pageMargin, 12, pageMargin});
}

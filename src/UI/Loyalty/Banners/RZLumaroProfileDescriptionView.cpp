/*
 * Shows a short description and an invitation to learn more as one text, beside a chevron.
 * refreshLabels() sets the text and the chevron; the constructor calls it once, and after a change
 * of language it has to be called again.
 */
#include "UI/Loyalty/Banners/RZLumaroProfileDescriptionView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/LoyaltyText.h"

RZLumaroProfileDescriptionView::RZLumaroProfileDescriptionView()
    : label_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      chevron_(labelWithCustomFont(resvanaFontWithSize(14), forwardChevron(), resvanaNavyBlueColor()))
{
    keepNaturalWidth(*chevron_);
    setBackgroundColor(resvanaYellowColor05());
    addFillingSubview(*this, rowOf({label_, chevron_}, 20, UIStackViewAlignment::Center), {15, 20, 15, 20});
    refreshLabels();
}

void RZLumaroProfileDescriptionView::refreshLabels()
{
    const ParagraphStyle paragraph{.lineSpacing = 3};
    // The line break keeps the two parts of the text apart, each in its own font.
    AttributedString text(loyaltyText("lu_description_short"_tag) + '\n',
                          {.font = resvanaBodyLight(), .paragraphStyle = paragraph});
    text.append(AttributedString(translatedStringForTag("lu_learn_more_about_lumaro"),
                                 {.font = resvanaBody(), .paragraphStyle = paragraph}));
    label_->setAttributedText(text);
    chevron_->setText(forwardChevron());
}

QString RZLumaroProfileDescriptionView::defaultAccessibilityLabel() const
{
    // Leaves out the chevron, whose glyph means nothing when read aloud.
    return label_->text();
}

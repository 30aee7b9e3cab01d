/*
 * Builds the text row of the summary: a centred title followed by a chevron. The constructor keeps
 * the top and bottom constraints, so that the margins can change later for each item without a new
 * layout.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyLabelCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBookInstantlyLabelCell::RZBookInstantlyLabelCell()
    : titleLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      disclosureIndicatorLabel_(styledLabel(resvanaFontWithSize(14), resvanaGrayColor04()))
{
    titleLabel_->setTextAlignment(TextAlignment::Center);
    disclosureIndicatorLabel_->setText(forwardChevron());
    // Without this, VoiceOver would stop at the chevron as an element of its own.
    disclosureIndicatorLabel_->setIsAccessibilityElement(false);
    keepNaturalWidth(*disclosureIndicatorLabel_);
    setDisclosureIndicatorHidden(true);

    UIView &content = *contentView();
    const auto row = rowOf({titleLabel_, disclosureIndicatorLabel_}, 8);
    addConstrainedSubviews(content, {row});
    // These margins of 16 and 8 points hold until setTopMargin() or setBottomMargin() replaces
    // them.
    titleTop_ = row->top() == content.top() + 16;
    titleBottom_ = row->bottom() == content.bottom() - 8;
    activate(
        {titleTop_, titleBottom_, row->leading() == content.leading() + 8, row->trailing() == content.trailing() - 8});
}

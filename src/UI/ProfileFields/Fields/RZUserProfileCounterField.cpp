/*
 * Builds a table row with a label and a plus-minus control, and reports the control's changes. The
 * value lives in the control, so nothing has to be kept in step with it here.
 */
#include "UI/ProfileFields/Fields/RZUserProfileCounterField.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ProfileFields/Cells/RZUserProfileCounterCell.h"

RZUserProfileCounterField::RZUserProfileCounterField()
    : cell_(std::make_shared<RZUserProfileCounterCell>()), control_(std::make_shared<RZPlusMinusSelectionControl>())
{
    cell_->textLabel()->setFont(resvanaSubtitle());
    cell_->textLabel()->setNumberOfLines(0);
    // The control carries the title as its own accessibility label, so a screen reader would
    // otherwise meet it twice.
    cell_->textLabel()->setIsAccessibilityElement(false);
    addConstrainedSubviews(*cell_->contentView(), {control_});
    activate({
        control_->trailing() == cell_->contentView()->trailing() - 10,
        control_->centerY() == cell_->contentView()->centerY(),
    });
    // The callback is looked up at each change, so it can be set or replaced after construction.
    control_->on(ValueChanged, guarded(this, [this] {
                     if (fieldValueChanged_)
                         fieldValueChanged_(fieldValue());
                 }));
}

void RZUserProfileCounterField::setTitle(const QString &title)
{
    RZUserProfileField::setTitle(title);
    cell_->textLabel()->setText(title);
    control_->setAccessibilityLabel(title);
}

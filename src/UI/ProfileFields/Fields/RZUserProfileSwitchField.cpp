/*
 * Puts a switch at the end of a labelled row and passes its changes to the callback. The switch
 * itself holds the value.
 */
#include "UI/ProfileFields/Fields/RZUserProfileSwitchField.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ProfileFields/Cells/RZUserProfileSwitchCell.h"

RZUserProfileSwitchField::RZUserProfileSwitchField()
    : cell_(std::make_shared<RZUserProfileSwitchCell>()), onOffSwitch_(std::make_shared<UISwitch>())
{
    cell_->textLabel()->setFont(resvanaSubtitle());
    cell_->textLabel()->setNumberOfLines(0);
    // The switch has the title as its accessibility label, so the text needn't be read separately.
    cell_->textLabel()->setIsAccessibilityElement(false);
    cell_->setAccessoryView(onOffSwitch_);
    // The user can't turn it until setEditable(true) is called.
    onOffSwitch_->setEnabled(false);
    onOffSwitch_->on(ValueChanged, guarded(this, [this] {
                         if (fieldValueChanged_)
                             fieldValueChanged_(fieldValue());
                     }));
}

void RZUserProfileSwitchField::setTitle(const QString &title)
{
    RZUserProfileField::setTitle(title);
    cell_->textLabel()->setText(title);
    onOffSwitch_->setAccessibilityLabel(title);
}

/*
 * Lays out a wrapping title with a switch at the trailing edge, and reports changes of the switch
 * to a delegate. The constructor connects the switch's handler to the delegate, and each layout
 * pass copies the title to the switch as its accessibility label.
 */
#include "UI/Presentation/Cells/RZTitleLabelAndSwitchCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTitleLabelAndSwitchCell::RZTitleLabelAndSwitchCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(std::make_shared<UILabel>()),
      switchView_(std::make_shared<SwitchControl>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    titleLabel_->setFont(resvanaSubtitle());
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    titleLabel_->setNumberOfLines(0);
    titleLabel_->setMinimumScaleFactor(0.7);
    // The cell is passed as the sender, so one delegate can serve several rows and tell them
    // apart.
    switchView_->setValueChangedHandler([this](SwitchControl &control) {
        if (delegate_)
            delegate_->titleLabelAndSwitchCellDidChangeSwitchValue(*this, control.isOn());
    });
    addConstrainedSubviews(*contentView(), {titleLabel_, switchView_});
    // The title is compressed first.
    switchView_->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // The title's height is capped, not fixed: in a cell 60 high it gets at most 60 - 2 * 5 = 50.
    // Its trailing edge is a limit as well, so a short title keeps its natural width.
    constexpr double margin = 15, marginAbove = 5;
    activate({
        titleLabel_->leading() == contentView()->leading() + margin,
        titleLabel_->trailing() <= switchView_->leading() - margin,
        titleLabel_->centerY() == contentView()->centerY(),
        titleLabel_->height() <= contentView()->height() - 2 * marginAbove,
        switchView_->trailing() == contentView()->trailing() - margin,
        switchView_->centerY() == contentView()->centerY(),
    });
}

void RZTitleLabelAndSwitchCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    // The text is set from outside through titleLabel(), which doesn't tell the cell, so the label
    // is refreshed at layout.
    switchView_->yesNoSwitch()->setAccessibilityLabel(titleLabel_->text());
}

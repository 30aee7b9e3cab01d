/*
 * Declares a cell with a title and a switch, and the interface through which the cell reports a
 * change of that switch.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZTitleLabelAndSwitchCell;
class SwitchControl;

class RZTitleLabelAndSwitchCellDelegate
{
public:
    virtual ~RZTitleLabelAndSwitchCellDelegate() = default;
    // Called from the switch's value handler; isOn is the state after the change.
    virtual void titleLabelAndSwitchCellDidChangeSwitchValue(RZTitleLabelAndSwitchCell &cell, bool isOn) = 0;
};

// A title with a yes/no switch.
class RZTitleLabelAndSwitchCell : public UITableViewCell
{
public:
    // The cell's constraints don't enforce this height, so whoever sizes the rows has to apply it.
    static constexpr double preferredHeight = 60;

    explicit RZTitleLabelAndSwitchCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                       const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<SwitchControl> &switchView() const { return switchView_; }
    void setDelegate(Weak<RZTitleLabelAndSwitchCellDelegate> delegate) { delegate_ = std::move(delegate); }

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> titleLabel_;
    std::shared_ptr<SwitchControl> switchView_;
    // Held weakly: the cell doesn't keep its delegate alive, and changes are dropped once it is
    // gone.
    Weak<RZTitleLabelAndSwitchCellDelegate> delegate_;
};

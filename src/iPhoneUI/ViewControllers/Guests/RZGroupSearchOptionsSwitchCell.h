#pragma once

#include "Platform/Controls/UISwitch.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row that asks whether to save the guests as a group. Shown only in the catalogue.
class RZGroupSearchOptionsSwitchCell : public UITableViewCell
{
public:
    explicit RZGroupSearchOptionsSwitchCell(const QString &title);

    const std::shared_ptr<UISwitch> saveSwitch = std::make_shared<UISwitch>();
    std::function<void(bool isOn)> switchCallback;
};

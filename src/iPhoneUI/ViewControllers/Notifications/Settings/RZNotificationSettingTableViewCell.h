/*
 * Declares a table cell with a switch and the interface through which it reports changes, so that
 * the cell needs no knowledge of how settings are stored or sent.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZNotificationSettingTableViewCell;
class UISwitch;
struct NotificationSetting;

class RZNotificationSettingDelegate
{
public:
    virtual ~RZNotificationSettingDelegate() = default;
    // The user has flipped the switch.
    virtual void notificationSettingCellEnabled(RZNotificationSettingTableViewCell &cell, bool isEnabled) = 0;
};

// A kind of notification and whether the user receives it.
class RZNotificationSettingTableViewCell : public UITableViewCell
{
public:
    RZNotificationSettingTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setDelegate(Weak<RZNotificationSettingDelegate> delegate) { delegate_ = std::move(delegate); }
    // Leaves the delegate as it is, so a new cell needs setDelegate() as well.
    void setSetting(const NotificationSetting &setting);

private:
    const std::shared_ptr<UILabel> settingLabel_;
    const std::shared_ptr<UISwitch> onOffSwitch_;
    // Weak, so that a cell doesn't keep the screen that shows it alive.
    Weak<RZNotificationSettingDelegate> delegate_;
};

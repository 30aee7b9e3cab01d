#pragma once

#include "Core/Notifications/Settings/RZNotificationSettingsManager.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UISwitch;

// Offers a reminder before the free cancellation of a reservation ends.
class RZCancellationNotificationOptInCell : public UITableViewCell
{
public:
    // `visibilityChanged` runs after a response of the server has changed shouldBeVisible().
    RZCancellationNotificationOptInCell(const QString &resvanaNumber, std::function<void()> visibilityChanged);

    bool shouldBeVisible() const;

private:
    void languageDidChange() override;
    void setSettingStatus(RZNotificationSettingStatus status);
    void switchValueChanged();

    const std::function<void()> visibilityChanged_;
    const std::shared_ptr<UILabel> subtitle_;
    const std::shared_ptr<UISwitch> onOffSwitch_;
    RZNotificationSettingsManager settingsManager_;
    RZNotificationSettingStatus settingStatus_ = RZNotificationSettingStatus::Unknown;
};

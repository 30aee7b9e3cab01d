/*
 * Lays out a setting's name beside a switch and passes each change of the switch to the delegate.
 * The cell doesn't store the setting: it reports itself and the new value, and the delegate works
 * out which setting the row stands for.
 */
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingTableViewCell.h"

#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZNotificationSettingTableViewCell::RZNotificationSettingTableViewCell(UITableViewCellStyle style,
                                                                       const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      settingLabel_(styledLabel(resvanaSubtitleMedium(), resvanaGrayColor01(), 0)),
      onOffSwitch_(std::make_shared<UISwitch>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The switch has the name.
    setIsAccessibilityElement(false);
    settingLabel_->setIsAccessibilityElement(false);
    // When a long name leaves too little room, the label has to give way and not the switch.
    onOffSwitch_->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    onOffSwitch_->on(ValueChanged, [this] {
        // The delegate is held weakly and may be unset or gone, in which case the change goes
        // nowhere.
        if (delegate_)
            delegate_->notificationSettingCellEnabled(*this, onOffSwitch_->isOn());
    });
    addFillingSubview(*contentView(), rowOf({settingLabel_, onOffSwitch_}, 12, UIStackViewAlignment::Center),
                      {8, 16, 8, 16});
}

void RZNotificationSettingTableViewCell::setSetting(const NotificationSetting &setting)
{
    settingLabel_->setText(setting.name);
    // The label is hidden from accessibility, so the switch has to be given the name on every
    // reuse.
    onOffSwitch_->setAccessibilityLabel(setting.name);
    onOffSwitch_->setOn(setting.isEnabled);
}

/*
 * Offers a switch for a reminder of the free cancellation deadline and keeps it in line with the
 * status that the settings manager reports. The constructor asks for the current status, and a
 * change of the switch sends a new one. Both answers end in setSettingStatus(), which updates the
 * switch and reports when the row should appear or disappear.
 */
#include "iPhoneUI/ViewControllers/Confirmation/RZCancellationNotificationOptInCell.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

using enum RZNotificationSettingStatus;

RZCancellationNotificationOptInCell::RZCancellationNotificationOptInCell(const QString &resvanaNumber,
                                                                         std::function<void()> visibilityChanged)
    : visibilityChanged_(std::move(visibilityChanged)),
      subtitle_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)), onOffSwitch_(std::make_shared<UISwitch>()),
      settingsManager_(resvanaNumber)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto title =
        styledLabel("ios_free_cancellation_deadline_opt_in_title"_tag, resvanaHeader2(), resvanaNavyBlueColor(), 0);
    // The subtitle is created without text, so it is filled here for the first time. The class is
    // named because a virtual call in a constructor does not reach further overrides.
    RZCancellationNotificationOptInCell::languageDidChange();
    setAccessibilityText(*onOffSwitch_, "ios_free_cancellation_deadline_opt_in_title");
    // The switch stays disabled until a status of On or Off arrives.
    onOffSwitch_->setEnabled(false);
    onOffSwitch_->on(ValueChanged, [this] { switchValueChanged(); });
    // The switch keeps its full width, so long translations wrap beside it.
    onOffSwitch_->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    addFillingSubview(*contentView(),
                      rowOf({columnOf({title, subtitle_}, 4), onOffSwitch_}, 12, UIStackViewAlignment::Center),
                      {10, 20, 10, 20});
    // The answer changes the switch, so the request comes after the switch is set up.
    settingsManager_.requestStatusOfFreeCancellationOptIn(
        [this](RZNotificationSettingStatus status, const Error &) { setSettingStatus(status); });
}

void RZCancellationNotificationOptInCell::languageDidChange()
{
    constexpr int daysBefore = 3;
    // The number also selects the plural form of the translation.
    subtitle_->setText(pluralizedStringForTag("free_cancellation_deadline_opt_in_body", daysBefore));
}

bool RZCancellationNotificationOptInCell::shouldBeVisible() const
{
    // Updating counts as visible, so the row stays in place while a change is being saved.
    return settingStatus_ != Unknown && settingStatus_ != Unavailable;
}

void RZCancellationNotificationOptInCell::setSettingStatus(RZNotificationSettingStatus status)
{
    // Visibility is compared before and after the change, so the callback runs only when it
    // differs. Going from Unknown to On reports a change, but going from On to Updating does not.
    const bool wasVisible = shouldBeVisible();
    settingStatus_ = status;
    onOffSwitch_->setEnabled(status == On || status == Off);
    // Unknown and Updating say nothing about the setting, so the switch keeps its position.
    // Unavailable turns it off.
    if (status != Unknown && status != Updating)
        onOffSwitch_->setOn(status == On, true);
    if (shouldBeVisible() != wasVisible)
        visibilityChanged_();
}

void RZCancellationNotificationOptInCell::switchValueChanged()
{
    const bool isOn = onOffSwitch_->isOn();
    GoogleAnalyticsHelper::trackEvent("Free cancellation reminder toggle used", confirmationCategory, "New value set",
                                      isOn);
    // This disables the switch until the answer arrives, so that a second change cannot overtake
    // the first.
    setSettingStatus(Updating);
    // The requested value is captured, so an error can put the switch back: a failed attempt to
    // turn it on ends at Off, and a failed attempt to turn it off ends at On.
    const auto answered = [this, isOn](RZNotificationSettingStatus status, const Error &error) {
        // If the row disappeared without a word, the reminder would seem to be set.
        setSettingStatus(error ? (isOn ? Off : On) : status);
        if (status != (isOn ? On : Off))
            showError(error);
    };
    settingsManager_.setStatusOfFreeCancellationOptIn(isOn, answered);
}

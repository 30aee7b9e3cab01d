/*
 * Shows the user's notification settings in groups, one table section each, and sends every
 * flipped switch to the settings manager. The screen works on settings_, its own copy of the
 * manager's groups: a flip changes the copy at once, and a failed update turns it back. Refreshes
 * end in received(), or quietly in reloadInBackground(), and showSettings() takes over the
 * manager's result. Without settings the table is emptied and its header carries a message. An
 * empty settings_ is therefore how the other methods tell that there are no settings to preserve.
 */
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingsTableViewController.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"
#include "UI/Presentation/NavigationSteps.h"

namespace {

const QString cellIdentifier = QStringLiteral("RZNotificationSettingTableViewCell");
const QString category = QStringLiteral("Notification Settings");

RZNotificationsSettingsManager &manager()
{
    return RZNotificationsSettingsManager::sharedInstance();
}

bool isSignedIn()
{
    return RequestIdentity::current().isSignedIn();
}

// A section's title or description. Null without a text.
std::shared_ptr<UIView> sectionText(const QString &text, const UIFont &font, const UIEdgeInsets &margins)
{
    // Null gives the section no view at all, rather than an empty label with margins around it.
    if (text.isEmpty())
        return nullptr;
    return withMargins(styledLabel(text, font, resvanaGrayColor(), 0), margins);
}

// Above or below the sections, as tall as its content.
std::shared_ptr<UIView> tableMargin(const std::shared_ptr<UIView> &content, const UIEdgeInsets &margins)
{
    const auto view = std::make_shared<RZResizableTableHeaderView>();
    addFillingSubview(*view->contentView(), content, margins);
    return view;
}

} // namespace

RZNotificationSettingsTableViewController::RZNotificationSettingsTableViewController()
    : UITableViewController(UITableViewStyle::Grouped)
{
    showTranslation(*this, "ios_pb_settings_notifications_page_header");
}

void RZNotificationSettingsTableViewController::viewDidLoad()
{
    // Only the first screen of a navigation stack needs its own way out. One that was pushed onto
    // the stack can be left by going back.
    if (const auto *stack = navigationController(*this); stack && stack->viewControllers().front().get() == this)
        addDismissButton(*this);
    const auto description =
        styledLabel("ios_pb_settings_notifications_section_description"_tag, resvanaBodySmall(), resvanaGrayColor(), 0);
    // Kept in a member, as is the footer, because a message replaces the table's header and
    // showSettings() has to put this one back.
    header_ = tableMargin(description, {16, 16, 0, 16});
    const auto feedbackButton = std::make_shared<UIButton>();
    showTranslation(*feedbackButton, "ios_pb_settings_notifications_lightbox_header");
    feedbackButton->setTitleColor(resvanaBrightBlueColor());
    feedbackButton->titleLabel()->setFont(resvanaSubtitle());
    feedbackButton->onTap([this] { showFeedbackPressed(); });
    activate({feedbackButton->height() >= 44});
    footer_ = tableMargin(feedbackButton, {0, 16, 16, 16});

    UITableView &table = *tableView();
    table.setBackgroundColor(resvanaGrayColor05());
    table.registerClassForCellReuseIdentifier<RZNotificationSettingTableViewCell>(cellIdentifier);
    const auto refreshControl = std::make_shared<UIRefreshControl>();
    refreshControl->setTintColor(resvanaNavyBlueColor());
    refreshControl->on(ValueChanged, [this] { refresh(); });
    setRefreshControl(refreshControl);
    // When the session ends, the settings of that account must not stay on the screen.
    sessionEnd_ = AccountSession::onEnd([this](auto) { showNotLoggedIn(); });
    // Both clear the settings. A sheet in which the user signs in again may leave this screen visible.
    contextChanges_.on(UserProfileChangedNotification, [this](const Notification &notice) {
        // Other profile changes don't reload. After a sign-in the screen may not appear anew, so
        // viewWillAppear() can't be relied on to replace the message.
        if (UserProfileChange(notice.info).hasSignedIn())
            reloadInBackground();
    });
}

void RZNotificationSettingsTableViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    // There are three cases: signed out shows a message, expired settings are loaded behind a
    // loading indicator, and settings that are still current are shown without a request.
    if (!isSignedIn()) {
        showNotLoggedIn();
    } else if (manager().isExpired()) {
        loading_ = ApplicationServices::shared().showLoading(
            translatedStringForTag("ios_pb_settings_notification_settings_loading"), guarded(this, [this] {
                // The request is dropped before the message appears, so that a late answer doesn't
                // replace it.
                request_.cancel();
                showErrorLabel(translatedStringForTag("ios_pb_settings_notification_settings_no_results_error"));
            }));
        refresh();
    } else {
        showSettings();
    }
    // Sent on each appearance, whatever the table shows, so coming back to the screen counts
    // again.
    GoogleAnalyticsHelper::trackEvent("Notification Settings Viewed", category);
}

// Loading

void RZNotificationSettingsTableViewController::refresh()
{
    // Pulling the table also works while a message is shown, so the user may be signed out here.
    // showNotLoggedIn() then ends the refresh control.
    if (isSignedIn())
        request_ = manager().refresh([this](const Error &error) { received(error); });
    else
        showNotLoggedIn();
}

// Keeps what is shown if it fails.
void RZNotificationSettingsTableViewController::reloadInBackground()
{
    if (!isSignedIn())
        return showNotLoggedIn();
    request_ = manager().refresh([this](const Error &error) {
        // Success takes the usual path, and so does a failure with nothing on the screen, which
        // needs a message. Otherwise the rows stay and the failure isn't reported, as the user
        // didn't ask for this reload.
        if (!error || settings_.empty())
            return received(error);
        loading_.hide(); // of a refresh that this one has replaced
        refreshControl()->endRefreshing();
    });
}

void RZNotificationSettingsTableViewController::received(const Error &error)
{
    // Either indicator may have been started, by viewWillAppear() or by a pull, so both are ended
    // whatever the outcome.
    loading_.hide();
    refreshControl()->endRefreshing();
    // A failure shows an alert over existing rows, but takes the place of the table's content if
    // there are none.
    if (!error)
        showSettings();
    else if (!settings_.empty())
        showError(error);
    else if (error.is(ResvanaErrorDomain, 0)) // the response had no settings
        showErrorLabel(error.message());
    else
        showErrorLabel(translatedStringForTag("ios_pb_settings_notification_settings_no_results_error"));
}

void RZNotificationSettingsTableViewController::showSettings()
{
    // The manager's groups move into settings_ while the loop runs over the former ones. A setting
    // whose change is still being sent keeps the value on the screen: if the user has just turned
    // one on and the refreshed groups still say off, it stays on instead of jumping back.
    for (const auto &group : std::exchange(settings_, manager().settings())) {
        for (const NotificationSetting &former : group.notifications) {
            if (manager().isSendingChange(former.type))
                RZNotificationsSettingsManager::setEnabled(settings_, former.type, former.isEnabled);
        }
    }
    UITableView &table = *tableView();
    // An error message may have replaced both, so they are set again each time.
    table.setTableHeaderView(header_);
    table.setTableFooterView(footer_);
    table.reloadData();
    // This is the time of the manager's last refresh, not of this call, so it also holds for
    // settings shown without a request.
    const QString updated = inDisplayFormat(manager().lastRefresh(), DisplayFormat::EEEEjmm, dateStyleWeekdayTime);
    refreshControl()->setAttributedTitle(
        {translatedStringForTag("ios_pb_settings_notification_settings_updated_at", updated),
         {.color = resvanaGrayColor()}});
}

void RZNotificationSettingsTableViewController::showNotLoggedIn()
{
    // Cancelled first, so that an answer for the former user can't fill the table again. The
    // indicators are ended here, without waiting for received().
    request_.cancel();
    loading_.hide();
    refreshControl()->endRefreshing();
    showErrorLabel(translatedStringForTag("ios_pb_settings_notification_settings_not_logged_in_error"));
}

void RZNotificationSettingsTableViewController::showErrorLabel(const QString &text)
{
    // The rows are read from settings_, so clearing it and reloading leaves just the message. It
    // also makes the next failure show a message instead of an alert.
    settings_.clear();
    UITableView &table = *tableView();
    table.setTableHeaderView(tableMargin(centeredLabel(text, resvanaBodyBold(), resvanaGrayColor()), {32, 32, 16, 32}));
    // The feedback button stays below an error, but not for a user who is signed out.
    table.setTableFooterView(isSignedIn() ? footer_ : nullptr);
    table.reloadData();
}

// Rows

int RZNotificationSettingsTableViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // Sections and rows index settings_ directly, without a range check. That is why both methods
    // that replace or clear the groups reload the table.
    return int(settings_[size_t(section)].notifications.size());
}

std::shared_ptr<UITableViewCell>
RZNotificationSettingsTableViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZNotificationSettingTableViewCell>(cellIdentifier);
    cell->setSetting(settings_[size_t(path.section)].notifications[size_t(path.row)]);
    cell->setDelegate(this);
    return cell;
}

std::shared_ptr<UIView> RZNotificationSettingsTableViewController::tableViewViewForHeaderInSection(UITableView &,
                                                                                                   int section)
{
    return sectionText(settings_[size_t(section)].title, resvanaBody(), {12, 16, 6, 0});
}

std::shared_ptr<UIView> RZNotificationSettingsTableViewController::tableViewViewForFooterInSection(UITableView &,
                                                                                                   int section)
{
    return sectionText(settings_[size_t(section)].description, resvanaBodySmall(), {12, 16, 16, 16});
}

void RZNotificationSettingsTableViewController::notificationSettingCellEnabled(RZNotificationSettingTableViewCell &cell,
                                                                               bool isEnabled)
{
    // The cell knows only itself, so its current position leads to the setting. The type is
    // copied, because settings_ may have been replaced by the time the answer arrives, and the
    // position could then mean another setting.
    const IndexPath path = tableView()->indexPathForCell(cell);
    const QString type = settings_[size_t(path.section)].notifications[size_t(path.row)].type;
    // Changed before the server answers, so that a cell that is scrolled away and back shows the
    // user's choice.
    RZNotificationsSettingsManager::setEnabled(settings_, type, isEnabled);
    GoogleAnalyticsHelper::trackEvent("Notification Setting Changed", category, type, isEnabled);
    // The answer may come after the screen has closed, hence guarded().
    const auto sent = guarded(this, [=, this](const Error &error) {
        // On success, the switch and settings_ already have the new value.
        if (!error)
            return;
        // After a failure the manager's value counts. If it has none for this type, the value
        // before the flip is used: turning a setting on has isEnabled true, so it falls back to
        // false.
        const bool onServer = manager().isEnabled(type).value_or(!isEnabled);
        RZNotificationsSettingsManager::setEnabled(settings_, type, onServer);
        // The switch still shows the rejected value until its cell is filled again.
        tableView()->reloadData();
        showError(error);
    });
    manager().updateNotificationType(type, isEnabled, sent);
}

void RZNotificationSettingsTableViewController::showFeedbackPressed()
{
    // The form's title uses the same text as the button that opens it. All texts are set before
    // the form is presented.
    const auto form = std::make_shared<RZSendFeedbackViewController>("notification_settings");
    form->viewTitle = translatedStringForTag("ios_pb_settings_notifications_lightbox_header");
    form->viewSubtitle = translatedStringForTag("ios_pb_settings_notifications_lightbox_subheader");
    form->sendFeedbackButtonTitle = translatedStringForTag("ios_pb_settings_notifications_send_cta");
    form->dontSendFeedbackButtonTitle = translatedStringForTag("ios_pb_settings_notifications_no_cta");
    form->userInputPrompt = translatedStringForTag("ios_pb_settings_notifications_start_typing");
    presentSendFeedback(*this, form);
}

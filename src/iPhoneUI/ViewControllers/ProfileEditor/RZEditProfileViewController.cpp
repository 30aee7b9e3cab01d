/*
 * Shows the profile in a table, reloads it if no editor was supplied, and saves it with a bar
 * button. The editor is shared: the data source presents its fields, while this controller saves
 * it and asks whether it has unsaved changes. loading_ is set during both a reload and a save, and
 * saving is refused while it is set. On leaving, the outcome of the visit is tracked.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/RZEditProfileViewController.h"

#include "Core/Account/AccountError.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileDataSource.h"

RZEditProfileViewController::RZEditProfileViewController()
    : dataSource_(std::make_shared<RZUserProfileDataSource>(std::make_shared<RZUserProfilePalette>())),
      presenter_(std::make_shared<RZUserProfileViewControllerPresenter>(*this)),
      saveButtonItem_(std::make_shared<UIBarButtonItem>(QString(), UIBarButtonItemStyle::Done,
                                                        guarded(this, [this] { saveUserProfileData(); })))
{
    dataSource_->setViewControllerPresenter(presenter_);
    navigationItem(*this).setRightBarButtonItem(saveButtonItem_);
    showTranslation(*this, "pb_update_profile");
    showTranslation(*saveButtonItem_, "pb_profile_save");
}

void RZEditProfileViewController::setProfileDataProvider(const std::shared_ptr<RZUserProfileData> &editor)
{
    // Both references must name the same editor, or the save button would save something other
    // than what the table shows.
    editor_ = editor;
    dataSource_->setEditor(editor);
}

void RZEditProfileViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    profileTable_ = std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped);
    profileTable_->setSeparatorColor(Qt::transparent);
    profileTable_->setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
    addFillingSubview(*view(), profileTable_);
    // The data source is also the table's delegate, so it handles both the rows and their events.
    // dataSourceDelegate_ works in the other direction, from the data source to the table.
    profileTable_->setDataSource(dataSource_);
    profileTable_->setDelegate(dataSource_);
    dataSourceDelegate_ = std::make_shared<RZDefaultDataSourceDelegate>(*profileTable_);
    dataSource_->setDelegate(dataSourceDelegate_);
    keyboardInset_ = insetForKeyboard(*profileTable_);
    // Makes the preferred height follow the content, so it changes when rows come or go.
    contentSizeChanges_ = profileTable_->observe(
        "contentSize", [this] { setPreferredContentSize({415, profileTable_->contentSize().height()}); });
}

void RZEditProfileViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Edit Profile");
    // Coming back from a screen pushed on top finds the editor set, so the profile isn't reloaded.
    // If no editor could be had, the next appearance tries again.
    if (!editor_)
        downloadUserProfileData();
}

void RZEditProfileViewController::downloadUserProfileData()
{
    setProfileDataProvider(userProfileEditor());
    if (!editor_)
        return;
    const auto leave = guarded(this, [this] { presenter_->dismissViewControllerForDataSource(*this); });
    // Created at once though shown later, because its existence already blocks saving.
    loading_ = std::make_unique<RZLoadingSheet>(translatedStringForTag("pb_load_profile_progress"));
    loading_->setCancelCallback(leave);
    // A quick response needs no sheet.
    loadingDelay_ = DispatchQueue::main().after(0.1, [this] { loading_->show(); });
    // The reload starts after the delay is stored, so even an immediate response finds it there to
    // cancel.
    RZUserProfileService::instance().reloadUserProfile(guarded(this, [this, leave](const Error &error) {
        // The delayed block dereferences loading_, so it has to be dropped before the sheet is
        // destroyed.
        loadingDelay_ = {};
        loading_.reset();
        // A newer reload replaces this one, and the end of a session is explained elsewhere.
        if (!error || isLoginError(error, LoginError::Cancelled) || isRefusedToken(error))
            return;
        GoogleAnalyticsHelper::trackEvent("PB - Profile download failed", "Post Resvana Error", analyticsLabel(error));
        // Leaves the screen once the message is dismissed, since the profile couldn't be loaded.
        showMessage(translatedStringForTag("pb_load_profile_failed_msg"),
                    translatedStringForTag("pb_load_profile_failed_title"), translatedStringForTag("OK"), {},
                    [leave](int) { leave(); });
    }));
}

void RZEditProfileViewController::saveUserProfileData()
{
    // Ends editing first, so that a field still being typed in can hand its text to the editor
    // before the save.
    view()->endEditing(true);
    if (!editor_ || loading_)
        return;
    // Saving needs a session, so this tap only opens the sign-in screen; the changes stay in the
    // editor.
    if (editor_->isSignedOut()) {
        open(*this, SignInRoute{});
        return;
    }
    loading_ = std::make_unique<RZLoadingSheet>(translatedStringForTag("pb_profile_saving_progress"));
    loading_->show();
    GoogleAnalyticsHelper::trackEvent("Save Click", "Edit Profile");
    // Records the attempt before its result is known. viewWillDisappear combines it with isDirty()
    // to name the outcome.
    wasSaved_ = true;
    editor_->saveChanges(guarded(this, [this](const Error &error) {
        loading_.reset();
        if (!error)
            return announceToAccessibility(translatedStringForTag("pb_profile_changes_saved"));
        GoogleAnalyticsHelper::trackEvent("PB - Profile save failed", "Post Resvana Error", analyticsLabel(error));
        showMessage(translatedStringForTag("pb_save_profile_failed_msg"),
                    translatedStringForTag("pb_save_profile_failed_title"));
    }));
}

bool RZEditProfileViewController::isLeaving() const
{
    // A screen pushed on top makes this one disappear but leaves it in the navigation stack. Only
    // a controller that is no longer in the stack, or has none, counts as leaving.
    const UINavigationController *navigation = navigationController(*this);
    return !navigation
        || !std::ranges::count(navigation->viewControllers(), this, &std::shared_ptr<UIViewController>::get);
}

void RZEditProfileViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    if (!isLeaving() || !editor_)
        return;
    // Saving and then editing again gives "Saved few changes", because the editor is dirty
    // although a save was made. Edits without a save give "Had unsaved changes".
    const QString outcome = editor_->isDirty() ? (wasSaved_ ? "Saved few changes" : "Had unsaved changes")
                                               : (wasSaved_ ? "Saved all changes" : "No Changes");
    GoogleAnalyticsHelper::trackEvent("Exit", "Edit Profile", outcome);
}

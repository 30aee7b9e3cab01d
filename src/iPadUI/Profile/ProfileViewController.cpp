/*
 * Shows the signed-in user's details in a grouped table, under a header and above a log-out
 * button. updateDetailsFromProfile() is the centre: it rebuilds sectionsInfo_ from the profile and
 * reloads the table, whose callbacks only read that list. It runs on first load, on each
 * appearance, and on a change of language, profile or Facebook user. Signing out, Facebook linking
 * and the introduction are left to actions_.
 */
#include "iPadUI/Profile/ProfileViewController.h"

#include "Core/Account/RKCAuthenticationManager.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"
#include "UI/Loyalty/Banners/RZLumaroProfileDescriptionView.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/SocialSignIn/FBConnectController.h"
#include "iPadUI/Profile/RZUserProfileHeaderView.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/ProfileCell_FacebookConnected.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/ProfileView_FacebookConnect.h"

static constexpr double plainRowHeight = 44;

static UIFont rowFont()
{
    return UIFont::boldSystemFont(14);
}

// One or two lines fit the plain row.
static double addressRowHeight(const QString &address)
{
    const auto heightOf = [](const QString &text) {
        return sizeConstrainedToSize({text, {.font = rowFont()}}, {280, 100}).height();
    };
    // These two letters reach above and below the baseline, so they measure a full line.
    const double line = heightOf("Ap");
    const int lines = int(heightOf(address) / line);
    // Each line after the first adds one line height. If a line is 17 high, three lines measure
    // 51, which gives 17 * 2 + 44 = 78.
    return lines < 2 ? plainRowHeight : line * (lines - 1) + plainRowHeight;
}

static bool showsFacebookOptions(const RZUserProfile &profile)
{
    // A linked account always shows the section, so that it can be disconnected. Otherwise it is
    // left out only if mainland China is detected, the language is simplified Chinese and nothing
    // on the device opens Facebook's own links.
    return !profile.facebookUserId.isEmpty() || !RKCAuthenticationManager::isMainlandChinaDetected()
        || !ResvanaI18N::currentLanguageCode().isSimplifiedChinese()
        || UIApplication::shared().canOpenURL(QUrl("fb://"));
}

ProfileViewController::ProfileViewController(const Weak<RZUserProfileSignoutDelegate> &delegate)
    : actions_(*this, delegate), delegate_(delegate)
{
    showTranslation(*this, "my_account_ios");
    // This width also serves to measure the table's header and the Facebook cells.
    setPreferredContentSize({415, 600});
}

void ProfileViewController::viewDidLoad()
{
    // One action for two views: a tap on the header or on the description opens the same
    // introduction.
    const auto showIntroduction = guarded(this, [this] { actions_.showLumaroInformation(); });
    userProfileHeader_ = std::make_shared<RZUserProfileHeaderView>();
    userProfileHeader_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(showIntroduction));
    lumaroDescription_ = std::make_shared<RZLumaroProfileDescriptionView>();
    lumaroDescription_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(showIntroduction));
    tableView_ = std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped);
    tableView_->setBackgroundColor(resvanaGrayColor05());
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    logoutButton_ = std::make_shared<RUIButton>();
    logoutButton_->setTintColor(resvanaBrightBlueColor());
    showTranslation(*logoutButton_, "logout");
    logoutButton_->onTap([this] { actions_.signOut(); });

    view()->setBackgroundColor(resvanaGrayColor05());
    const auto column = columnOf({userProfileHeader_, tableView_});
    addConstrainedSubviews(*view(), {column, logoutButton_});
    // The constraints form a chain from the top guide through the column and the button to the
    // bottom guide, so the column takes the height that the button and its margins leave.
    activate({
        column->top() == topLayoutGuide()->bottom(),
        column->leading() == view()->leading(),
        column->trailing() == view()->trailing(),
        logoutButton_->top() == column->bottom() + 12,
        logoutButton_->leading() == view()->leading() + 16,
        logoutButton_->trailing() == view()->trailing() - 16,
        logoutButton_->bottom() == bottomLayoutGuide()->top() - 12,
    });
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const auto &) { updateDetailsFromProfile(); });
    facebookUserChanges_ =
        FBConnectController::sharedInstance()->observe("fbUser", [this] { updateDetailsFromProfile(); });
    // Only an expired token is passed on here; other ends of the session are ignored by this
    // observer.
    sessionEnd_ = AccountSession::onEnd([this](AccountSession::End reason) {
        if (reason == AccountSession::End::TokenExpired && delegate_)
            delegate_->profileControllerDidSignOut();
    });
    // Also does the first fill of labels and rows, so it must come after all the views exist.
    languageDidChange();
}

void ProfileViewController::languageDidChange()
{
    lumaroDescription_->refreshLabels();
    updateDetailsFromProfile();
}

void ProfileViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Profile View");
    updateDetailsFromProfile();
}

void ProfileViewController::updateDetailsFromProfile()
{
    const RZUserProfile &profile = signedInProfile();
    userProfileHeader_->setUserName(profile.fullNameOrEmail());
    userProfileHeader_->setLumaroDescription(translatedStringForTag("dashboard_lumaro_02"));
    userProfileHeader_->setLumaro(profile.isLumaro);
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    // The picture is fetched without either badge; the header is told about the membership
    // separately, through setLumaro().
    avatar_.style.facebookAvatar = avatar_.style.lumaro = false;
    avatar_.fetchUserIcon([this](const UIImage &image) { userProfileHeader_->setProfileImage(image); });
    updateTableHeader(profile.isLumaro);

    // Empty while signed out: the session may end while the screen is open.
    sectionsInfo_.clear();
    const bool isSignedIn = RZUserProfileService::instance().isAuthenticated();
    // An empty profile has no Facebook id and could still pass showsFacebookOptions(), so the
    // session is tested too.
    if (isSignedIn && showsFacebookOptions(profile))
        sectionsInfo_.push_back(facebookSection(profile));
    if (!profile.email().isEmpty())
        sectionsInfo_.push_back({translatedStringForTag("email_address"), profile.email(), plainRowHeight});
    // An address of nothing but spaces gets no section. Only the test trims; the row shows the
    // text as it is.
    if (const QString address = profile.fullAddress(); !address.trimmed().isEmpty())
        sectionsInfo_.push_back({translatedStringForTag("street"), address, addressRowHeight(address)});
    if (!profile.phone.trimmed().isEmpty())
        sectionsInfo_.push_back({translatedStringForTag("telephone"), profile.phone, plainRowHeight});
    // The table's callbacks index sectionsInfo_ by section, so every change to the list needs a
    // reload before the table asks again.
    tableView_->reloadData();
    logoutButton_->setHidden(!isSignedIn);
    showEditProfileOptionIfAvailable();
}

void ProfileViewController::showEditProfileOptionIfAvailable()
{
    std::shared_ptr<UIBarButtonItem> edit;
    if (RZUserProfileService::instance().isAuthenticated())
        edit = barButton("pb_edit_profile", guarded(this, [this] { showEditProfileViewController(); }));
    // While signed out, the item is null, which takes away a button left from the session.
    navigationItem(*this).setRightBarButtonItem(edit);
}

void ProfileViewController::showEditProfileViewController()
{
    RZCrashlyticsWrapper::setSelector("showEditProfileViewController", *this);
    GoogleAnalyticsHelper::trackEvent("Tap on edit profile", "User profile");
    open(*this, EditProfileRoute{});
}

void ProfileViewController::updateTableHeader(bool isLumaro)
{
    // A null header removes one set earlier, for instance when the profile has changed while the
    // screen is open.
    if (!isLumaro || RZLumaroBrandingProvider::easyLumaroProductAccessOnIpad())
        return tableView_->setTableHeaderView(nullptr);
    const double width = preferredContentSize().width();
    // The width is fixed at 415 and the height follows from the text, so it is measured again on
    // every update, including after a change of language.
    const double height = lumaroDescription_->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height();
    lumaroDescription_->setFrame({0, 0, width, height});
    tableView_->setTableHeaderView(lumaroDescription_);
}

ProfileViewController::SectionInfo ProfileViewController::facebookSection(const RZUserProfile &profile)
{
    const double width = preferredContentSize().width();
    if (!profile.facebookUserId.isEmpty()) {
        const auto cell = std::make_shared<ProfileCell_FacebookConnected>();
        // The profile can hold a Facebook id while no Facebook user is loaded; the name is then
        // empty. The observer of "fbUser" rebuilds the section once that changes.
        const auto &user = FBConnectController::sharedInstance()->fbUser();
        cell->showFBUserId(profile.facebookUserId, user ? user->name : QString());
        cell->setCommandDisconnect(guarded(this, [this] { actions_.disconnectFacebook(); }));
        // The cell comes ready-made, so the text stays empty and the cell states its own height.
        return {translatedStringForTag("fb_connect_facebook"), {}, cell->heightForTableWidth(width), cell};
    }
    const auto connect = std::make_shared<ProfileView_FacebookConnect>();
    connect->setCommandConnect(guarded(this, [this] { actions_.connectFacebook(); }));
    // The connect view isn't a cell, so a plain one carries it. It shows no selection and isn't an
    // accessibility element itself, which leaves the controls inside reachable.
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setIsAccessibilityElement(false);
    addFillingSubview(*cell->contentView(), connect);
    return {{}, {}, ProfileView_FacebookConnect::heightForTableWidth(width), cell};
}

// The table

QString ProfileViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    // Each section stands for one entry of the list, in the same order, and the row in it uses
    // that same entry.
    return sectionsInfo_[size_t(section)].title;
}

double ProfileViewController::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return sectionsInfo_[size_t(path.section)].rowHeight;
}

std::shared_ptr<UITableViewCell> ProfileViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                       const IndexPath &path)
{
    const SectionInfo &section = sectionsInfo_[size_t(path.section)];
    // Facebook cells carry their own commands and bypass the reuse queue.
    if (section.cell)
        return section.cell;
    auto cell = table.dequeueReusableCellWithIdentifier("ProfileViewTableCell");
    if (!cell)
        cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "ProfileViewTableCell");
    // A reused cell may come from another section, so everything that this screen sets is set
    // again.
    cell->setBackgroundColor(Qt::white);
    cell->textLabel()->setFont(rowFont());
    cell->textLabel()->setTextColor(resvanaBrightBlueColor());
    cell->textLabel()->setNumberOfLines(3);
    cell->textLabel()->setText(section.text);
    return cell;
}

void ProfileViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The rows lead nowhere, so a tap leaves no selection behind.
    table.deselectRowAtIndexPath(path, false);
}

/*
 * Supplies two table rows: the email address and, below it, either the linked Facebook user or the
 * offer to link one. Which of the two appears is read from signedInProfile() whenever a cell or
 * height is requested, and cells are built afresh, so none has to be updated in place. Changes to
 * the profile, the language or the Facebook user lead to reload, which announces that the section
 * needs refreshing. Taps are passed on to the two commands.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFacebookDetailsDataSource.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/SocialSignIn/FBConnectController.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/ProfileView_FacebookConnect.h"

namespace {

std::shared_ptr<UITableViewCell> makePlainCell(const std::shared_ptr<UIView> &content, const UIEdgeInsets &margins)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    // If the cell were one accessibility element, a screen reader couldn't reach the button inside
    // it.
    cell->setIsAccessibilityElement(false);
    addFillingSubview(*cell->contentView(), content, margins);
    return cell;
}

std::shared_ptr<UILabel> makeIcon(QChar icon, const QColor &color)
{
    const auto label = styledLabel(icon, resvanaFontWithSize(15), color);
    // The icon is a character of an icon font, which would make no sense when read aloud.
    label->setIsAccessibilityElement(false);
    // Keeps the icon at its natural width, so that the text beside it takes up the spare room.
    label->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    return label;
}

} // namespace

RZFacebookDetailsDataSource::RZFacebookDetailsDataSource()
{
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { reload(); });
    languageChanges_ = NotificationCenter::observe(RZLanguageChange, [this](const auto &) { reload(); });
    // The name comes from the Facebook session and may arrive after the profile's ID, so the row
    // has to be rebuilt then too.
    facebookUserChanges_ = FBConnectController::sharedInstance()->observe("fbUser", [this] { reload(); });
}

QString RZFacebookDetailsDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("fb_connected").toUpper();
}

std::shared_ptr<UITableViewCell> RZFacebookDetailsDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                             const IndexPath &path)
{
    if (path.row == 0)
        return makeEmailCell();
    // The height method makes the same distinction. Change both together, or a cell gets the
    // height of the other kind.
    return signedInProfile().facebookUserId.isEmpty() ? makeConnectCell() : makeConnectedCell();
}

double RZFacebookDetailsDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    constexpr double plainHeight = 58;
    // The offer's text wraps, so its height depends on the table's width; the other rows are 58
    // high. In a table 320 wide, row 1 of an unlinked account gets heightForTableWidth(320).
    return path.row == 0 || !signedInProfile().facebookUserId.isEmpty()
        ? plainHeight
        : ProfileView_FacebookConnect::heightForTableWidth(table.bounds().width());
}

void RZFacebookDetailsDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, false);
}

std::shared_ptr<UITableViewCell> RZFacebookDetailsDataSource::makeEmailCell() const
{
    const auto email = styledLabel(signedInProfile().email(), resvanaSubtitle(), colorWithHexColor(0x819bbf));
    return makePlainCell(
        rowOf({makeIcon(IconGlyph::email, colorWithHexColor(0x819bbf)), email}, 8, UIStackViewAlignment::Center),
        {0, 16, 0, 16});
}

std::shared_ptr<UITableViewCell> RZFacebookDetailsDataSource::makeConnectedCell()
{
    // The profile can name a linked user while there is no Facebook session, so the user may be
    // null, or may not have a name yet. The row then shows "Facebook".
    const auto &user = FBConnectController::sharedInstance()->fbUser();
    const auto name = styledLabel(user && !user->name.isEmpty() ? user->name : QString("Facebook"), resvanaSubtitle(),
                                  resvanaNavyBlueColor01(), 2);
    const auto disconnect = std::make_shared<RUIButton>(RUIButtonStyleSmallOutlined);
    disconnect->setTintColor(resvanaBrightBlueColor());
    disconnect->setTitle(translatedStringForTag("fb_disconnect"));
    // The command is looked up at the time of the tap, so it can be set or replaced after the cell
    // was made. Without one, the tap does nothing.
    disconnect->onTap(guarded(this, [this] {
        if (disconnectCommand_)
            disconnectCommand_();
    }));
    activate({disconnect->width() == 106});
    return makePlainCell(
        rowOf({makeIcon(IconGlyph::facebook, facebookLogoColor()), name, disconnect}, 8, UIStackViewAlignment::Center),
        {0, 16, 0, 16});
}

std::shared_ptr<UITableViewCell> RZFacebookDetailsDataSource::makeConnectCell()
{
    const auto connect = std::make_shared<ProfileView_FacebookConnect>();
    connect->setTextAlignment(TextAlignment::Center);
    connect->setCommandConnect(guarded(this, [this] {
        if (connectCommand_)
            connectCommand_();
    }));
    // The view brings its own margins, already counted in heightForTableWidth; more of them here
    // would leave it too little room.
    return makePlainCell(connect, {});
}

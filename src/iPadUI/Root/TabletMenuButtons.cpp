/*
 * Builds the buttons at the end of the navigation bar and keeps them in step with the account and
 * TabletMenuState. The constructor wires the taps, subscribes to the changes and then calls
 * update(), which refreshes avatar, badges and row. Later changes take shorter paths: a new count
 * refreshes the badges, the messaging switch rebuilds the row, and a profile change runs the whole
 * of update(). Apart from sharing, a tap opens a route that carries the view its popover belongs
 * to.
 */
#include "iPadUI/Root/TabletMenuButtons.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/Badges/MessagesBarButtonItem.h"
#include "UI/DesignSystem/Badges/RedShiningBadgeIndicator.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "iPadUI/Root/TabletMenuState.h"

namespace {

// The width also serves to mirror the badges and to size the row, so the three stay consistent.
constexpr QSizeF buttonSize(40, 44);
constexpr QPointF badgeCenter(29, 11);
// Clear of the loyalty mark on a member's avatar.
constexpr QPointF memberBadgeCenter(6, 11);

UIImage menuIcon(const QString &glyph)
{
    return iconImage(glyph, 22, Qt::white);
}

std::shared_ptr<UIButton> menuButton(const QString &glyph, TranslationTag name)
{
    const auto button = std::make_shared<UIButton>();
    button->setImage(menuIcon(glyph));
    setAccessibilityText(*button, name);
    return button;
}

void showBadge(NumericBadgeIndicator &badge, int count, UIView &button, const QPointF &center)
{
    badge.setBadgeValue(count);
    // Detach first, so that a badge whose centre has changed is placed anew and a count of zero
    // leaves none behind.
    badge.detachBadge();
    // Centres are given for left-to-right and mirrored within the button otherwise: x = 29 becomes
    // 40 - 29 = 11.
    if (count != 0)
        badge.attachBadgeToView(button,
                                {button.isRightToLeft() ? buttonSize.width() - center.x() : center.x(), center.y()});
    button.setAccessibilityValue(count != 0 ? QString::number(count) : QString());
}

} // namespace

template <class Route>
void TabletMenuButtons::openOnTap(const std::shared_ptr<UIButton> &button)
{
    // The button keeps this handler, so a strong reference to the button in it would be a cycle
    // that keeps both alive.
    button->onTap(guarded(&screen_, [this, source = Weak<UIView>(button)] { open(screen_, Route{source.lock()}); }));
}

TabletMenuButtons::TabletMenuButtons(UIViewController &screen)
    : screen_(screen), btnNotification_(menuButton("ricon-bell", "tablet_menu_notifications"_tag)),
      btnMyResvana_(menuButton("ricon-avatar", "tablet_menu_account"_tag)),
      btnShare_(menuButton("ricon-share", "share"_tag)),
      btnSettings_(menuButton("ricon-settings", "tablet_menu_settings"_tag)),
      btnAbout_(menuButton("ricon-info", "tablet_menu_about"_tag)),
      barButtonItemMessages_(std::make_shared<MessagesBarButtonItem>()),
      myResvanaBadgeIndicator_(std::make_shared<RedShiningBadgeIndicator>()),
      notificationBadgeIndicator_(std::make_shared<RedShiningBadgeIndicator>())
{
    openOnTap<TabletNotificationsRoute>(btnNotification_);
    openOnTap<TabletAccountMenuRoute>(btnMyResvana_);
    openOnTap<TabletSettingsRoute>(btnSettings_);
    openOnTap<TabletAboutRoute>(btnAbout_);
    btnShare_->onTap(guarded(&screen_, [this] {
        RZShareMessagePresenter(shareMessageForApplication(), screen_).showShareMessageFromView(btnShare_.get());
    }));
    barButtonItemMessages_->setTapHandler(guarded(
        &screen_, [this] { open(screen_, TabletMessagesRoute{barButtonItemMessages_->popoverPresentationView()}); }));

    TabletMenuState &state = TabletMenuState::shared();
    // These names must match the observable ones in TabletMenuState::fields().
    for (const char *count : {"notViewedResvanas", "unviewedNotifications", "unreadThreads"})
        changes_ += state.observe(count, [this] { updateBadges(); });
    changes_ += state.observe("messagingEnabled", [this] { positionButtons(); });
    // Signing in or out changes the avatar, the badge position and whether the notification button
    // is there, hence the full update.
    changes_.on(UserProfileChangedNotification, [this] { update(); });
    update();
    // Comes last, when the bar is filled and the observers are in place, so that counts set in
    // response reach the badges.
    NotificationCenter::post(TabletMenuButtonsShownNotification);
}

void TabletMenuButtons::update()
{
    updateUserProfileIcon();
    updateBadges();
    positionButtons();
}

// Builds a new row each time and moves the existing buttons into it, so their tap handlers and
// badges survive. Signed in, five buttons make a view 5 * 40 = 200 wide; signed out, the
// notification button is missing and it is 160.
void TabletMenuButtons::positionButtons()
{
    std::vector<std::shared_ptr<UIView>> buttons;
    if (RZUserProfileService::instance().isAuthenticated())
        buttons.push_back(btnNotification_);
    buttons.insert(buttons.end(), {btnMyResvana_, btnShare_, btnSettings_, btnAbout_});

    const auto row = rowOf(buttons);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    const auto buttonView =
        std::make_shared<UIView>(QRectF(0, 0, buttonSize.width() * double(buttons.size()), buttonSize.height()));
    addFillingSubview(*buttonView, row);
    UINavigationItem::Items items{std::make_shared<UIBarButtonItem>(buttonView)};
    if (TabletMenuState::shared().isMessagingEnabled())
        items.push_back(barButtonItemMessages_);
    navigationItem(screen_).setRightBarButtonItems(items);
}

void TabletMenuButtons::updateBadges()
{
    const TabletMenuState &state = TabletMenuState::shared();
    // The centre depends on the profile as well as the count, so this must run again after a
    // profile change.
    showBadge(*myResvanaBadgeIndicator_, state.notViewedResvanas(), *btnMyResvana_,
              RZUserProfileService::instance().isLumaro() ? memberBadgeCenter : badgeCenter);
    showBadge(*notificationBadgeIndicator_, state.unviewedNotifications(), *btnNotification_, badgeCenter);
    barButtonItemMessages_->setUnreadThreads(state.unreadThreads());
}

void TabletMenuButtons::updateUserProfileIcon()
{
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    // Replaces the default picture with the white glyph that the button starts with. The style has
    // to be complete before the fetch begins.
    avatar_.style.defaultAvatarImage = menuIcon("ricon-avatar");
    avatar_.fetchUserIcon([this](const UIImage &image) { btnMyResvana_->setImage(image); });
}

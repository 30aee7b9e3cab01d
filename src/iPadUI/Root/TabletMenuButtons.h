#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Subscriptions.h"
#include "UI/Avatars/RZUserProfileAvatar.h"

class NumericBadgeIndicator;
class MessagesBarButtonItem;
class UIViewController;

// The buttons at the trailing end of a tablet screen's navigation bar. They follow the account and TabletMenuState.
class TabletMenuButtons
{
public:
    // The screen owns this object.
    explicit TabletMenuButtons(UIViewController &screen);

    const std::shared_ptr<UIButton> &accountButton() const { return btnMyResvana_; }
    void update();

private:
    template <class Route>
    void openOnTap(const std::shared_ptr<UIButton> &button);
    void positionButtons();
    void updateBadges();
    void updateUserProfileIcon();

    UIViewController &screen_;
    const std::shared_ptr<UIButton> btnNotification_, btnMyResvana_, btnShare_, btnSettings_, btnAbout_;
    const std::shared_ptr<MessagesBarButtonItem> barButtonItemMessages_;
    const std::shared_ptr<NumericBadgeIndicator> myResvanaBadgeIndicator_, notificationBadgeIndicator_;
    RZUserProfileAvatar avatar_;
    Subscriptions changes_;
};

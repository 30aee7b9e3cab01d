#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class RUIButton;
class RZAvatarView;
class UILabel;

// The header of the user's details: a greeting, the Facebook link and the button to sign out.
class RZProfileAvatarView : public SSVContainerView, public RZUserUpdater
{
public:
    // What the buttons do.
    struct Actions
    {
        std::function<void()> learnMoreAboutLumaro, logout, connect, disconnect;
    };

    explicit RZProfileAvatarView(Actions actions);
    const Fields &fields() const override;

private:
    using ViewSets = std::vector<std::vector<std::shared_ptr<UIView>>>;

    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void userChanged() override;

    const Actions actionsOfButtons_;
    std::shared_ptr<RZAvatarView> avatarView_; // of the shipped layout
    std::shared_ptr<UILabel> titleLabel_, descriptionLabel_;
    std::shared_ptr<RUIButton> learnMoreButton_, signOutButton_, connectButton_, disconnectButton_;
    // Of a downloaded layout, which shows one set of each.
    ViewSets facebookSets_, lumaroSets_;
    std::shared_ptr<NSLayoutConstraint> separatorHeight_;
};

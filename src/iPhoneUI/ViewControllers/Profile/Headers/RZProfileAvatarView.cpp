/*
 * Greets the user and offers buttons to learn more, to connect or disconnect Facebook and to sign
 * out. The caller's actions serve two kinds of layout: they are registered by name and also
 * attached directly to the buttons of the shipped one. Once the layout is loaded, userChanged()
 * derives texts and visibility from the profile. It hides single buttons and also switches sets of
 * views, which matter to a downloaded layout.
 */
#include "iPhoneUI/ViewControllers/Profile/Headers/RZProfileAvatarView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/UIScreen.h"
#include "ServerDrivenViews/Layouts/SSVUnusedOutlet.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/HeaderLayout.h"

const SSVShippedLayout RZProfileAvatarView::shippedLayout("RZProfileAvatarView", &RZProfileAvatarView::makeLayout);

RZProfileAvatarView::RZProfileAvatarView(Actions actions)
    : SSVContainerView("RZProfileAvatarView"), actionsOfButtons_(std::move(actions))
{
    // actionsOfButtons_ is initialised before this body, so both these registrations and
    // makeLayout() find the actions in place.
    addAction("learnMoreAboutLumaro", actionsOfButtons_.learnMoreAboutLumaro);
    addAction("logout", actionsOfButtons_.logout);
    addAction("connect", actionsOfButtons_.connect);
    addAction("disconnect", actionsOfButtons_.disconnect);
    loadServerSideView();
    // Replaces the bright blue that makeLayout() gives these two buttons, and colours those of a
    // downloaded layout as well.
    for (const auto &button : {connectButton_, disconnectButton_}) {
        if (button)
            button->setTintColor(facebookLogoColor());
    }
    // One physical pixel: at a scale of 3 the line is a third of a point high. The shipped layout
    // sets its own separator and leaves this constraint null.
    if (separatorHeight_)
        separatorHeight_->setConstant(1 / UIScreen::main().scale());
    userChanged();
}

const Fields &RZProfileAvatarView::fields() const
{
    using Self = RZProfileAvatarView;
    // The required outlets are those userChanged() uses without a check, plus the sign-out button.
    // The switchers and the separator may be absent, as empty sets and a null constraint are
    // handled.
    static const Fields table = SSVContainerView::fields().with({
        field("titleLabel", &Self::titleLabel_).required(),
        field("descriptionLabel", &Self::descriptionLabel_).required(),
        field("signOutButton", &Self::signOutButton_).required(),
        field("connectButton", &Self::connectButton_).required(),
        field("disconnectButton", &Self::disconnectButton_).required(),
        field("fbStatusSwitcher", &Self::facebookSets_),
        field("lumaroSwitcher", &Self::lumaroSets_),
        field("separatorHeight", &Self::separatorHeight_),
        unusedOutlet("changeSink"),
    });
    return table;
}

std::shared_ptr<UIView> RZProfileAvatarView::makeLayout()
{
    // Every button starts bright blue; the constructor recolours the two for Facebook afterwards.
    const auto makeButton = [](RUIButtonStyle style, const char *title, const std::function<void()> &action) {
        const auto button = std::make_shared<RUIButton>(style);
        button->setTitle(title);
        button->setTintColor(resvanaBrightBlueColor());
        button->onTap(action);
        return button;
    };
    learnMoreButton_ = makeButton(RUIButtonStyleTertiaryRegular, "learn_more", actionsOfButtons_.learnMoreAboutLumaro);
    connectButton_ = makeButton(RUIButtonStylePrimaryOutlined, "fb_connect_with_facebook", actionsOfButtons_.connect);
    disconnectButton_ =
        makeButton(RUIButtonStylePrimaryOutlined, "fb_disconnect_facebook", actionsOfButtons_.disconnect);
    signOutButton_ = makeButton(RUIButtonStyleTertiaryRegular, "logout", actionsOfButtons_.logout);
    // A single word isn't recognised as a tag.
    showTranslation(*signOutButton_, "logout");

    // The buttons appear below the texts in this order. Both Facebook buttons are in the column,
    // and userChanged() shows one of them at most.
    const HeaderLayout header = makeHeaderLayout({learnMoreButton_, connectButton_, disconnectButton_, signOutButton_});
    avatarView_ = header.avatar;
    titleLabel_ = header.title;
    descriptionLabel_ = header.subtitle;

    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor03());
    // Added to the root and not to the column, so the line spans the full width without the
    // column's side margins.
    addConstrainedSubviews(*header.root, {separator});
    activate({
        separator->height() == 1 / UIScreen::main().scale(),
        separator->leading() == header.root->leading(),
        separator->trailing() == header.root->trailing(),
        separator->bottom() == header.root->bottom(),
    });
    return header.root;
}

// A view may belong to several sets.
static void showSet(size_t shown, const std::vector<std::vector<std::shared_ptr<UIView>>> &sets)
{
    // Hides everything before showing anything. If each set were handled in one go, a view shared
    // by sets 0 and 1 would be shown for set 0 and hidden again by set 1.
    for (const auto &set : sets) {
        for (const auto &view : set)
            view->setHidden(true);
    }
    // An index past the end leaves all views hidden, which also covers a layout without sets.
    if (shown < sets.size()) {
        for (const auto &view : sets[shown])
            view->setHidden(false);
    }
}

// Must run after the layout is loaded, as it writes to the labels and Facebook buttons without a
// check.
void RZProfileAvatarView::userChanged()
{
    const RZUserProfile &user = profile();
    // The greeting uses the stored profile, so it doesn't change with each letter typed. The
    // avatar and the binding below use the edited one.
    const QString name = this->user() ? this->user()->profile()->friendlyName() : QString(); // not while it is edited
    titleLabel_->setText(name.isEmpty() ? translatedStringForTag("ios_profile_profile_header_title_generic")
                                        : translatedStringForTag("ios_profile_profile_header_title_named", name));
    descriptionLabel_->setText(user.isLumaro ? translatedStringForTag("ios_profile_profile_header_description_lumaro")
                                             : translatedStringForTag("ios_profile_profile_header_description"));
    // A link exists when the profile has a Facebook ID. When the options are hidden, that
    // outweighs the link and both buttons disappear.
    const bool hidesFacebook = user.shouldHideFacebookOptions(), isConnected = !user.facebookUserId.isEmpty();
    connectButton_->setHidden(hidesFacebook || isConnected);
    disconnectButton_->setHidden(hidesFacebook || !isConnected);
    // Set 0 is for no link, 1 for a link and 2 for hidden options. A layout with just two sets
    // therefore shows neither of them in the last case.
    showSet(hidesFacebook ? 2 : isConnected ? 1 : 0, facebookSets_);
    showSet(user.isLumaro ? 1 : 0, lumaroSets_);
    // makeLayout() sets the avatar view and the "learn more" button together, so this one check
    // covers both pointers.
    if (avatarView_) {
        learnMoreButton_->setHidden(!user.isLumaro);
        avatarView_->setUser(this->user() ? this->user()->edited() : nullptr);
    }
    boundObjects()->set("user", this->user() ? this->user()->edited() : nullptr);
    rebindProperties();
}

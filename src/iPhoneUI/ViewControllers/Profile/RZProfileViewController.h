#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Profile/ProfileActions.h"

class RKCAmenitiesView;
class RKCPriceRangeView;
class RKCStarRatingView;
class RZAccountFacilitiesView;
class RZAccountStarRatingView;
class RZEnhancedAvatarView;
class RZMyDetailsViewController;
class RZProfileAvatarView;
class RZUserUpdater;
class UISegmentedControl;

// The phone's profile: a tab with the travel preferences, and one with the personal details. All views edit the same
// copy of the profile, which is saved with a button or, with the improved preferences, whenever the user moves on.
class RZProfileViewController : public UIViewController, public UIScrollViewDelegate
{
public:
    explicit RZProfileViewController(const Weak<RZUserProfileSignoutDelegate> &signOutDelegate);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    bool shouldAutorotate() const override { return false; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    void scrollViewDidScroll(UIScrollView &scroll) override;

private:
    enum class Tab { Preferences, Details };
    struct Part
    {
        std::shared_ptr<UIView> view;
        double spaceAbove = 0;
    };
    struct Page
    {
        std::vector<Part> parts;
        double bottomMargin = 0;
    };

    Tab currentTab() const;
    Page preferencesPage();
    Page detailsPage();
    void updateViews();
    void updateNavigationItem();
    void setUserProfileData(const std::shared_ptr<RZUserProfileData> &editor);
    void segmentedControlChanged();
    // Loads the profile if an address in it may have been confirmed meanwhile.
    void reloadUnconfirmedAddresses();

    void saveUserUpdate();
    void cancelUserUpdate();

    template <class View>
    const std::shared_ptr<View> &made(std::shared_ptr<View> &view);

    ProfileActions actions_;
    std::shared_ptr<RZUserProfileData> userProfileData_;
    std::shared_ptr<UISegmentedControl> segmentedControl_;
    std::shared_ptr<UIScrollView> scrollView_;
    std::shared_ptr<UIView> topBgView_, bottomBgView_;
    std::shared_ptr<UIBarButtonItem> menuButton_, saveButton_, cancelButton_;

    // Created when first shown.
    std::shared_ptr<RZEnhancedAvatarView> enhancedAvatarView_;
    std::shared_ptr<RZProfileAvatarView> profileAvatarView_;
    std::shared_ptr<RKCPriceRangeView> improvedPriceRangeView_;
    std::shared_ptr<RKCStarRatingView> minimumStarsView_;
    std::shared_ptr<RKCAmenitiesView> amenitiesView_;
    std::shared_ptr<RZAccountFacilitiesView> facilitiesView_;
    std::shared_ptr<RZAccountStarRatingView> starRatingView_;
    std::vector<RZUserUpdater *> updaters_; // those among them that exist
    std::shared_ptr<RZMyDetailsViewController> basicDetailsViewController_;

    // Since the last reload. True once for each return to the application, because a reload makes the table anew.
    bool mayBeConfirmed_ = true;
    Subscription dirtyChanges_, profileChanges_, resignation_, activation_, laterReload_, keyboardInset_;
};

/*
 * Shows the profile in two tabs, preferences and personal details, which share one editor object.
 * The parts of a page are created when first needed, kept in members and stacked anew in the
 * scroll view by updateViews(). setUserProfileData() hands a new editor to the existing parts, and
 * the editor's "isDirty" drives the navigation bar. With the improved preferences experiment,
 * changes are saved on leaving the page, the screen or the application; otherwise the bar offers
 * to save or cancel them.
 */
#include "iPhoneUI/ViewControllers/Profile/RZProfileViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/RZEnhancedAvatarView.h"
#include "iPhoneUI/ViewControllers/Profile/Headers/RZProfileAvatarView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCAmenitiesView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCHotelCardPlaceholderView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCPriceRangeView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCStarRatingView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountFacilitiesView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountStarRatingView.h"
#include "iPhoneUI/ViewControllers/Profile/ProfileSaving.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZMyDetailsViewController.h"

static constexpr const char *profileScreenCategory = "Profile Screen";

RZProfileViewController::RZProfileViewController(const Weak<RZUserProfileSignoutDelegate> &signOutDelegate)
    : actions_(*this, signOutDelegate)
{
    setAutomaticallyAdjustsScrollViewInsets(false);
}

void RZProfileViewController::viewDidLoad()
{
    // The height of the strips above and below the content, which give the area its colour when
    // the user pulls past either end. Their positions are set in updateViews().
    constexpr double overscroll = 500;
    view()->setBackgroundColor(Qt::white);
    scrollView_ = std::make_shared<UIScrollView>();
    scrollView_->setShowsVerticalScrollIndicator(false);
    scrollView_->setAlwaysBounceVertical(true);
    scrollView_->setDelegate(this);
    scrollView_->setBackgroundColor(Qt::white);
    addFillingSubview(*view(), scrollView_);
    topBgView_ = std::make_shared<UIView>();
    topBgView_->setBackgroundColor(Qt::white);
    bottomBgView_ = std::make_shared<UIView>();
    activate({topBgView_->height() == overscroll, bottomBgView_->height() == overscroll});

    // The titles stay empty until languageDidChange() sets them below.
    segmentedControl_ = std::make_shared<UISegmentedControl>(QStringList{QString(), QString()});
    segmentedControl_->setSelectedSegmentIndex(0);
    segmentedControl_->on(ValueChanged, [this] { segmentedControlChanged(); });
    // Remembered because updateNavigationItem() replaces it with the cancel button and has to put
    // it back. The menu button must therefore be installed before the view loads.
    menuButton_ = navigationItem(*this).leftBarButtonItem();
    saveButton_ = barButton("pb_profile_save", guarded(this, [this] { saveUserUpdate(); }));
    cancelButton_ = cancelBarButton(guarded(this, [this] { cancelUserUpdate(); }));
    languageDidChange();
    // Comes before updateViews(), so that the parts made there receive the editor as they are
    // created.
    setUserProfileData(userProfileEditor());
    updateViews();
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const auto &) { setUserProfileData(userProfileEditor()); });
    // With the experiment there is no save button, so changes are also saved when the application
    // loses focus.
    resignation_ = NotificationCenter::observe(UIApplicationWillResignActiveNotification, [this](const auto &) {
        if (RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled())
            saveUserUpdate();
    });
    activation_ = NotificationCenter::observe(UIApplicationDidBecomeActiveNotification, [this](const auto &) {
        // While the application was inactive, the user may have confirmed an address elsewhere. If
        // the screen isn't visible when the delay ends, the flag stays set and viewWillAppear()
        // does the reload.
        mayBeConfirmed_ = true;
        // The table is made anew, which would interrupt the click that activated the window.
        laterReload_ = Clock::after(1, [this] {
            if (isVisible())
                reloadUnconfirmedAddresses();
        });
    });
}

void RZProfileViewController::languageDidChange()
{
    for (RZUserUpdater *view : updaters_)
        view->userChanged();
    segmentedControl_->setTitle(translatedStringForTag("ios_profile_tab_title_preferences"), 0);
    segmentedControl_->setTitle(translatedStringForTag("ios_profile_tab_title_my_profile"), 1);
}

void RZProfileViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    updateNavigationItem();
    updateViews(); // the experiments may have changed
    // The check for the bottom below compares content and view sizes, so the layout has to be up
    // to date. A page that fits the screen counts as scrolled to its end straight away.
    view()->layoutIfNeeded();
    scrollViewDidScroll(*scrollView_);
    GoogleAnalyticsHelper::trackEvent("Viewed Profile Screen", profileScreenCategory);
    // Held only while the screen is shown; viewWillDisappear() ends it.
    keyboardInset_ = insetForKeyboard(*scrollView_);
    reloadUnconfirmedAddresses();
}

void RZProfileViewController::viewDidLayoutSubviews()
{
    constexpr double shareOfBar = 0.7;
    const QSizeF size(shareOfBar * view()->bounds().width(), segmentedControl_->intrinsicContentSize().height());
    // A width of 400 gives a control 280 wide. Stopping when the size already fits keeps this from
    // asking the bar for another layout on each pass.
    if (segmentedControl_->bounds().size() == size)
        return;
    segmentedControl_->setFrame({QPointF(), size});
    if (UIView *bar = segmentedControl_->superview())
        bar->setNeedsLayout();
}

void RZProfileViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Leaving the screen is one of the moments that replace the save button.
    if (RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled())
        saveUserUpdate();
    keyboardInset_.end();
}

void RZProfileViewController::scrollViewDidScroll(UIScrollView &scroll)
{
    // Content 1200 high in a view of 800 reaches its end at an offset of 400. Pulling beyond it
    // counts as well.
    if (scroll.contentOffset().y() >= scroll.contentSize().height() - scroll.bounds().height())
        GoogleAnalyticsHelper::trackEvent("Scrolled To Bottom", profileScreenCategory);
}

// The pages

template <class View>
const std::shared_ptr<View> &RZProfileViewController::made(std::shared_ptr<View> &view)
{
    // Creates and registers a view once; later calls return the same one, so switching tabs
    // doesn't lose its state. `updaters_` holds plain pointers, so a view must not be released
    // from its member while it is listed there.
    if (!view) {
        view = std::make_shared<View>();
        view->setUser(userProfileData_);
        updaters_.push_back(view.get());
    }
    return view;
}

RZProfileViewController::Tab RZProfileViewController::currentTab() const
{
    // Whatever isn't the first segment counts as the details.
    return segmentedControl_->selectedSegmentIndex() == 0 ? Tab::Preferences : Tab::Details;
}

RZProfileViewController::Page RZProfileViewController::preferencesPage()
{
    constexpr int showsExample = 2;
    Page page{.parts = {{made(enhancedAvatarView_)}}, .bottomMargin = 36};
    // The placeholder isn't given the user and isn't registered, so a new one can be made for each
    // rebuild.
    if (RZOndrevoTracking::profileMatchForYouProminenceExperimentVariant() == showsExample)
        page.parts.push_back({std::make_shared<RKCHotelCardPlaceholderView>()});
    if (RZOndrevoTracking::profileEstimatedBudgetRangeExperimentEnabled())
        page.parts.push_back({made(improvedPriceRangeView_)});
    // The experiment can change between two calls. Views of the other variant then stay in their
    // members and go on receiving the editor, but are left out of the page.
    if (RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled()) {
        page.parts.push_back({made(minimumStarsView_)});
        page.parts.push_back({made(amenitiesView_)});
    } else {
        page.parts.push_back({made(facilitiesView_)});
        page.parts.push_back({made(starRatingView_), 10});
    }
    return page;
}

RZProfileViewController::Page RZProfileViewController::detailsPage()
{
    // made() doesn't fit here, since the avatar view needs its actions in the constructor. The
    // details controller is created along with it and added as a child once. Until the details are
    // first opened both are null, which is why other methods check for it.
    if (!profileAvatarView_) {
        profileAvatarView_ = std::make_shared<RZProfileAvatarView>(RZProfileAvatarView::Actions{
            .learnMoreAboutLumaro = guarded(this, [this] { actions_.showLumaroInformation(); }),
            .logout = guarded(this, [this] { actions_.signOut(); }),
            .connect = guarded(this, [this] { actions_.connectFacebook(); }),
            .disconnect = guarded(this, [this] { actions_.disconnectFacebook(); }),
        });
        profileAvatarView_->setUser(userProfileData_);
        updaters_.push_back(profileAvatarView_.get());
        basicDetailsViewController_ = std::make_shared<RZMyDetailsViewController>();
        basicDetailsViewController_->setProfileDataProvider(userProfileData_);
        addChildViewController(basicDetailsViewController_);
    }
    return {.parts = {{profileAvatarView_}, {basicDetailsViewController_->view()}}};
}

void RZProfileViewController::updateViews()
{
    const Page page = currentTab() == Tab::Preferences ? preferencesPage() : detailsPage();
    bottomBgView_->setBackgroundColor(currentTab() == Tab::Preferences ? QColor(Qt::white) : resvanaGrayColor05());
    // The page is rebuilt from nothing, because its parts are chained to their neighbours and the
    // choice of parts may differ from last time. The members keep the reusable views alive
    // meanwhile.
    removeAllSubviews(*scrollView_);
    addConstrainedSubviews(*scrollView_, {topBgView_, bottomBgView_});
    const auto spanWidth = [this](UIView &part) {
        // The edges tie the part to the scroll view's content, and the fixed width makes that
        // content as wide as the screen, so it scrolls only vertically.
        activate({part.leading() == scrollView_->leading(), part.trailing() == scrollView_->trailing(),
                  part.width() == view()->width()});
    };
    // The strips lie outside the content, one ending where it begins and the other beginning where
    // it ends, so they don't add to the scrolling height.
    activate({topBgView_->bottom() == scrollView_->top(), bottomBgView_->top() == scrollView_->bottom()});
    spanWidth(*topBgView_);
    spanWidth(*bottomBgView_);

    UIView *previous = nullptr;
    for (const Part &part : page.parts) {
        addConstrainedSubviews(*scrollView_, {part.view});
        spanWidth(*part.view);
        // The first part hangs from the top of the content and the others from the part before. A
        // spaceAbove of 10 leaves that much between the two.
        activate({part.view->top() == (previous ? previous->bottom() : scrollView_->top()) + part.spaceAbove});
        previous = part.view.get();
    }
    // Closes the chain, from which the scroll view gets its content height. `previous` is
    // dereferenced unchecked, so a page must have at least one part; both pages do.
    activate({previous->bottom() == scrollView_->bottom() - page.bottomMargin});
}

void RZProfileViewController::segmentedControlChanged()
{
    GoogleAnalyticsHelper::trackEvent("Switched Tab", profileScreenCategory,
                                      currentTab() == Tab::Preferences ? "Habits" : "Details");
    // The selected tab has already changed, but the old page is still in place. Its changes are
    // saved before updateViews() takes it away.
    if (RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled())
        saveUserUpdate();
    updateViews();
    // The pages differ in height, so the offset of the old one would mean nothing in the new one.
    scrollView_->setContentOffset({0, 0});
}

// The edited profile

void RZProfileViewController::setUserProfileData(const std::shared_ptr<RZUserProfileData> &editor)
{
    // Notifications also arrive when the editor is still the same object. Returning here spares
    // the parts a needless reset.
    if (editor == userProfileData_)
        return;
    userProfileData_ = editor;
    // Assigning the new subscription replaces the one to the former editor, whose changes no
    // longer matter to the bar. Without an editor it is left empty.
    dirtyChanges_ = editor ? editor->observe("isDirty", [this] { updateNavigationItem(); }) : Subscription();
    for (RZUserUpdater *view : updaters_)
        view->setUser(editor);
    // Not in `updaters_`, so it is told separately.
    if (basicDetailsViewController_)
        basicDetailsViewController_->setProfileDataProvider(editor);
    updateNavigationItem();
}

void RZProfileViewController::reloadUnconfirmedAddresses()
{
    RZUserProfileService &account = RZUserProfileService::instance();
    const UIWindow *window = view()->window();
    // A field with the focus counts as editing even before anything has changed, because a reload
    // could disturb the typing.
    const bool isEditing = userProfileData_ && (userProfileData_->isDirty() || (window && window->firstResponder()));
    if (!mayBeConfirmed_ || isEditing
        || std::ranges::none_of(orEmpty(account.userProfile()).emailAddresses, &RZEmailAddress::unverified))
        return;
    // Allows one reload for each activation. It is cleared only when the reload really starts, so
    // an attempt held back by editing can be made when the screen next appears.
    mayBeConfirmed_ = false;
    account.reloadUserProfile();
}

void RZProfileViewController::updateNavigationItem()
{
    // While there are changes to save, the tabs give way to the two buttons, so the user has to
    // decide before switching the page. With the experiment the bar keeps the menu and the tabs.
    const bool asksToSave = userProfileData_ && userProfileData_->isDirty()
        && !RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled();
    UINavigationItem &item = navigationItem(*this);
    item.setLeftBarButtonItem(asksToSave ? cancelButton_ : menuButton_);
    item.setRightBarButtonItem(asksToSave ? saveButton_ : nullptr);
    item.setTitleView(asksToSave ? nullptr : segmentedControl_);
}

void RZProfileViewController::saveUserUpdate()
{
    // The screen also disappears because the user has signed out.
    if (!userProfileData_ || !userProfileData_->isDirty() || userProfileData_->isSignedOut())
        return;
    // Editing ends before the changes are handed over for saving.
    if (basicDetailsViewController_)
        basicDetailsViewController_->endEditing();
    const bool isAutomatic = RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled();
    GoogleAnalyticsHelper::trackEvent("Saved Changes", profileScreenCategory);
    saveProfile(*userProfileData_, isAutomatic ? SavingProgress::Hidden : SavingProgress::Shown,
                [details = basicDetailsViewController_](const QString &key) {
                    return details ? details->titleForKeyPath(key) : QString();
                });
}

void RZProfileViewController::cancelUserUpdate()
{
    GoogleAnalyticsHelper::trackEvent("Cancel changes", profileScreenCategory);
    // Ends editing before the changes are reverted, so that an open field doesn't finish after the
    // old values are back. The bar isn't touched here; that is left to the observer of "isDirty".
    if (basicDetailsViewController_)
        basicDetailsViewController_->endEditing();
    if (userProfileData_)
        userProfileData_->revertChanges();
}

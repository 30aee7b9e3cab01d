/*
 * Declares the phone's confirmation screen, which combines a view controller with the roles of
 * scroll delegate, cancellable screen and receiver of the actions in the details. The mode given
 * at construction stays fixed and steers the buttons, the survey and the way of closing. Views and
 * helpers are null until viewDidLoad(), so methods that touch them need a loaded view. The
 * reservation is shared with the helpers that receive it.
 */
#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Presentation/CancellableScreen.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/ConfirmationDetailsView.h"

class ConfirmationActionsTable;
class CustomerServiceViewController;
class RZResvanaConfirmationNotificationHeaderView;
class RZScreenshotSharingHelper;
class SaveResvanaController;
class UIButton;
class UIStackView;

// A reservation on the phone, right after it was made or later. It follows the reservation store.
class ResvanaConfirmationViewController : public UIViewController,
                                          public ConfirmationScreen,
                                          public CancellableScreen,
                                          public UIScrollViewDelegate,
                                          public ConfirmationDetailsActions
{
public:
    // All but Pushed are modal.
    enum class Mode { NewReservation, Pushed, FromNotificationCenter, FromPushNotification };

    // `finished` runs when a modal screen closes.
    ResvanaConfirmationViewController(std::shared_ptr<RZCompletedResvana> resvana, Mode mode,
                                      std::function<void()> finished = {});

    void viewDidLoad() override;
    // Refreshes and subscribes; viewWillDisappear() undoes the subscription, so the two must stay
    // paired.
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool accessibilityPerformEscape() override;
    // Only reports the end through finished_ and doesn't dismiss anything itself; close() does
    // both.
    void cancelled() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    void scrollViewDidScroll(UIScrollView &) override;

    // ConfirmationPropertyActions.cpp
    void viewLocation() override;
    void viewTransportInfo() override;
    void viewHotel() override;
    void callHotel() override;
    void messageProperty() override;
    void cancelResvanaButtonAction() override;
    void expandPoliciesButton() override;
    void expandFacilitiesButton() override;

private:
    void setUpNavigationItem();
    void layOutContent();
    std::shared_ptr<UIView> makeSurvey();
    std::shared_ptr<UIView> makeWalletButton();
    // Needs addPassButton_, so makeWalletButton() must have run.
    void showAddPassTitle();
    // The way out for user actions: it may put the offer of an offline map before close().
    void done();
    void close();

    // ConfirmationUpdates.cpp
    void cloudResvanasUpdated();
    void addResvanaDetails();
    void updateNotificationHeader(bool isChangeNew);
    void loadChangeInfo();
    void loadHotelFacilitiesIfNeeded();

    // ConfirmationScreenshots.cpp
    void makeScreenshotSharerIfNeeded();
    void shareScreenshot(bool byWechat);

    std::shared_ptr<RZCompletedResvana> resvana_;
    // Decides between popping and dismissing in close(), so it must match how the screen was
    // really shown.
    const Mode mode_;
    // Not const, because cancelled() empties it when it runs.
    std::function<void()> finished_;
    // The constructor derives isNewReservation from the mode and leaves the rest at its defaults.
    ConfirmationDetailsView::State detailsState_;

    std::shared_ptr<UIScrollView> scrollView_;
    std::shared_ptr<UIStackView> content_;
    std::shared_ptr<RZResvanaConfirmationNotificationHeaderView> notificationView_; // null outside its experiment
    // walletButton_ is the wrapper with margins. detailsContainer_ starts empty and keeps the
    // place of the details between the wallet button and the actions.
    std::shared_ptr<UIView> walletButton_, detailsContainer_;
    std::shared_ptr<UIButton> addPassButton_; // in walletButton_
    // Not created by viewDidLoad(), though the snapshot block set there relies on it.
    std::shared_ptr<ConfirmationDetailsView> detailsView_;
    std::shared_ptr<ConfirmationActionsTable> actions_;
    std::shared_ptr<CustomerServiceViewController> customerService_;
    std::shared_ptr<SaveResvanaController> saveResvanaController_;
    std::shared_ptr<RZScreenshotSharingHelper> screenshotSharer_;

    // Filled only between appearing and disappearing.
    Subscription storeUpdates_;
    RequestHandle facilitiesRequest_;
    LoadingToken loading_;
    // Set by scrollViewDidScroll() at the first report of a section, so that further scrolling
    // doesn't log it again.
    bool didFireDisplayedCSSectionEvent_ = false, didFireDisplayedActionsSectionEvent_ = false;
    // The same for the review primer, which counts as soon as part of it is visible.
    bool reviewPrimerExperimentStageTracked_ = false;
};

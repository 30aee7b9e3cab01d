/*
 * Declares the screen that joins the booking state in the controller, the content view and the
 * data source. Taps in the summary arrive through the delegate interface, and a submission flow
 * carries out the booking.
 */
#pragma once

#include "Core/DataModel/Search/PricedStay.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/SharedScreen.h"
#include "iPhoneUI/ViewControllers/InstantReservation/RZBookInstantlyCollectionViewDataSource.h"

class BookInstantlyView;
class ResvanaFailure;
class SubmissionFlow;

// Reserves the selected room with one tap, with the profile's details and a stored card.
class RZBookInstantlyViewController : public UIViewController,
                                      public RZBookInstantlyCollectionViewDataSourceDelegate,
                                      public SharedScreen
{
public:
    explicit RZBookInstantlyViewController(const InstantReservationRoute &route);

    void viewDidLoad() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    std::shared_ptr<SubmissionFlow> makeSubmissionFlow();
    bool isEligible() const;
    // In a conversation above this screen, the user may have chosen another property or other dates.
    bool hasLostStay() const;
    // Updates the controller and loads prices if needed, whereas showSummary() only draws what is
    // already there.
    void refresh();
    void showSummary();
    void loadPrices();
    void profileDidChange();

    void bookButtonTapped();
    void didDismissFailure(const ResvanaFailure &failure);
    void forgetCVC();
    void openForm();
    void goBack();
    void returnToNewOffers();
    void returnToRoot();

    void dataSourceDidSelectInfoButton() override;
    void dataSourceDidSelectEditResvanaDetails() override { openForm(); }
    void dataSourceDidSelectPrivacyStatement() override;
    void dataSourceDidSelectTermsAndConditions() override;

    // What the screen was opened for. These never change, so hasLostStay() can detect a different
    // stay.
    const qint64 hotelID_;
    const PricedStay pricedStay_;
    const std::function<void(UIViewController &from)> openForm_;
    // This and content_ must stay declared before dataSource_, which is constructed from both.
    const std::shared_ptr<RZInstantResvanaProcessController> controller_;
    const std::shared_ptr<BookInstantlyView> content_;
    const std::shared_ptr<RZBookInstantlyCollectionViewDataSource> dataSource_;
    // Null until viewDidLoad() has run.
    std::shared_ptr<SubmissionFlow> submission_;
    // The price to compare new ones with; empty until the first summary.
    QString shownPrice_;
    // Holds the loading sheet on screen; assigning an empty token removes it.
    LoadingToken loadingSheet_;
    Subscription profileChanges_;
    // Set in viewWillAppear() and used up in viewDidAppear().
    bool leavesOnAppearing_ = false;
};

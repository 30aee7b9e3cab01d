/*
 * Declares the controller around the property page, which is also the page's delegate. The page
 * calls in through the delegate overrides, private here and so reachable only through the
 * interface, and this class calls out through hotelViewController_. The Resvana isn't stored a
 * second time but read from the page.
 */
#pragma once

#include "iPadUI/Property/Page/RZHotelViewController.h"

class KalViewControllerPresentationHelper;
class RZHotelToolbarViewController;
class RZPopoverMessageView;
class UIAlertController;

// The property page above its toolbar. It checks the selected rooms before the form opens, shows the calendars and
// reports a failed load.
class RZHotelContainerViewController : public UIViewController, public RZHotelViewControllerDelegate
{
public:
    // `doneWithDatesChange` is called after the user has changed the reservation's dates.
    RZHotelContainerViewController(const std::shared_ptr<Hotel> &hotel, const std::shared_ptr<Resvana> &resvana,
                                   std::function<void()> doneWithDatesChange);

    RZHotelViewController &hotelViewController() const { return *hotelViewController_; }

    void viewDidLoad() override;
    // The message is placed relative to the book button, so it has to follow each layout.
    void viewDidLayoutSubviews() override { updateResvanaPopoverMessageVisibility(); }
    void viewWillDisappear(bool animated) override;

private:
    // Dereferenced without a test, so the page must have a Resvana whenever this is called.
    Resvana &resvana() const { return *hotelViewController_->resvana(); }
    void updateViews();
    void updateResvanaPopoverMessageVisibility();
    void handleBookButtonAction();
    void showOccupancyWarning();
    void retryIfFailed();
    KalViewControllerPresentationHelper &kalViewControllerPresentationHelper();

    void hotelViewControllerWillLoadContent() override;
    void hotelViewControllerDidLoadContent(const Error &error) override;
    // One change may also arrive as a notification, so updateViews has to bear being run twice.
    void hotelViewControllerDidChangeResvana() override { updateViews(); }
    void actionBook() override;
    void actionChangeCheckInDate(const std::shared_ptr<UIView> &source) override;
    void actionChangeCheckOutDate(const std::shared_ptr<UIView> &source) override;

    const std::shared_ptr<RZHotelViewController> hotelViewController_;
    const std::shared_ptr<RZHotelToolbarViewController> toolbarViewController_;
    const std::shared_ptr<KalViewControllerPresentationHelper> calendars_;
    // Null while no message is shown, which is how the next update knows to create one.
    std::shared_ptr<RZPopoverMessageView> bookButtonPopoverMessageView_;
    // True from a failed load until the next one starts.
    bool hasFailed_ = false;
    // Weak, so it becomes null by itself once the alert is gone.
    Weak<UIAlertController> failureAlert_;
    // The callbacks capture this. Being declared last, the subscriptions are destroyed first,
    // before the members that the callbacks use.
    Subscription selectionChanges_, connectionChanges_;
};

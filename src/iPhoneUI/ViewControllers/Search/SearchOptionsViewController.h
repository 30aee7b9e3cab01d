/*
 * Holds the logic shared by forms that edit one stay, kept in resvana_, and search with it. User
 * actions open pickers, whose delegate methods here receive the chosen values. Subclasses supply
 * the views: the pure virtual update methods show the stay, and btnShow() gives the search button.
 * Resetting, locating and timed downloads are forwarded to the SearchFlow in search_.
 */
#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/StartSearch.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Search/DatesAfterDestination.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeViewDelegate.h"
#include "iPhoneUI/ViewControllers/Search/RZTestHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchFlow.h"

class UIButton;

// Base class of the search forms. It edits the current stay's search.
class SearchOptionsViewController : public UIViewController,
                                    public StartSearch,
                                    public RZTestHotelsViewControllerDelegate,
                                    public SelectDestinationViewControllerDelegate,
                                    public RZCalendarDatePickerViewControllerDelegate,
                                    public RZGroupSearchDetailsViewDelegate,
                                    public RZGroupSearchOptionsViewControllerDelegate,
                                    public RZTravelPurposeViewDelegate
{
public:
    SearchOptionsViewController();
    ~SearchOptionsViewController() override;

    // User actions
    void actionSelectDestination() { searchDestination({}); }
    // Has to cope with an empty text, because actionSelectDestination() passes one to open the
    // search without a query.
    void searchDestination(const QString &text) override;
    void showCheckinCalendar() { showCalendar(true); }
    // Shares showCalendar() with the check-in action, so a change there affects both and only the
    // flag tells them apart.
    void showCheckoutCalendar() { showCalendar(false); }
    void actionPlusNights();
    void actionMinNights();
    void actionSearch() override;
    void changeSearchDates(QDate checkin, QDate checkout) override;

    // This and the other forwarding methods dereference search_ without a check, so the
    // constructor must give it a value.
    void reset() override { search_->reset(); }
    void updateStartupPage() override { actionUpdateLocation(); }
    void actionUpdateLocation() override { search_->actionUpdateLocation(); }
    // Debounced: starts once the search has stopped changing.
    void downloadHotelsTimedForReason(SearchReason reason) override { search_->prefetcher().scheduleDownload(reason); }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    // Returns a reference to the member, not a copy. Copy the pointer to hold on to one stay while
    // setResvana() may run.
    const std::shared_ptr<Resvana> &resvana() const { return resvana_; }

    // Subclasses update their views from the current stay.
    virtual void updateDestinationLabel() = 0;
    // Being pure virtual, the update methods can't be called from this class's constructor or
    // destructor, when the subclass part doesn't exist.
    virtual void updateCheckInLabel() = 0;
    virtual void updateCheckOutLabels() = 0;
    virtual void updateGuestsLabels() = 0;
    virtual void updateSearchTitleCopy() = 0;
    // Returns a reference, so the subclass must own a button for as long as this class may ask for
    // it; there is no way to answer "none".
    virtual UIButton &btnShow() = 0;

    // By default, the pickers cover the screen.
    virtual void prepareDestinationPicker(UIViewController &picker);
    virtual void presentCalendar(bool forCheckin);
    virtual void presentGuestPicker();
    void setDates(QDate checkin, QDate checkout);

private:
    void setResvana(const std::shared_ptr<Resvana> &stay);
    void observeResvana();
    void showSearch();
    void updateSearchButton();
    void openResults();

    // Test properties
    void addTestHotelsGesture();
    void showTestHotelIDInput();
    // A test hotel can arrive by two routes: as text from the list, or as a number from the
    // destination picker.
    void testHotelsViewControllerDidSelectHotelWithId(RZTestHotelsViewController &list, const QString &id) override;
    void selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &picker, qint64 id) override;

    // Pickers
    void showCalendar(bool forCheckin);
    void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &picker,
                                                             const std::shared_ptr<const Location> &chosen) override;
    // Both dates arrive together, even if the calendar was opened for just one of them.
    void calendarDatePickerViewController(RZCalendarDatePickerViewController &picker, QDate checkin,
                                          QDate checkout) override;
    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view) override;
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &editor) override;
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &editor,
                                                          const RZGuestInfo &guests) override;

    // Prompts
    void selectTravelPurposeButtonTapped(std::function<void()> completion) override;
    // Both prompts answer through a callback instead of a return value, so the caller must not
    // expect an answer when the call returns.
    void whatIsTravelPurposeButtonTapped(TravelPurpose current, std::function<void(TravelPurpose)> changed) override;

    // Can be replaced during the form's life, unlike search_, which is fixed at construction.
    std::shared_ptr<Resvana> resvana_;
    DatesAfterDestination datesAfterDestination_;
    const std::shared_ptr<SearchFlow> search_;
    // Being const, this subscription is set once in the constructor. Members are destroyed in
    // reverse order, so the subscriptions go before search_ and resvana_; keep them declared last.
    const Subscription resets_;
    Subscription searchChanges_, defaultDestinationChanges_, addressChanges_, dayChanges_;
};

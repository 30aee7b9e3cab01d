#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Locating/ResvanaLocationManagerDelegate.h"
#include "Core/Stores/Results/SearchPrefetcher.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Search/DatesAfterDestination.h"
#include "iPhoneUI/ViewControllers/Search/SearchOptionsDelegate.h"

class UIButton;

// What a search form does, whatever it looks like. It edits the search of the stay being reserved, and has the results
// on their way before the traveller asks for them.
class SearchOptionsViewController : public UIViewController,
                                    public StartSearch,
                                    public TranslatedScreen,
                                    public ResvanaLocationManagerDelegate,
                                    public SelectDestinationViewControllerDelegate,
                                    public RZCalendarDatePickerViewControllerDelegate,
                                    public RZGroupSearchDetailsViewDelegate,
                                    public RZGroupSearchOptionsViewControllerDelegate
{
public:
    SearchOptionsViewController();
    ~SearchOptionsViewController() override;

    void setDelegate(Weak<SearchOptionsDelegate> delegate) { delegate_ = std::move(delegate); }
    void setResvanaSearchSettings(const RZResvanaSearchSettings &settings) { resvanaSearchSettings_ = settings; }

    // What the traveller can do
    void actionSelectDestination();
    void searchDestination(const QString &text) override;
    void showCheckinCalendar() { showCalendar(true); }
    void showCheckoutCalendar() { showCalendar(false); }
    void actionPlusNights();
    void actionMinNights();
    void actionSearch() override;

    // Whoever waits for results goes on waiting, for new ones.
    void reset() override;
    void updateStartupPage() override { actionUpdateLocation(); }
    void actionUpdateLocation() override;
    void resetDatePicker() override;
    // Once no other change of the search has followed for a moment.
    void downloadHotelsTimedForReason(SearchReason reason) { prefetcher_->scheduleDownload(reason); }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    UIInterfaceOrientation preferredInterfaceOrientationForPresentation() const override
    {
        return UIInterfaceOrientation::Portrait;
    }

protected:
    const std::shared_ptr<Resvana> &resvana() const { return resvana_; }

    // The form's looks; each shows what the stay says.
    virtual void updateDestinationLabel() = 0;
    virtual void updateCheckInLabel() = 0;
    virtual void updateCheckOutLabels() = 0;
    virtual void updateGuestsLabels() = 0;
    virtual void updateSearchTitleCopy() = 0;
    virtual UIButton &btnShow() = 0;
    virtual void presentLocationDeniedViewController() = 0;

private:
    void setResvana(const std::shared_ptr<Resvana> &stay);
    void observeResvana();
    void updateSearchButton();

    void search();

    // Results
    SearchPrefetcher::Callbacks prefetcherCallbacks();
    void downloadFailed(const Error &error);
    void stopWaiting();
    void showHotels();
    void handoverSearchResults();
    void actionHandleZeroHotels();
    void offerSearchAround(const Location &hotel);
    void showProgressBoxWithRelevantMessage();
    void loadingViewCloseButtonPressed();

    // Where the traveller is
    bool updateResvanaDestinationWithCurrentDestination();
    void searchAroundCurrentLocation();
    void waitForPosition();
    void askForPermissionToAccessLocationInformation();
    void showNoLocationInformationError();
    void showInaccurateLocationInformationError();
    void checkResultsFitDestination();
    void locationManagerDidUpdateToLocation(ResvanaLocationManager &manager, const CLLocation &position) override;
    void locationManagerDidFailWithError(ResvanaLocationManager &manager, const Error &error) override;

    // The screens on which the search is changed
    void showCalendar(bool forCheckin);
    void presentSelectDestination(const QString &text);
    void setDestination(const std::shared_ptr<const Location> &destination);
    void setDates(QDate checkin, QDate checkout);
    void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &picker,
                                                             const std::shared_ptr<const Location> &chosen) override;
    void selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &picker, qint64 id) override;
    void calendarDatePickerViewController(RZCalendarDatePickerViewController &picker, QDate checkin,
                                          QDate checkout) override;
    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view) override;
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &editor) override;
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &editor,
                                                          const RZGuestInfo &guests) override;

    Weak<SearchOptionsDelegate> delegate_;
    std::shared_ptr<Resvana> resvana_;
    RZResvanaSearchSettings resvanaSearchSettings_;
    DatesAfterDestination datesAfterDestination_;

    const std::shared_ptr<SearchPrefetcher> prefetcher_;
    Subscription positionWait_;  // of a search around the current location
    bool searchPressed_ = false; // results open as soon as they arrive

    std::vector<Subscription> resvanaChanges_, notifications_;
    Subscription addressChanges_;
};

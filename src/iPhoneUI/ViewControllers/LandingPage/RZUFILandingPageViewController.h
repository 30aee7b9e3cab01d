#pragma once

#include "Core/DataModel/Reservation/SearchBehindScreen.h"
#include "Core/Stores/Destinations/LocationSearch.h"
#include "Core/Stores/Destinations/LocationSearchDelegate.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageSearchView.h"
#include "iPhoneUI/ViewControllers/Search/SearchWithLoadingSheet.h"

class UIImageView;
class URLImage;

// A destination's photo with a search box that edits the current stay. Without a search, a pushed page puts the former
// stay back when it disappears.
class RZUFILandingPageViewController : public UIViewController,
                                       public TranslatedScreen,
                                       public RZCalendarDatePickerViewControllerDelegate,
                                       public RZGroupSearchDetailsViewDelegate,
                                       public RZGroupSearchOptionsViewControllerDelegate,
                                       public LocationSearchDelegate
{
public:
    // Instead of the start screen, the page has a button that returns there, and gives the place back when it is left.
    enum class Place { Pushed, InsteadOfStartScreen };

    // A null check-in keeps the current dates.
    RZUFILandingPageViewController(const std::shared_ptr<const Location> &location, Place place, QDate presetCheckin);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void languageChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void arrange();
    void configureTitles();
    void changeStay(const std::function<void(Resvana &stay)> &change);
    void showStay();
    void downloadImage();
    void animateToNewUFIImage(const UIImage &image);
    void downloadNumberOfHotelsForLocation();

    void showCalendar(bool forCheckin);
    void actionSearch();

    void actionClose();
    void restoreStartScreen();

    void calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate checkin, QDate checkout) override;
    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &) override;
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override;
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override;
    void searchLocationReturnedWithResults(LocationSearch &,
                                           const std::vector<std::shared_ptr<const Location>> &results) override;
    void searchLocationFailedWithError(LocationSearch &, const Error &) override {}

    std::shared_ptr<const Location> location_;
    SearchBehindScreen searchBehind_;
    const bool replacesStartScreen_;
    const std::shared_ptr<UIImageView> ufiImageView_;
    const std::shared_ptr<UIView> titleView_;
    const std::shared_ptr<UILabel> ufiTitle_, ufiSubtitle_;
    const std::shared_ptr<RZUFILandingPageSearchView> searchView_;

    RequestHandle photosRequest_;
    std::shared_ptr<URLImage> ufiImage_;
    LocationSearch locationSearch_;
    std::optional<int> numberOfHotels_;
    SearchWithLoadingSheet search_{*this, SearchReason::SearchPressed, "landingpage",
                                   [this] { searchBehind_.keepChange(); }};
    Subscription stayChanges_;
    Subscription backgroundSubscription_; // while the page takes the start screen's place
};

/*
 * Joins the base class's handling of the stay with a photo, a calendar and a search for the number
 * of properties. The page is its own delegate for the pickers and the location search, so their
 * answers arrive in the private overrides below. The views are made with the page and stay the
 * same objects, while the photo and the number come later and may be missing.
 */
#pragma once

#include "Core/Stores/Destinations/LocationSearch.h"
#include "Core/Stores/Destinations/LocationSearchDelegate.h"
#include "Platform/Controls/UIImage.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/LandingPage/DestinationPage.h"
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageSearchView.h"
#include "iPhoneUI/ViewControllers/Search/SearchWithLoadingSheet.h"

class UIImageView;
class URLImage;

// The phone's page: a destination's photo with a search box. Unless it is pushed, it replaces the start screen: it has
// a button that returns there, and gives the place back when it is left.
class RZUFILandingPageViewController : public DestinationPage<UIViewController>,
                                       public RZCalendarDatePickerViewControllerDelegate,
                                       public LocationSearchDelegate
{
public:
    explicit RZUFILandingPageViewController(const LandingPageRoute &route);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void arrange();
    void configureTitles();
    void showLocation() override;
    void showStay() override;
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
    void searchLocationReturnedWithResults(LocationSearch &,
                                           const std::vector<std::shared_ptr<const Location>> &results) override;
    // A failure leaves the titles as they are, and the next appearance searches again.
    void searchLocationFailedWithError(LocationSearch &, const Error &) override {}

    const std::shared_ptr<UIImageView> ufiImageView_;
    const std::shared_ptr<UIView> titleView_;
    const std::shared_ptr<UILabel> ufiTitle_, ufiSubtitle_;
    const std::shared_ptr<RZUFILandingPageSearchView> searchView_;

    RequestHandle photosRequest_;
    // Null until the paths have arrived, and again after a failed load.
    std::shared_ptr<URLImage> ufiImage_;
    LocationSearch locationSearch_;
    // Empty until a result matches the page's location, which keeps the subtitle hidden.
    std::optional<int> numberOfHotels_;
    // The callback lets a search keep the page's changes to the stay, which a pushed page would
    // otherwise undo on leaving.
    SearchWithLoadingSheet search_{*this, SearchReason::SearchPressed, "landingpage", [this] { keepStay(); }};
    Subscription backgroundSubscription_; // while the page takes the start screen's place
};

#pragma once

#include "Core/DataModel/Reservation/SearchBehindScreen.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"

class KalViewControllerPresentationHelper;
class Location;
class RZUFILandingPageSearchIpadView;

// The tablet's page for one destination: a search box that edits the current stay. Without a search, a page that was
// pushed by another screen puts the former stay back when it disappears.
class RZUFILandingPageViewController_iPad : public IPadViewController,
                                            public RZGroupSearchDetailsViewDelegate,
                                            public RZGroupSearchOptionsViewControllerDelegate
{
public:
    enum class Place { AboveStartScreen, Pushed };

    // A null check-in keeps the current dates.
    RZUFILandingPageViewController_iPad(std::shared_ptr<const Location> location, Place place, QDate presetCheckin);
    ~RZUFILandingPageViewController_iPad() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void languageChange() override;

private:
    void arrange();
    void showName();
    void changeStay(const std::function<void(Resvana &stay)> &change);
    void showStay();
    void presentCalendar(bool forCheckin);
    void actionSearch();

    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view) override;
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override { hidePopover(); }
    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override;
    void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override;

    std::shared_ptr<const Location> location_;
    const Place place_;
    SearchBehindScreen searchBehind_;
    const std::shared_ptr<UILabel> ufiTitle_;
    const std::shared_ptr<RZUFILandingPageSearchIpadView> searchView_;
    const std::shared_ptr<KalViewControllerPresentationHelper> calendar_;
    Subscription stayChanges_;
};

/*
 * Declares the controller that connects a stay's photos and widgets with navigation, store updates
 * and analytics. It is the table's delegate itself, while the data source is a separate object
 * that is replaced whenever the widgets are rebuilt.
 */
#pragma once

#include "Core/Trips/BackgroundLocationOffer.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationVisit.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenDataSource.h"

class DestinationFooterView;
class DestinationHeaderView;
class ShadedPhotoView;

// Everything for one stay: photos of the city and the property around a column of widgets.
class RZDestinationOSScreenViewController : public UIViewController, public UITableViewDelegate
{
public:
    explicit RZDestinationOSScreenViewController(std::shared_ptr<RZCompletedResvana> resvana);

    // The photo at the top, where the transition ends.
    const std::shared_ptr<ShadedPhotoView> &cityPhoto() const;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &table) override;
    // A drag without momentum ends here and never decelerates, so both callbacks are needed to
    // catch every way a drag can end.
    void scrollViewDidEndDragging(UIScrollView &, bool) override { trackViewVisibility(); }
    void scrollViewDidEndDecelerating(UIScrollView &) override { trackViewVisibility(); }

private:
    void addWidgets();
    void resvanasUpdated();
    bool shouldCloseCancelledStay() const;
    void updateAppearance();
    void updateNavigationBar();
    void loadExtras();
    void viewTapped(const QString &entryPoint);
    void openGallery(const QStringList &addresses);
    void trackVisit();
    void trackViewVisibility();

    // Never null, as the constructor already reads it. It must stay declared before visit_ and
    // wasOpenedCancelled_, which are initialised from it.
    std::shared_ptr<RZCompletedResvana> resvana_;
    const int galleriesVariant_;
    const std::shared_ptr<UITableView> tableView_;
    // Both photo views are null until viewDidLoad().
    std::shared_ptr<DestinationHeaderView> tableHeaderView_;
    std::shared_ptr<DestinationFooterView> tableFooterView_;
    std::shared_ptr<RZDestinationOSScreenDataSource> destinationOSScreenDataSource_;
    DestinationVisit visit_;
    BackgroundLocationOffer locationOffer_;
    RequestHandle extrasRequest_;
    // Remembered separately, because resvana_ may later be replaced by a cancelled version of the
    // stay.
    const bool wasOpenedCancelled_;
    // Declared last and so destroyed first, before the members that their handlers use.
    Subscription storeUpdates_, dayChanges_, closing_;
};

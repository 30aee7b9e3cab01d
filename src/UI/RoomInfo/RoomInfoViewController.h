/*
 * Declares the controller that presents a room offer as a table and serves as the table's data
 * source and delegate and as the tip's delegate. Options and layout are fixed for its lifetime,
 * while the offer and the rows built from it are replaced as the stay changes. Null view pointers
 * mean that the part isn't shown.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"
#include "UI/RoomInfo/RoomInfoRows.h"

#include <set>

class CallToActionBar;

// One offer in detail: photos, conditions, facilities and beds, and a button that reserves it.
class RoomInfoViewController : public UIViewController,
                               public UITableViewDataSource,
                               public UITableViewDelegate,
                               public RZPopoverMessageViewDelegate,
                               public IPadPopoverContent,
                               public RoomChoosingScreen
{
public:
    explicit RoomInfoViewController(RoomInfoRoute subject, RoomInfoPresentationOptions options = {});
    ~RoomInfoViewController() override;

    // Valid as long as the controller, which never replaces the object.
    RoomInfoActions &actions() const { return *actions_; }

    bool isRoomList() const override { return false; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override;

private:
    void layOutViews();
    void observeChanges();
    void updateHotelRoom();
    void refreshOutdatedOffers();
    void updateResvanaPopoverMessageVisibility();
    void updateInfoTableBottomInset();

    // Only records how the screen was closed.
    void actionClose() override { trackRoomInfoGoal(RoomInfoGoal::ClosedWithButton); }
    // The tip's height decides the table's bottom inset, so a new frame means measuring again.
    void popoverMessageViewDidUpdateFrame(RZPopoverMessageView &) override { updateInfoTableBottomInset(); }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return noCCRequiredView_; }
    double tableViewHeightForHeaderInSection(UITableView &table, int) override;

    // Must be declared before actions_, which is constructed from it. Its room is exchanged when
    // the stay has a newer version.
    RoomInfoRoute subject_;
    const RoomInfoPresentationOptions options_;
    const RoomInfoLayout layout_ = currentRoomInfoLayout();
    const std::shared_ptr<RoomInfoActions> actions_;
    std::vector<RoomInfoRow> rows_;
    // Holds views, not copies, so the names must outlive the controller, as string literals do.
    std::set<std::string_view> trackedExperiments_;
    // What the present rows were built with; it has no meaning while rows_ is empty.
    bool showsReservableOffer_ = false;

    const std::shared_ptr<UITableView> infoTableView_ = std::make_shared<UITableView>();
    std::shared_ptr<UIView> noCCRequiredView_;
    std::shared_ptr<CallToActionBar> footerView_;
    std::shared_ptr<RZPopoverMessageView> bookButtonPopoverMessageView_;
    // Declared last and so destroyed first, before the rows and views that the callbacks use.
    Subscription hotelChanges_, offerChanges_, accountChanges_, languageChanges_, backgroundChanges_;
};

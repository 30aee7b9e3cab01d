#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanaListBaseViewController.h"

class UIButton;

// The trips tab: a card for each current or upcoming stay, and a badge that counts the new ones.
class RZResvanaCardViewController : public ResvanaListBaseViewController,
                                    public UITableViewDataSource,
                                    public UITableViewDelegate
{
public:
    RZResvanaCardViewController();

    // Call once the screen is in its navigation controller, whose tab has the badge.
    void updateNotViewedResvanasBadge();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(resvanas_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    void updateResvanas() override;
    void showPreviousTrip() override;
    bool showsEmptyState() const override { return resvanas_.empty(); }

    CompletedResvanas resvanas_;
    const std::shared_ptr<UIButton> viewPreviousTripButton_;
    Subscription resvanasUpdatedObserver_;
};

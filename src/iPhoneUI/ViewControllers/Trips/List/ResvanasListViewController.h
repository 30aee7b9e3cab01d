/*
 * Declares the screen that lists the account's reservations, or just the previous ones. The screen
 * is the table's delegate, while a separate object supplies the rows. Headers are asked of the
 * screen but built by that object, which knows the sections.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Trips/Base/ResvanaListBaseViewController.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListDataSource.h"

class ResvanasListLoadingMoreResvanasView;

// All shows the store's whole list, PreviousTrips the result of previousTrips().
enum class ResvanaListScope { All, PreviousTrips };

// My reservations: a page with actions for each. More of the account's reservations are downloaded at the bottom.
class ResvanasListViewController : public ResvanaListBaseViewController, public UITableViewDelegate
{
public:
    explicit ResvanasListViewController(ResvanaListScope scope = ResvanaListScope::All);

    void viewDidLoad() override;

    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    bool tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &) override { return false; }
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &) override;
    void tableViewDidEndDisplayingCell(UITableView &, UITableViewCell &cell, const IndexPath &) override;
    void scrollViewDidScroll(UIScrollView &) override;

private:
    void updateResvanas() override;
    void updateDownloadingMoreResvanasView() override;
    bool isScrolledToBottom() const;

    const ResvanaListScope scope_;
    // The table is given a pointer to this member, so it must exist for as long as the table asks
    // for rows.
    ResvanasListDataSource dataSource_;
    const std::shared_ptr<ResvanasListLoadingMoreResvanasView> loadingMoreView_;
    // The vertical offset at the last scroll event, kept to tell the direction of the next.
    double lastOffset_ = 0;
    bool isMovingUp_ = false;
};

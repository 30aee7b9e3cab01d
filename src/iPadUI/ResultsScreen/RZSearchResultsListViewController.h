/*
 * Pairs a hotel table with the data source that fills it and the adjustments that steer the
 * search. The owner passes in a delegate as a Weak handle and then works through the two accessors
 * and setNeedsReload(), the same entry that a language change takes. The parts are const shared
 * pointers, so they are set once in the constructor.
 */
#pragma once

#include "iPadUI/Results/RZHotelResultsToolbarController.h"
#include "iPadUI/Results/Table/HotelResultsTableDataSource.h"

class ResultsListUpdater;
class SearchAdjustments;

// The list side of the tablet's results: what the prices are for, the table and the toolbar.
class RZSearchResultsListViewController : public UIViewController
{
public:
    explicit RZSearchResultsListViewController(Weak<HotelResultsTableDelegate> delegate);
    ~RZSearchResultsListViewController() override;

    // The reference points into an object this controller owns, so a caller must not keep it
    // longer than the controller.
    HotelResultsTableDataSource &tableDataSource() const { return *tableDataSource_; }
    SearchAdjustments &adjustments() const { return *adjustments_; }
    std::vector<std::shared_ptr<Hotel>> visibleHotels() const;
    void setNeedsReload();

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override { setNeedsReload(); }

private:
    void arrange();
    void reloadData(bool keepsPosition);

    const std::shared_ptr<UILabel> lblPricesFor_;
    const std::shared_ptr<UIButton> unhideView_, retryView_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<RZHotelResultsToolbarController> toolbarController_;
    const std::shared_ptr<SearchAdjustments> adjustments_;
    const std::shared_ptr<HotelResultsTableDataSource> tableDataSource_;
    const std::shared_ptr<ResultsListUpdater> updater_;
    Subscription relevantChanges_;
    // Starts at 0, before any row height has been measured.
    double tableWidth_ = 0; // for which the row heights were measured
};

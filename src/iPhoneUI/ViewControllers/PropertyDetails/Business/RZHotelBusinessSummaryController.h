/*
 * A table screen about a property for business travellers. It shares ownership of the Hotel and
 * keeps the data source for its rows beside it. A change of language goes straight to showRows.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"

class Hotel;
class RZDefaultDataSourceDelegate;
class RZHotelBusinessSummaryDataSource;

class RZHotelBusinessSummaryController : public UITableViewController
{
public:
    explicit RZHotelBusinessSummaryController(std::shared_ptr<Hotel> hotel);

    void viewDidLoad() override;
    void languageDidChange() override { showRows(); }
    void viewWillAppear(bool animated) override;

    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    void showRows();
    bool hasRooms() const;
    void actionAvailability();

    std::shared_ptr<Hotel> hotel_;
    std::shared_ptr<RZHotelBusinessSummaryDataSource> dataSource_;
    std::shared_ptr<RZDefaultDataSourceDelegate> tableUpdates_;
    /* Declared last, so it is destroyed first, while the hotel, the data source and tableUpdates_
       still exist. */
    Subscription hotelUpdates_;
};

#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableView.h"

class Hotel;

// The narrow list of the search results beside a property's page. It follows the results.
class SmallHotelResultsList : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    using Selection = std::function<void(const std::shared_ptr<Hotel> &)>;

    explicit SmallHotelResultsList(Selection didSelectHotel);

    const std::shared_ptr<UITableView> &view() const { return table_; }
    // Marks the property whose page is open.
    void markHotelWithId(qint64 id);
    void scrollToMarkedHotel();
    // Only its row, so that a press on another one counts.
    void reloadMarkedHotel();
    void reloadData();

private:
    IndexPath markedRow() const; // null if the filters hide it
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(hotels_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    const Selection didSelectHotel_;
    const std::shared_ptr<UITableView> table_ = std::make_shared<UITableView>();
    std::vector<std::shared_ptr<Hotel>> hotels_;
    qint64 markedId_ = 0;
    Subscriptions changes_;
};

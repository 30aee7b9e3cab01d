/*
 * Declares the list behind both the viewed and the favourite properties. It stores no mode of its
 * own; collection() derives it from the screen whenever it is needed.
 */
#pragma once

#include "Core/Recents/RecentHotelPrices.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentsList.h"

// The viewed or favourite properties, with their prices for the current stay.
class ViewedHotelsList : public RecentsList
{
public:
    explicit ViewedHotelsList(RecentHotelsViewController &screen);

    RecentsDescription listDescription() const override;
    void rebuild() override;
    void select(const IndexPath &path) override;
    bool isEmpty() const override { return displayingHotels_.empty(); }

private:
    HotelCollection collection() const;

    void remove(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(displayingHotels_.size()); }

    // Row n shows entry n, so remove() must change this before it deletes the table row.
    RecentHotels displayingHotels_;
    // Its callback reloads the table, which reads displayingHotels_ again.
    RecentHotelPrices prices_;
};

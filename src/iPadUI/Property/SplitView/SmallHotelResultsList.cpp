/*
 * Shows the relevant search results in a table and marks the property whose page is open. The rows
 * come from hotels_, a copy of the results that is renewed together with the table whenever the
 * results, the currency, the distance unit or the wish list change. The mark is kept as an ID, not
 * as a row, so it survives a new order or a filter. A press is passed to the callback, which
 * decides what to open.
 */
#include "iPadUI/Property/SplitView/SmallHotelResultsList.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "iPadUI/Results/Cells/SmallHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

SmallHotelResultsList::SmallHotelResultsList(Selection didSelectHotel) : didSelectHotel_(std::move(didSelectHotel))
{
    // A link opens the page without the results screen, which would search again for another account or other dates.
    if (!HotelResults::instance().isLoading())
        ResultsListUpdater::searchAgainIfOutdated();
    changes_.on(UserProfileChangedNotification, ResultsListUpdater::searchAgainIfOutdated);
    hotels_ = HotelResults::instance().allRelevant();
    table_->registerCellReuseIdentifier(SmallHotelCell::identifier, [] { return std::make_shared<SmallHotelCell>(); });
    table_->setRowHeight(UITableViewAutomaticDimension);
    table_->setEstimatedRowHeight(110);
    table_->setSeparatorColor(QColor(164, 194, 238));
    table_->setTableFooterView(std::make_shared<UIView>());
    table_->setScrollsToTop(false);
    table_->setDataSource(this);
    table_->setDelegate(this);
    changes_.on({HotelResultsDidChangeRelevantNotification, HotelResultsDidFinishParsingNotification,
                 RZCurrencyUniChange, RZDistanceUnitChange, RZWishListDidChange},
                [this] { reloadData(); });
}

void SmallHotelResultsList::reloadData()
{
    hotels_ = HotelResults::instance().allRelevant();
    table_->reloadData();
}

void SmallHotelResultsList::markHotelWithId(qint64 id)
{
    markedId_ = id;
    // Reloads all rows, since the old mark has to go as well as the new one appear.
    table_->reloadData();
}

// Searches by ID each time, because rows move with the results. The third property gives row 2 of
// section 0 and is numbered 3 in its cell.
IndexPath SmallHotelResultsList::markedRow() const
{
    const auto marked = std::ranges::find_if(hotels_, [&](const auto &hotel) { return hotel->hotel_id == markedId_; });
    return marked == hotels_.end() ? IndexPath() : IndexPath{0, int(marked - hotels_.begin())};
}

void SmallHotelResultsList::scrollToMarkedHotel()
{
    table_->scrollToRowAtIndexPath(markedRow(), UITableViewScrollPosition::None, false);
}

void SmallHotelResultsList::reloadMarkedHotel()
{
    // There is nothing to reload if the marked property isn't in the list.
    if (const IndexPath row = markedRow())
        table_->reloadRowsAtIndexPaths({row}, UITableViewRowAnimation::None);
}

std::shared_ptr<UITableViewCell> SmallHotelResultsList::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                       const IndexPath &path)
{
    const auto cell = table_->dequeueReusableCellWithIdentifier<SmallHotelCell>(SmallHotelCell::identifier);
    cell->setHotel(hotels_[path.row]);
    cell->setNumber(path.row + 1);
    cell->setHotelSelected(hotels_[path.row]->hotel_id == markedId_);
    return cell;
}

void SmallHotelResultsList::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    table_->deselectRowAtIndexPath(path, false);
    // Passes a copy of the pointer, because the callback may lead to reloadData, which replaces
    // hotels_ and would leave a reference to its element dangling.
    didSelectHotel_(std::shared_ptr(hotels_[path.row]));
}

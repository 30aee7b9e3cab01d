/*
 * Runs the business summary of a property. A data source supplies the rows and headers, while the
 * controller adds the button to the room list and reacts to taps. The table is set up once when
 * the view loads; after that, notifications can replace the hotel, and the footer is decided again
 * whenever the screen appears.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessSummaryController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessSummaryDataSource.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/RZCTAFooterView.h"

RZHotelBusinessSummaryController::RZHotelBusinessSummaryController(std::shared_ptr<Hotel> hotel)
    : UITableViewController(UITableViewStyle::Grouped), hotel_(std::move(hotel))
{
    showTranslation(*this, "ios_business_travelers_summary_header");
}

void RZHotelBusinessSummaryController::viewDidLoad()
{
    UITableView &table = *tableView();
    table.setBackgroundColor(Qt::white);
    table.setBounces(false);
    table.setSeparatorInset({});
    table.setSeparatorColor(resvanaGrayColor05());
    // Has to exist before showRows(), which makes it the delegate of the data source. Through it,
    // later changes of the rows reach the table.
    tableUpdates_ = std::make_shared<RZDefaultDataSourceDelegate>(table);
    showRows();
    // Only the pointer is exchanged. The rows are not rebuilt here, but the footer and the screens
    // opened from now on use the newer hotel.
    hotelUpdates_ = NotificationCenter::observe(HotelWasUpdatedNotification, [this](const Notification &update) {
        const auto newer = std::dynamic_pointer_cast<const Hotel>(update.object);
        // The cast gives null if the notification carries something other than a hotel. An update
        // of a hotel that doesn't equal this one is ignored too.
        if (newer && *newer == *hotel_)
            hotel_ = std::const_pointer_cast<Hotel>(newer);
    });
}

void RZHotelBusinessSummaryController::showRows()
{
    dataSource_ = std::make_shared<RZHotelBusinessSummaryDataSource>(hotel_);
    // The delegate belongs to the source and not to the table, so each new source needs it again.
    dataSource_->setDelegate(tableUpdates_);
    dataSource_->registerReusableViewsWithTableView(*tableView());
    tableView()->setDataSource(dataSource_);
}

void RZHotelBusinessSummaryController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    // Decided at each appearance, because the hotel may have been replaced since the last one.
    // Only a sold-out property without rooms has no footer.
    tableView()->setTableFooterView(!hotel_->soldout || hasRooms() ? std::make_shared<RZCTAFooterView>(guarded(
                                                                         this, [this] { actionAvailability(); }))
                                                                   : nullptr);
}

// Only a search states the number of rooms.
bool RZHotelBusinessSummaryController::hasRooms() const
{
    // Any of the three signs is enough. Outdated offers count as rooms even if the list is empty,
    // and so does a number from the search when no rooms have been loaded.
    return !hotel_->rooms().empty() || hotel_->areOffersOutdated() || hotel_->availableRooms > 0;
}

void RZHotelBusinessSummaryController::actionAvailability()
{
    // Checked again at the tap, since the hotel may have changed after the footer was made.
    if (Device::isTablet() || hotel_->soldout || !hasRooms())
        return;
    // Comes before the room list is opened, so that the list starts with cleared counts.
    Resvana::currentResvana()->clearBookedCountForAllRooms();
    GoogleAnalyticsHelper::trackEvent("hp_open_rooms_list_base", "hotel_navigation");
    open(*this, AvailabilityRoute{hotel_});
}

std::shared_ptr<UIView> RZHotelBusinessSummaryController::tableViewViewForHeaderInSection(UITableView &table,
                                                                                          int section)
{
    // UITableView asks its delegate for headers, but here they belong to the data source, so this
    // call and the one for the height are passed on.
    return dataSource_->tableViewViewForHeaderInSection(table, section);
}

double RZHotelBusinessSummaryController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    return dataSource_->tableViewHeightForHeaderInSection(table, section);
}

void RZHotelBusinessSummaryController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The link is recognised by its type, as its position depends on how many review rows the
    // hotel has.
    if (dataSource_->cellTypeForRowAtIndexPath(path) == RZBusinessSummaryRowType::ReadAllReviews) {
        EventLog::skrell("open_business_review_page");
        open(*this, HotelReviewsRoute{hotel_, {HotelReviewSelection::Kind::BusinessTravellers}});
    }
    // Done for every row, also after opening the reviews, so that the link isn't still highlighted
    // when the user returns.
    table.deselectRowAtIndexPath(path, true);
}

/*
 * Shows the business amenities of a property as a table with one section. The rows and their data
 * source are made anew each time they are shown, which brings in the texts of the current
 * language.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessFacilitiesController.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSectionDataSource.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRows.h"

RZHotelBusinessFacilitiesController::RZHotelBusinessFacilitiesController(const std::shared_ptr<Hotel> &hotel)
    : UITableViewController(UITableViewStyle::Grouped), hotel_(hotel)
{
    showTranslation(*this, "ios_bb_hp_facilities_header");
}

void RZHotelBusinessFacilitiesController::showRows()
{
    dataSource_ = std::make_shared<BusinessSectionDataSource>(QString(), amenityRows(*hotel_));
    // Done for every new source and before the table receives it, as the table may then ask for
    // cells.
    dataSource_->registerReusableViewsWithTableView(*tableView());
    tableView()->setDataSource(dataSource_);
}

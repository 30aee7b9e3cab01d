#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessFacilitiesController.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSectionDataSource.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRows.h"

RZHotelBusinessFacilitiesController::RZHotelBusinessFacilitiesController(const std::shared_ptr<Hotel> &hotel)
    : UITableViewController(UITableViewStyle::Grouped), hotel_(hotel)
{
    showTranslation(*this, "ios_bb_hp_facilities_header");
    reloadWithLanguage(*this);
}

void RZHotelBusinessFacilitiesController::viewDidLoad()
{
    dataSource_ = std::make_shared<BusinessSectionDataSource>(QString(), amenityRows(*hotel_));
    dataSource_->registerReusableViewsWithTableView(*tableView());
    tableView()->setDataSource(dataSource_);
}

/*
 * Builds the property page's rows from one made-up property, so they can be viewed without a
 * search or a server. The table rows come first, then the views for tablets, and last the map row,
 * each group under its own card. Every view is filled before it goes into the sheet.
 */
#include "UI/PropertyPage/Catalogue/Pages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/PropertyPage/Benefits/RZBenefitsCell.h"
#include "UI/PropertyPage/Description/HotelDescriptionView.h"
#include "UI/PropertyPage/Location/RZHotelMapTableViewCell.h"
#include "UI/PropertyPage/Price/CheckInDateCell.h"
#include "UI/PropertyPage/Price/HotelPriceCell.h"
#include "UI/PropertyPage/Titles/BlueNotificationView.h"
#include "UI/PropertyPage/Titles/HotelTitleCell.h"
#include "UI/PropertyPage/Titles/RZHotelHighlightsCell.h"

// Sets only the fields given here. The rest keep their defaults, so rows must cope with a property
// that has little data.
static void fillSampleHotel(Hotel &hotel)
{
    hotel.name = "Hotel Aurora";
    hotel.address = "Rua das Flores 12";
    hotel.cityName = "Lisbon";
    hotel.info =
        "A restored town house on a quiet street, five minutes from the river. Breakfast is served on the roof.";
}

static void addRows(CatalogueSheet &sheet, const Hotel &hotel)
{
    const auto title = std::make_shared<HotelTitleCell>();
    title->setHotel(hotel);
    const auto highlight = std::make_shared<RZHotelHighlightsCell>("中文", "The staff speak Chinese");
    const auto soldOut = std::make_shared<HotelPriceCell>();
    // The sample property is given no rooms, while the options report availability.
    soldOut->setupCell(hotel, {.hasAvailability = true});
    const auto dates = std::make_shared<CheckInDateCell>(nullptr, nullptr, CheckInDateCell::Format::Simple);
    dates->setupCell();
    const auto benefits = std::make_shared<RZBenefitsCell>();
    benefits->setBenefitItemViewTypes({LumaroBenefit::Discount, LumaroBenefit::LateCheckout});
    sheet.card("Rows");
    // The list is in the order in which the rows were created above.
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{title, highlight, soldOut, dates, benefits}));
}

void showPropertyPageRows(CatalogueSheet &sheet)
{
    // The property lives only until this function returns, so the views must take what they need
    // from it during setup.
    Hotel hotel;
    fillSampleHotel(hotel);
    addRows(sheet, hotel);

    const auto description = std::make_shared<HotelDescriptionView>();
    description->setHotel(hotel);
    const auto visitors = std::make_shared<BlueNotificationView>();
    visitors->contentLabel()->setText("4 people are looking");
    sheet.card("On tablets");
    sheet.add(description);
    sheet.add(visitors, 36);

    // A plain coloured view takes the map's place, which keeps a real map out of the catalogue.
    // The row's action does nothing.
    const auto map = std::make_shared<UIView>();
    map->setBackgroundColor(resvanaGreenColor05());
    const auto mapRow = std::make_shared<RZHotelMapTableViewCell>(map, [] {});
    mapRow->setShowLabel(true);
    sheet.card("Map row");
    sheet.add(mapRow, 100);
}

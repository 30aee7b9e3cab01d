/*
 * Puts one invented hotel on property cards of different styles, so that what differs between two
 * cards comes from the style and not from the data. The simplified cards share a single heading,
 * while the full cards get one heading per style.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Cards/RUIPropertyCardView.h"
#include "UI/DesignSystem/Cards/RUISimplifiedHotelCardView.h"

static Hotel exampleHotel()
{
    Hotel hotel;
    hotel.name = "Harbour House";
    hotel.address = "12 Harbour Street";
    hotel.zip = "VLT 1061";
    hotel.cityName = "Valletta";
    hotel.city_id = -1;
    hotel.hotel_class = HotelClass(3.5f);
    hotel.preferred = true;
    hotel.reviewScore = 9.1f;
    hotel.reviewCount = 214;
    hotel.picture60URLs = {{.ID = 1, .URL = QUrl("bundle://placeholderroomsnew1")}};
    return hotel;
}

void showPropertyCards(CatalogueSheet &sheet)
{
    const Hotel hotel = exampleHotel();
    sheet.card("In a wishlist");
    using enum RUISimplifiedHotelCardViewStyle;
    // The comment is set for all three styles, not just Commented, so the loop needs no special
    // case.
    for (const auto style : {Plain, Wishlist, Commented}) {
        const auto card = std::make_shared<RUISimplifiedHotelCardView>(style);
        card->labelComment()->setText("For the week after the wedding");
        card->configureWithHotel(hotel);
        sheet.add(card);
    }
    // Pairs a heading with its style. A further line here is enough to show another style, as the
    // loop below takes both from the table.
    const std::pair<const char *, RUIPropertyCardStyle> styles[] = {
        {"Search result", RUIPropertyCardStyle::SearchResult},
        {"Recently viewed", RUIPropertyCardStyle::RecentlyViewed},
        {"List", RUIPropertyCardStyle::List},
        {"Review", RUIPropertyCardStyle::Review},
    };
    for (const auto &[name, style] : styles) {
        const auto card = std::make_shared<RUIPropertyCardView>(style);
        card->configureWithHotel(hotel);
        sheet.card(name);
        sheet.add(card);
    }
}

/*
 * Fills a catalogue page with the three kinds of wishlist row, each under a card of its own. All
 * rows show the same made-up property, built anew for each by exampleOffer, so that differences on
 * screen come from the cell, its style or the sold-out state. The cells get their content before
 * they are put into a static table.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "iPhoneUI/ViewControllers/Wishlists/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZListHotelSSVCell.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZWishListHotelCell.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZWishlistItemCell.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/WishlistNoteView.h"

namespace {

const QString note = QStringLiteral("Ask for a room at the back");

std::shared_ptr<Hotel> exampleOffer(bool soldout)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Harbour House";
    hotel->address = "12 Harbour Street";
    hotel->cityName = "Valletta";
    hotel->city_id = -1;
    hotel->hotel_class = HotelClass(4.0f);
    hotel->preferred = true;
    hotel->reviewScore = 9.1f;
    hotel->reviewCount = 214;
    hotel->currencyCode = CurrencyCode("EUR");
    hotel->searchedMinPrice = Price{.amount = 90};
    hotel->fullPrice = 120;
    // Agrees with the prices above: 90 instead of 120 is 1 - 90 / 120 = 0.25 off.
    hotel->discountRate = 0.25;
    hotel->isSmartDeal = true;
    hotel->soldout = soldout;
    hotel->lastReservationText = "The last room was reserved an hour ago";
    hotel->picture60URLs = {{.ID = 1, .URL = QUrl("bundle://placeholderroomsnew1")}};
    return hotel;
}

// A sold-out row gets an empty note, so the page also shows the invitation to write one.
std::shared_ptr<UITableViewCell> hotelRow(RZWishListHotelCell::Style style, bool soldout = false)
{
    const auto cell = std::make_shared<RZWishListHotelCell>(style);
    cell->setHotel(exampleOffer(soldout));
    cell->noteView()->setNote(soldout ? QString() : note);
    return cell;
}

} // namespace

void showWishlistRows(CatalogueSheet &sheet)
{
    using enum RZWishListHotelCell::Style;
    const auto item = std::make_shared<RZWishlistItemCell>();
    item->configureWithHotel(*exampleOffer(false), note);
    sheet.card("With a button for the note");
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{item}));

    sheet.card("Like a search result");
    // The same offer three times: with price and deals, without them because of the style, and
    // without them because it is sold out.
    sheet.add(std::make_shared<StaticRowsTable>(
        StaticRowsTable::Cells{hotelRow(Offer), hotelRow(ListEntry), hotelRow(Offer, true)}));

    const auto serverDriven = std::make_shared<RZListHotelSSVCell>();
    serverDriven->setHotel(exampleOffer(false));
    serverDriven->setNote(note);
    sheet.card("With a layout from the server");
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{serverDriven}));
}

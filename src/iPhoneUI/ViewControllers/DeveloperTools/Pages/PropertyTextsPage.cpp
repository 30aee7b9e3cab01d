/*
 * Shows the attributed texts made from a hotel, a stay and a group of guests. harbourHouse
 * supplies the same starting hotel to both functions that need one. showPropertyTexts then changes
 * its own copy between labels, so the order of its lines matters: a text shows the hotel as it is
 * at that moment. The reservation works on a separate hotel and does not see those changes.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Properties/GuestAttributedTexts.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/Properties/ResvanaAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> labelWith(const AttributedString &text)
{
    const auto label = std::make_shared<UILabel>();
    // Zero means no limit on the number of lines, so long texts wrap instead of being cut off.
    label->setNumberOfLines(0);
    label->setAttributedText(text);
    return label;
}

static Hotel harbourHouse()
{
    Hotel hotel;
    hotel.name = "Harbour House";
    hotel.hotel_class = HotelClass(3.5f);
    hotel.preferred = true;
    hotel.currencyCode = CurrencyCode("EUR");
    // Takes its currency from the hotel, so currencyCode has to be set before this line.
    hotel.searchedMinPrice = Price{210, hotel.currencyCode};
    return hotel;
}

static void addReservationTexts(CatalogueSheet &sheet)
{
    const auto hotel = std::make_shared<Hotel>(harbourHouse());
    const auto room = std::make_shared<RZRoomBlock>();
    room->blockId = "catalogue";
    // The second entry is twice the first, 210 and then 420, in line with the two rooms booked
    // below.
    room->incrementalPrice = {{210, hotel->currencyCode}, {420, hotel->currencyCode}};
    room->maxPersons = 2;
    hotel->setRooms({room});
    Resvana stay;
    stay.setHotel(hotel);
    // Refers to the room that was handed to the hotel above, so the stay and its hotel speak of
    // the same block.
    stay.setBookedCount(2, *room);
    sheet.card("Reservation");
    sheet.add(labelWith(hotelNameAndStarsStr(stay)));
    sheet.add(labelWith(
        nightsAndRoomsUpToGuestsAttributedString(stay, {.font = resvanaBody()}, {.font = resvanaBodyBold()})));
}

void showPropertyTexts(CatalogueSheet &sheet)
{
    Hotel hotel = harbourHouse();
    sheet.card("Names");
    sheet.add(labelWith(nameWithIcons(hotel)));
    sheet.add(labelWith(nameWithIconsRecents(hotel)));
    sheet.add(labelWith(attributedHotelNameStringWithTextColor(hotel, resvanaNavyBlueColor(), resvanaTitle())));
    // Replaces the class of 3.5 for the texts from here on; the three names above were already
    // made with the old one.
    hotel.hotel_class = HotelClass(4, true);
    sheet.add(
        labelWith(attributedHotelNameAndRatingStringWithTextColor(hotel, resvanaGrayColor01(), resvanaBody(), false)));

    sheet.card("Prices");
    sheet.addNamed("Lowest", labelWith(minPriceFormatted(hotel)));
    // This text and the next two are fixed strings that show a style. They do not follow the
    // hotel's price of 210.
    sheet.addNamed("Reduced", labelWith(attributedPriceStringForString("€180", true)));
    sheet.addNamed("Otherwise", labelWith({"€240", defaultRackRateStyle()}));
    sheet.addNamed("For members", labelWith({"€210", lumaroStrikethroughRateStyle()}));
    sheet.addNamed("For the stay", labelWith(priceStringWithNumberOfNights(hotel, 3)));
    // The only difference between "For the stay" and "Nearly gone": both make the same call for 3
    // nights, the second with 2 rooms left.
    hotel.availableRooms = 2;
    sheet.addNamed("Nearly gone", labelWith(priceStringWithNumberOfNights(hotel, 3)));

    addReservationTexts(sheet);

    // One group feeds both texts, so the plain description and the one with icons can be compared.
    const RZGuestInfo family(2, 2, {5});
    sheet.card("Guests");
    sheet.add(CatalogueSheet::label(localizedDescriptionString(family), resvanaBody(), resvanaNavyBlueColor()));
    sheet.add(labelWith(numberOfGuestsAttributedIconsText(family, resvanaBody(), resvanaNavyBlueColor())));
}

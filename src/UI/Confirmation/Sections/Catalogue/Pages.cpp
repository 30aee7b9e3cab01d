/*
 * Puts the views of a reservation confirmation on a catalogue sheet, grouped under titled cards. A
 * single sample reservation is built first and passed to the views that need one, so dates, hotel
 * and prices agree from card to card. Where a view takes a presenter or a delegate it gets null,
 * so the sheet shows how the parts look rather than what they lead to.
 */
#include "UI/Confirmation/Sections/Catalogue/Pages.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Confirmation/CustomerService/RZReviewPrimerView.h"
#include "UI/Confirmation/Sections/Guide/ResvanaConfirmationGuideSectionView.h"
#include "UI/Confirmation/Sections/Help/ResvanaConfirmationHelpSectionView.h"
#include "UI/Confirmation/Sections/Info/CheckinOutDatesView.h"
#include "UI/Confirmation/Sections/Info/RoomReservationPricesView.h"
#include "UI/Confirmation/Sections/Property/ResvanaConfirmationHotelDetailSectionView.h"
#include "UI/Confirmation/Sections/RZResvanaConfirmationTopView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationRateShareView.h"
#include "UI/Confirmation/Survey/NPSFreeTextView.h"
#include "UI/Confirmation/Survey/NPSScoreView.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The hotel has to be created before its fields are filled, and it can't be left out: the guide
// and help sections dereference it without a check.
static std::shared_ptr<RZCompletedResvana> sampleConfirmation()
{
    const CurrencyCode euro("EUR");
    auto resvana = std::make_shared<RZCompletedResvana>();
    resvana->resvana_id = "1234567890";
    resvana->resvana_pincode = "4821";
    // Counted from today, so the stay is still to come whenever the catalogue is opened: on 1
    // March it runs from 15 to 18 March.
    resvana->checkin = Calendar::today().addDays(14);
    resvana->checkout = resvana->checkin.addDays(3);
    resvana->hotel = std::make_shared<Hotel>();
    resvana->hotel->name = "Casa do Rio";
    resvana->hotel->address = "Rua das Flores 12";
    resvana->hotel->email = "rio@hotel.example";
    resvana->hotel->hotel_class = HotelClass(4);
    resvana->hotel->currencyCode = euro;

    RZRoomBlock room;
    room.blockId = "1";
    room.name = "Double room";
    room.currencyCode = euro;
    // The amounts rise by 240 a step, with as many entries as there are rooms booked below.
    room.incrementalPrice = {{240, euro}, {480, euro}, {720, euro}};
    resvana->setBookedCount(3, room);
    resvana->setCancelledForRoom(room, 1);
    return resvana;
}

void showConfirmationParts(CatalogueSheet &sheet)
{
    const auto resvana = sampleConfirmation();
    sheet.card("Survey");
    sheet.add(std::make_shared<NPSScoreView>(resvanaSubtitle(), resvanaBodyLight()));
    sheet.add(std::make_shared<NPSFreeTextView>(8));

    sheet.card("Greetings");
    sheet.add(std::make_shared<RZResvanaConfirmationTopView>("Ada", "ada@mail.example", resvana->hotel->name));
    sheet.add(std::make_shared<RZReviewPrimerView>());

    sheet.card("Dates and prices");
    // Both sizes get the same dates. The empty check-out time shows a tile with the weekday alone.
    for (const auto size : {CheckinOutDatesView::DatesSize::Big, CheckinOutDatesView::DatesSize::Smaller}) {
        const auto dates = std::make_shared<CheckinOutDatesView>(size);
        dates->setCheckinDate(resvana->checkin, "15:00");
        dates->setCheckoutDate(resvana->checkout, {});
        sheet.add(columnOf({dates}, 0, UIStackViewAlignment::Center));
    }
    sheet.add(std::make_shared<RoomReservationPricesView>(*resvana));

    sheet.card("City guide");
    // Without a presenter, a tap on this section does nothing.
    sheet.add(std::make_shared<ResvanaConfirmationGuideSectionView>(*resvana, nullptr));

    sheet.card("Sections");
    sheet.add(std::make_shared<ResvanaConfirmationHotelDetailSectionView>(*resvana, nullptr));
    sheet.add(std::make_shared<ResvanaConfirmationHelpSectionView>(resvana, nullptr));
    sheet.add(std::make_shared<ResvanaConfirmationRateShareView>(nullptr));
}

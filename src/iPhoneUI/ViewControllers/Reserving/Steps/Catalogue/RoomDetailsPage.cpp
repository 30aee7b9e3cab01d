/*
 * Fills a catalogue sheet with samples of the room details cell and the member's discount line.
 * Both are built from made-up reservations in memory, so no property has to be loaded.
 * showRoomDetailsCell() puts each sample on its own card, the cell at its fixed expected height.
 */
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/ResvanaDetailIPad.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Overview/OverviewPriceLines.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/RoomDetails/RoomDetailsTableViewCell.h"

#include "iPhoneUI/ViewControllers/Reserving/Steps/Catalogue/Pages.h"

static std::shared_ptr<UIView> memberDiscountLine()
{
    const CurrencyCode euro("EUR");
    const auto room = std::make_shared<RZRoomBlock>();
    room->blockId = "catalogue";
    room->currencyCode = euro;
    // 180 is below the noLumaroMinRate of 200 set further down, so the sample has a gap of 20 EUR
    // between its two rates.
    room->incrementalPrice = {{180, euro}};
    room->isLumaroDeal = true;
    room->noLumaroMinRate = 200;
    const auto hotel = std::make_shared<Hotel>();
    hotel->setRooms({room});
    Resvana stay;
    stay.setHotel(hotel);
    stay.setBookedCount(1, *room);

    // The switch is on only while the line is built, so what the catalogue builds afterwards finds
    // it off.
    LoyaltySwitches::current().strikethroughRates = true;
    const auto line = overviewLumaroDiscountLine(stay);
    LoyaltySwitches::current().strikethroughRates = false;
    return line;
}

void showRoomDetailsCell(CatalogueSheet &sheet)
{
    const auto stay = std::make_shared<Resvana>();
    const ResvanaDetailBase::Definition guestName{.fieldName = FieldName::guestName, .type = ResvanaDetailType::Name};
    const auto cell = std::make_shared<RoomDetailsTableViewCell>();
    cell->guestNameCell()->setDetailLeft(std::make_shared<ResvanaDetailIPad>(guestName, stay));
    cell->guestNameCell()->setLeftInput("Ada Byron");
    cell->configureWithRoom(*stay, RZRoomBlock(), 0);
    sheet.card();
    sheet.add(cell, RoomDetailsTableViewCell::expectedHeight);
    sheet.card("Member's discount");
    sheet.add(memberDiscountLine());
}

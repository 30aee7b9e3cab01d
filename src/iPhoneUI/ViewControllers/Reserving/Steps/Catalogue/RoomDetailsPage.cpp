#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/ResvanaDetailIPad.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/RoomDetails/RoomDetailsTableViewCell.h"

#include "iPhoneUI/ViewControllers/Reserving/Steps/Catalogue/Pages.h"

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
}

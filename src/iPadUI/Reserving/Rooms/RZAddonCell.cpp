/*
 * Builds the table row for one room extra: its title and price beside a switch. The switch starts
 * from the extras active in the booked room and writes each change straight to the reservation.
 */
#include "iPadUI/Reserving/Rooms/RZAddonCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The server's detail needn't name the extra: "For children up to 2 years".
static QString addonTitle(const RoomAddon &addon)
{
    // Case counts. With the label "Cot", the detail "Cot for a baby" stands alone, and an empty
    // detail gives "Cot", as trimming removes the line break.
    if (addon.labelDetailed.contains(addon.label))
        return addon.labelDetailed;
    return (addon.label + '\n' + addon.labelDetailed).trimmed();
}

RZAddonCell::RZAddonCell(const RoomAddon &addon, const std::shared_ptr<Resvana> &stay,
                         const std::shared_ptr<const RZRoomBlock> &room, size_t roomIndex)
{
    // The room must be booked at this index, as the result is dereferenced at once.
    const BookedRoomInstance &booked = *stay->bookedRoomInstanceForRoom(*room, roomIndex);
    const auto title = styledLabel(addonTitle(addon), resvanaBody(), resvanaNavyBlueColor(), 0);
    const auto price = styledLabel(addon.priceStringWithNumberOfGuests(booked.numberOfGuests, stay->numberOfNights()),
                                   resvanaBodyMedium(), resvanaGrayColor01(), 0);

    const auto toggle = std::make_shared<SwitchControl>();
    toggle->yesNoSwitch()->setAccessibilityLabel(title->text());
    toggle->setOn(booked.activeAddonIdentifiers.contains(addon.ID));
    // Captures copies and shared pointers, as the references passed in may be gone when the switch
    // is used.
    toggle->setValueChangedHandler([stay, room, roomIndex, id = addon.ID](SwitchControl &control) {
        if (control.isOn())
            stay->activateAddonWithId(id, *room, roomIndex);
        else
            stay->deactivateAddonWithId(id, *room, roomIndex);
    });

    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto row = rowOf({columnOf({title, price}, 2), toggle}, 16, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {14, 15, 14, 15});
    // Pins the switch's width, so the texts take up the rest of the row.
    activate({toggle->width() == YesNoSwitch::size.width()});
}

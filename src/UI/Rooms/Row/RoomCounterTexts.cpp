/*
 * Words the room counter for the eye and for screen readers. RoomCountControl shows the text of
 * selectedRoomsText() in its label and hands that label's text on to labelCounterButtons(), so
 * what is read aloud matches what is shown.
 */
#include "UI/Rooms/Row/RoomCounterTexts.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"

QString selectedRoomsText(const Resvana &stay, const RZRoomBlock &room)
{
    const QString total = formatPriceConverted(room.currencyCode, totalPriceForRoom(stay, room));
    return QString("%1 (%2)").arg(stay.bookedCountForRoom(room)).arg(total);
}

// The label names the action and the offer, the value tells the current selection. Both buttons
// get the same value, so the count is known from either one.
void labelCounterButtons(UIButton &remove, UIButton &add, const RZRoomBlock &room, const QString &selected)
{
    remove.setAccessibilityLabel(translatedStringForTag("room_list_remove_room_named", room.name));
    add.setAccessibilityLabel(translatedStringForTag("room_list_add_room_named", room.name));
    for (UIButton *const button : {&remove, &add})
        button->setAccessibilityValue(selected);
}

/*
 * Wraps a DirectBookView in a cell and sets up its button for one of four cases. Reserve and
 * AddRoom differ in the title, NotAvailable disables the button, and Hidden removes it from the
 * layout.
 */
#include "UI/RoomInfo/Cells/RZRoomInfoDirectBookCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "UI/RoomInfo/Cells/DirectBookView.h"

RZRoomInfoDirectBookCell::RZRoomInfoDirectBookCell(const Resvana &stay, const RZRoomBlock &room, Button button,
                                                   std::function<void()> bookRoomButtonTapped)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto content = std::make_shared<DirectBookView>(stay, room);
    UIButton &bookButton = content->bookRoomButton();
    bookButton.setTitle(translatedStringForTag(button == Button::AddRoom ? "add_room"_tag : "ios_bp_cta_reserve"_tag));
    // Shown in place of the title above while the button is disabled, so NotAvailable needs no
    // case of its own there.
    bookButton.setTitle(translatedStringForTag("not_available"), StateDisabled);
    bookButton.setEnabled(button != Button::NotAvailable);
    // Set before the content is handed over, since the button's visibility changes the content's
    // height.
    bookButton.setHidden(button == Button::Hidden);
    bookButton.onTap(std::move(bookRoomButtonTapped));
    setContent(content);
}

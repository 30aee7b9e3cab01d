/*
 * Chooses fonts and colours for an offer's texts from a single flag, whether the background is
 * dark. forRoom() works the flag out from the current reservation and the offer; the other styles
 * derive from it. The flag is fixed at construction, so a changed selection needs a new style.
 */
#include "UI/Rooms/Texts/RZRoomBlockStringStyle.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Rooms/RoomSelection.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Texts/IconParagraph.h"

// A selection darkens an offer only while the counter is in use; under the modal experiment the
// reservation isn't even read. A flash deal gets the dark style in both cases, unless the deals
// icon is enabled.
RZRoomBlockStringStyle RZRoomBlockStringStyle::forRoom(const RZRoomBlock &room)
{
    const bool isChosen =
        !modalRoomSelectionExperimentActive() && Resvana::currentResvana()->bookedCountForRoom(room) > 0;
    return RZRoomBlockStringStyle(isChosen || showFlashDealStyleForRoom(room));
}

bool RZRoomBlockStringStyle::showFlashDealStyleForRoom(const RZRoomBlock &room)
{
    return room.isFlashDeal && !RZDealsTubeIcon::isEnabled();
}

TextAttributes RZRoomBlockStringStyle::title() const
{
    return {.font = Device::isTablet() ? resvanaTitle() : resvanaSubtitleMedium(),
            .color = whiteOr(resvanaBrightBlueColor())};
}

// Shared by adults and children, which differ only in size. The writing direction is set because
// the text starts with icons.
TextAttributes RZRoomBlockStringStyle::occupancy(double size) const
{
    return {.font = resvanaFontWithSize(size),
            .color = isDark_ ? resvanaYellowColor() : resvanaNavyBlueColor(),
            .paragraphStyle = iconParagraphStyle()};
}

TextAttributes RZRoomBlockStringStyle::alert() const
{
    // The brand's red is unreadable on the dark backgrounds.
    return {.font = resvanaBody(), .color = isDark_ ? resvanaRedColor05() : resvanaRedColor()};
}

TextAttributes RZRoomBlockStringStyle::basic() const
{
    return {.font = resvanaBody(), .color = whiteOr(resvanaNavyBlueColor())};
}

TextAttributes RZRoomBlockStringStyle::accented() const
{
    return {.font = resvanaBodyMedium(), .color = whiteOr(resvanaGreenColor())};
}

/*
 * Fills the section's content with one row view for each room that reservedRooms() finds in the
 * booking, in that order. All rows get the same ExpandedParts, so they share one record of it.
 */
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomsSectionView.h"

#include "Core/Confirmation/Summary/ReservedRoom.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomReservationView.h"
#include "UI/Confirmation/Sections/SectionParts.h"

ResvanaConfirmationRoomsSectionView::ResvanaConfirmationRoomsSectionView(
    const RZCompletedResvana &resvana, const std::shared_ptr<ExpandedParts> &expandedParts)
{
    std::vector<std::shared_ptr<UIView>> roomViews;
    // The number is taken before the push: with no views yet the room is 1, with one view it is 2.
    for (const ReservedRoom &room : reservedRooms(resvana))
        roomViews.push_back(
            std::make_shared<ResvanaConfirmationRoomReservationView>(room, int(roomViews.size()) + 1, expandedParts));
    addFillingSubview(*contentView(), separatedColumn(roomViews, sectionBorderColor));
}

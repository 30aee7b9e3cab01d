#pragma once

#include "UI/Confirmation/Sections/CollapsibleView.h"

class UILabel;
struct ReservedRoom;

// A room's photo, name and price. A tap shows its whole description, its charges, its guest and its policies.
class ResvanaConfirmationRoomReservationView : public UIView
{
public:
    // Rooms are numbered from 1.
    ResvanaConfirmationRoomReservationView(const ReservedRoom &room, int number,
                                           const std::shared_ptr<ExpandedParts> &expandedParts);

private:
    std::shared_ptr<UIView> makeHeader(const ReservedRoom &room);
    void updateLabels(bool isExpanded);

    std::shared_ptr<UILabel> titleLabel_, detailsLabel_, priceLabel_, chargesLabel_;
};

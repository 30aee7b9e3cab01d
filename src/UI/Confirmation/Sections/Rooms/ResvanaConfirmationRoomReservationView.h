#pragma once

#include "Platform/Views/UIView.h"

class CollapsibleView;
class UILabel;
struct ReservedRoom;

// A room's photo, name and price. A tap shows its whole description, its charges, its guest and its policies.
class ResvanaConfirmationRoomReservationView : public UIView
{
public:
    // Rooms are numbered from 1.
    ResvanaConfirmationRoomReservationView(const ReservedRoom &room, int number);

private:
    std::shared_ptr<UIView> makeHeader(const ReservedRoom &room);
    void shrinkExpandButtonTapped();
    void updateLabels(bool isExpanded);

    std::shared_ptr<UILabel> titleLabel_, detailsLabel_, priceLabel_, chargesLabel_;
    std::shared_ptr<CollapsibleView> content_;
};

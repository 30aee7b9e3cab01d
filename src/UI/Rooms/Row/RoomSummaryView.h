#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class RZRoomBlock;
class UILabel;
class URLImageView;

// An offer's photo, name, occupancy and highlighted facilities.
class RoomSummaryView : public FrameLayoutView
{
public:
    RoomSummaryView();

    // `countsSelection` subtracts the selected rooms from those that are left.
    void show(const RZRoomBlock &room, bool countsSelection);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    void showPhoto(const RZRoomBlock &room);

    const std::shared_ptr<URLImageView> roomImage_;
    const std::shared_ptr<UILabel> nameLabel_, occupancyLabel_, facilitiesLabel_;
};

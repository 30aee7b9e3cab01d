#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"

// A room's name and price, and a button that opens it. Touches beside the button reach the photo.
class RZRoomInfoGalleryView : public UIView
{
public:
    explicit RZRoomInfoGalleryView(std::function<void()> showRoom);

    void updateWithRoom(const RZRoomBlock &room, int numberOfNights);
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;

private:
    const std::shared_ptr<UILabel> roomNameLabel_, roomPriceLabel_;
    const std::shared_ptr<UIButton> viewRoomButton_ = std::make_shared<UIButton>();
};

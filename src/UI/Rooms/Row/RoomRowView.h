/*
 * Declares the view that joins the parts of an offer's row. The owner sets up the counter first,
 * then calls show(), and calls it again after the selection changes, since the parts take their
 * content only then.
 */
#pragma once

#include "UI/Rooms/Row/RoomCountControl.h"
#include "UI/Rooms/Row/RoomPriceView.h"
#include "UI/Rooms/Row/RoomSummaryView.h"
#include "UI/Rooms/Row/RoomTraitsView.h"

// The content of an offer's row: stacked on a phone, in three columns on a tablet.
class RoomRowView : public FrameLayoutView
{
public:
    explicit RoomRowView(const RoomCountControl::Actions &actions);

    void show(const RZRoomBlock &room, const Hotel &hotel, TravelPurpose purpose);
    // Gives the owner access to setAddsRooms(), which affects the summary as well as the counter.
    RoomCountControl &counter() const { return *counter_; }
    void setSeparatorColor(const QColor &color);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    double arrangeForPhone(const FrameLayout &layout) const;
    double arrangeForTablet(const FrameLayout &layout) const;
    void updateLowestPriceView(const RZRoomBlock &room, const Hotel &hotel);

    const std::shared_ptr<RoomSummaryView> summary_ = std::make_shared<RoomSummaryView>();
    const std::shared_ptr<RoomTraitsView> traits_ = std::make_shared<RoomTraitsView>();
    const std::shared_ptr<RoomPriceView> price_ = std::make_shared<RoomPriceView>();
    const std::shared_ptr<RoomCountControl> counter_;
    const std::array<std::shared_ptr<UIView>, 2> separators_{std::make_shared<UIView>(), std::make_shared<UIView>()};
    // Null while no badge is shown. On a phone it stays null, because show() updates it only on a
    // tablet.
    std::shared_ptr<UIView> lowestViewedPriceView_;
};

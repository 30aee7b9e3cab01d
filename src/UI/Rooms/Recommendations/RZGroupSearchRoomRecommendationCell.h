/*
 * Declares a table cell that recommends rooms to a group, and the delegate that carries out its
 * actions. The cell neither books nor presents anything itself: it hands both tasks to the
 * delegate, along with a reference to itself. Its content comes from setGroupGuestInfo(), whose
 * arguments it keeps so that the content can be rebuilt later.
 */
#pragma once

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Hotel;
class RZGroupSearchRoomRecommendationCell;
class RZRoomBlock;

class RZGroupSearchRoomRecommendationCellDelegate
{
public:
    virtual ~RZGroupSearchRoomRecommendationCellDelegate() = default;
    virtual void bookRecommendedClickedOnRoomRecommendationCell(RZGroupSearchRoomRecommendationCell &cell) = 0;
    // The rectangle is in the cell's coordinates.
    virtual void presentRoomInformationPopoverForRoomBlock(const std::shared_ptr<const RZRoomBlock> &room,
                                                           const QRectF &rect,
                                                           RZGroupSearchRoomRecommendationCell &cell) = 0;
};

// The rooms recommended for a group, on a tablet. Self-sizing; layouts bind to "model".
class RZGroupSearchRoomRecommendationCell : public SSVTableViewCell
{
public:
    explicit RZGroupSearchRoomRecommendationCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                 const QString &reuseIdentifier = {});

    // The delegate is held weakly, so its owner must keep it alive. Without one, taps are tracked
    // but have no other effect.
    void setDelegate(Weak<RZGroupSearchRoomRecommendationCellDelegate> delegate) { delegate_ = std::move(delegate); }
    void setGroupGuestInfo(const RZGuestInfo &guests, std::shared_ptr<const Hotel> hotel, int numberOfNights);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    std::shared_ptr<UIView> makeTotalColumn();
    void rebindModel();
    void reserveButtonClicked();
    void itemTapped(const std::shared_ptr<const RZRoomBlock> &room, const QRectF &rect);

    Weak<RZGroupSearchRoomRecommendationCellDelegate> delegate_;
    RZGuestInfo groupGuestInfo_;
    // Null until setGroupGuestInfo() is called; rebindModel() does nothing while it is.
    std::shared_ptr<const Hotel> hotel_;
    int numberOfNights_ = 0;
    // Kept in the cell because the callback uses the cell.
    Subscription currencyChanges_;
};

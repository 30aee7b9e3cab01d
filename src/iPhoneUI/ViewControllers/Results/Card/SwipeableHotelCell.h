#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelCellSwipeView.h"

class Hotel;
class SwipeableHotelCell;
class UITableView;

class HotelCellSwipeDelegate
{
public:
    virtual ~HotelCellSwipeDelegate() = default;
    virtual void actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) = 0;
    virtual void actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) = 0;
    virtual void actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) = 0;
    virtual void swipeableCellDidChangeIsSwiped(SwipeableHotelCell &, bool /*isSwiped*/) {}
};

// A property's row whose card is covered by actions after a swipe to either side. Another swipe uncovers it.
class SwipeableHotelCell : public RZTableViewCell, public HotelCellSwipeViewDelegate
{
public:
    virtual const std::shared_ptr<Hotel> &hotel() const = 0;
    virtual void setIsFavorite(bool isFavorite) = 0;

    void setSwipeDelegate(Weak<HotelCellSwipeDelegate> delegate) { swipeDelegate_ = std::move(delegate); }
    bool isSwiped() const { return isSwiped_; }
    void setIsSwiped(bool isSwiped, bool animated = false);

    void prepareForReuse() override;
    void setHighlighted(bool highlighted, bool animated) override;

protected:
    explicit SwipeableHotelCell(const QString &reuseIdentifier);

    // The view that the actions cover.
    virtual UIView &cardView() const = 0;
    bool isElementByDefault() const override { return !isSwiped_; }

private:
    void actionFavorite() override;
    void actionShare() override;
    void actionRemove() override;
    void showActions(double duration);
    void hideActions(double duration);

    Weak<HotelCellSwipeDelegate> swipeDelegate_;
    std::shared_ptr<HotelCellSwipeView> swipeView_; // only while it is visible
    bool isSwiped_ = false;
};

// Closes the table's swiped cards, except the sender.
void unswipeTableExceptForSender(UITableView &table, const SwipeableHotelCell *sender = nullptr);
// Reopens the swiped property's card after the reload, so that arriving results don't close it.
void reloadKeepingSwipe(UITableView &table, const std::function<void()> &reload);

/*
 * Covers a result card with actions when it is swiped, and uncovers it again. Swipes, reuse of the
 * cell and the two table functions at the end all go through setIsSwiped(), which changes the
 * state, shows or hides the overlay and then tells the delegate. The overlay reports its taps to
 * this cell, which passes them on to the delegate together with the property.
 */
#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"

SwipeableHotelCell::SwipeableHotelCell(const QString &reuseIdentifier)
    : RZTableViewCell(UITableViewCellStyle::Default, reuseIdentifier)
{
    const auto swipe = std::make_shared<UISwipeGestureRecognizer>();
    swipe->setDirection(SwipeLeft | SwipeRight);
    swipe->addAction([this] {
        // Both directions toggle. Without a property there is nothing to act on, and showActions()
        // would dereference a null pointer.
        if (swipeDelegate_ && hotel())
            setIsSwiped(!isSwiped_, true);
    });
    addGestureRecognizer(swipe);
}

void SwipeableHotelCell::setIsSwiped(bool isSwiped, bool animated)
{
    // Keeps a repeated call from adding a second overlay or telling the delegate twice.
    if (isSwiped == isSwiped_)
        return;
    // The touch that began the swipe may have highlighted the row.
    setHighlighted(false, false);
    isSwiped_ = isSwiped;
    const double duration = animated ? 0.2 : 0;
    if (isSwiped)
        showActions(duration);
    else
        hideActions(duration);
    if (swipeDelegate_)
        swipeDelegate_->swipeableCellDidChangeIsSwiped(*this, isSwiped);
}

// Requires hotel() to be set.
void SwipeableHotelCell::showActions(double duration)
{
    swipeView_ = std::make_shared<HotelCellSwipeView>(this);
    swipeView_->setFrame(cardView().bounds());
    swipeView_->setAutoresizingMask(FlexibleSize);
    // Keeps the screen reader from reaching the card underneath.
    swipeView_->setAccessibilityViewIsModal(true);
    swipeView_->setAlpha(0);
    cardView().addSubview(swipeView_);
    swipeView_->setIsFavorite(LovedHotels::current().hotelIsLoved(*hotel()));
    animate(duration, [this] { swipeView_->setAlpha(1); });
}

void SwipeableHotelCell::hideActions(double duration)
{
    // The member is cleared at once, so a new swipe can create its own overlay while this one
    // fades. The completion block's copy keeps the old one alive until it is removed.
    const auto leaving = std::exchange(swipeView_, nullptr);
    animate(duration, [&] { leaving->setAlpha(0); }, [leaving](bool) { leaving->removeFromSuperview(); });
}

void SwipeableHotelCell::prepareForReuse()
{
    RZTableViewCell::prepareForReuse();
    // Without this, the next property in this cell would start with the overlay open.
    setIsSwiped(false);
}

void SwipeableHotelCell::setHighlighted(bool highlighted, bool animated)
{
    RZTableViewCell::setHighlighted(highlighted && !isSwiped_, animated);
}

// The actions pass a copy of the pointer, because the delegate may reload the table and reuse this cell.

void SwipeableHotelCell::actionFavorite()
{
    if (swipeDelegate_)
        swipeDelegate_->actionFavorite(std::shared_ptr(hotel()), *this);
    // Asks for hotel() anew, as the cell may show another property after the delegate's call.
    setIsFavorite(LovedHotels::current().hotelIsLoved(*hotel()));
}

void SwipeableHotelCell::actionShare()
{
    if (swipeDelegate_)
        swipeDelegate_->actionShareFromSwipe(std::shared_ptr(hotel()), *this);
}

void SwipeableHotelCell::actionRemove()
{
    if (swipeDelegate_)
        swipeDelegate_->actionRemove(std::shared_ptr(hotel()), *this);
}

static std::vector<std::shared_ptr<SwipeableHotelCell>> visibleCards(UITableView &table)
{
    std::vector<std::shared_ptr<SwipeableHotelCell>> cards;
    for (const auto &cell : table.visibleCells()) {
        // Rows of other kinds are skipped.
        if (auto card = std::dynamic_pointer_cast<SwipeableHotelCell>(cell))
            cards.push_back(std::move(card));
    }
    return cards;
}

void unswipeTableExceptForSender(UITableView &table, const SwipeableHotelCell *sender)
{
    for (const auto &card : visibleCards(table)) {
        if (card.get() != sender)
            card->setIsSwiped(false, true);
    }
}

void reloadKeepingSwipe(UITableView &table, const std::function<void()> &reload)
{
    // Owning the property keeps it alive, and its address unique, while the reload replaces the
    // results.
    std::shared_ptr<Hotel> swiped;
    for (const auto &card : visibleCards(table)) {
        if (card->isSwiped())
            swiped = card->hotel();
    }
    reload();
    if (!swiped)
        return;
    // Lays out the new rows first, so that visibleCards() finds them.
    table.layoutIfNeeded();
    for (const auto &card : visibleCards(table))
        card->setIsSwiped(card->hotel() == swiped);
}

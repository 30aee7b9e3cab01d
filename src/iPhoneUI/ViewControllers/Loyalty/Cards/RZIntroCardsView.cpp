/*
 * Lays cards side by side in a paging scroller and turns its offset into a card index.
 * offsetOfCard and rationalCardIndex are inverses and hold the mirroring for right-to-left
 * layouts, so the other methods work with reading order alone.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Cards/RZIntroCardsView.h"

RZIntroCardsView::RZIntroCardsView(std::vector<std::shared_ptr<RZIntroCardView>> cards,
                                   Weak<RZIntroCardsDelegate> delegate)
    : cards_(std::move(cards)), cardsScroller_(std::make_shared<UIScrollView>()), cardsDelegate_(std::move(delegate))
{
    cardsScroller_->setPagingEnabled(true);
    cardsScroller_->setShowsHorizontalScrollIndicator(false);
    for (const auto &card : cards_)
        cardsScroller_->addSubview(card);
    addSubview(cardsScroller_);
}

// The first card lies at the right end in a right-to-left layout.
double RZIntroCardsView::offsetOfCard(double index) const
{
    // With three cards 300 wide, card 0 lies at 0, or at 600 from right to left.
    return bounds().width() * (isRightToLeft() ? double(cards_.size()) - 1 - index : index);
}

double RZIntroCardsView::rationalCardIndex() const
{
    // Before the first layout there is no width to divide by.
    if (bounds().isEmpty())
        return double(currentCardIndex_);
    const double position = cardsScroller_->contentOffset().x() / bounds().width();
    return isRightToLeft() ? double(cards_.size()) - 1 - position : position;
}

void RZIntroCardsView::layoutSubviews()
{
    // A layout without a new size must not pull a swipe back to the current card.
    if (cardsScroller_->frame() == bounds())
        return;
    const QSizeF size = bounds().size();
    // Resizing could report offsets that match no card, so the cards are told once at the end.
    cardsScroller_->setDelegate(nullptr);
    cardsScroller_->setFrame(bounds());
    cardsScroller_->setContentSize({size.width() * double(cards_.size()), size.height()});
    for (size_t i = 0; i < cards_.size(); ++i)
        cards_[i]->setFrame({{offsetOfCard(double(i)), 0}, size});
    cardsScroller_->setDelegate(this);
    scrollToCardIndex(currentCardIndex_, false);
    scrollViewDidScroll(*cardsScroller_);
}

void RZIntroCardsView::scrollToCardIndex(size_t index, bool animated)
{
    // Kept even before the first layout, which then scrolls to it.
    currentCardIndex_ = index;
    cardsScroller_->setContentOffset({offsetOfCard(double(index)), 0}, animated);
}

void RZIntroCardsView::scrollViewDidScroll(UIScrollView &)
{
    const double shown = rationalCardIndex();
    for (size_t i = 0; i < cards_.size(); ++i) {
        const double position = shown - double(i);
        // At 1.25, card 1 gets 0.25 and card 2 gets -0.75.
        if (std::abs(position) < 1 && cards_[i]->cardDidMoveBlock)
            cards_[i]->cardDidMoveBlock(position);
    }
    if (cardsDelegate_)
        cardsDelegate_->cardsViewDidScroll();
}

void RZIntroCardsView::scrollViewDidEndDecelerating(UIScrollView &)
{
    const auto index = size_t(std::clamp(std::lround(rationalCardIndex()), 0l, long(cards_.size()) - 1));
    // Reports a swipe that ends at another card, not one that falls back.
    if (std::exchange(currentCardIndex_, index) != index && cardsDelegate_)
        cardsDelegate_->viewWasMovedToCardAtIndex(index);
}

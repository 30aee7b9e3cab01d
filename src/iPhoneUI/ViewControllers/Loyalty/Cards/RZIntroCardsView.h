#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "iPhoneUI/ViewControllers/Loyalty/Cards/RZIntroCardView.h"

class RZIntroCardsDelegate
{
public:
    virtual ~RZIntroCardsDelegate() = default;
    // A swipe has ended at another card.
    virtual void viewWasMovedToCardAtIndex(size_t index) = 0;
    virtual void cardsViewDidScroll() {}
};

// Pages through cards, each as large as the view. Indices follow the reading direction.
class RZIntroCardsView : public UIView, public UIScrollViewDelegate
{
public:
    RZIntroCardsView(std::vector<std::shared_ptr<RZIntroCardView>> cards, Weak<RZIntroCardsDelegate> delegate);

    size_t currentCardIndex() const { return currentCardIndex_; }
    void scrollToCardIndex(size_t index, bool animated);
    // Fractional between two cards.
    double rationalCardIndex() const;

    void layoutSubviews() override;
    void scrollViewDidScroll(UIScrollView &view) override;
    void scrollViewDidEndDecelerating(UIScrollView &view) override;

private:
    double offsetOfCard(double index) const;

    const std::vector<std::shared_ptr<RZIntroCardView>> cards_;
    const std::shared_ptr<UIScrollView> cardsScroller_;
    const Weak<RZIntroCardsDelegate> cardsDelegate_;
    size_t currentCardIndex_ = 0;
};

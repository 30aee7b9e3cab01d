#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Scrolling/UIScrollView.h"

class RKCCreditCardCell;

class RKCCreditCardCellDelegate
{
public:
    virtual ~RKCCreditCardCellDelegate() = default;
    virtual void creditCardCellWantsToAddNewCard(RKCCreditCardCell &cell) = 0;
};

// A strip of card faces to swipe through. At a row's usual height, only its title shows. Shown only in the catalogue.
class RKCCreditCardCell : public UITableViewCell, public UIScrollViewDelegate
{
public:
    static constexpr double collapsedHeight = 56, expandedHeight = 236;

    explicit RKCCreditCardCell(Weak<RKCCreditCardCellDelegate> delegate);

    void setExpanded(bool isExpanded) { details_->setHidden(!isExpanded); }

    void layoutSubviews() override;
    void scrollViewWillEndDragging(UIScrollView &strip, const QPointF &, QPointF &target) override;

protected:
    bool isElementByDefault() const override { return details_->isHidden(); }

private:
    void enlargeCard(size_t page);

    const std::shared_ptr<UIScrollView> strip_;
    std::shared_ptr<UIView> details_;
    std::vector<std::shared_ptr<UIView>> faces_;
};

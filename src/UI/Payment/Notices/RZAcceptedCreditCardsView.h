#pragma once

#include "Core/DataModel/References/CreditCardType.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

// The badges of the card types that a property accepts, in centred rows under a message.
class RZAcceptedCreditCardsView : public UIView
{
public:
    // Types that share a badge show it once.
    explicit RZAcceptedCreditCardsView(const CreditCardTypes &types);

    const std::vector<std::shared_ptr<UIImageView>> &cardImageViews() const { return cardImageViews_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    // 0 if not even one fits.
    size_t badgesPerRow(double width) const;
    double messageHeight(double width) const;

    const std::shared_ptr<UILabel> messageLabel_;
    std::vector<std::shared_ptr<UIImageView>> cardImageViews_;
    QSizeF badgeSize_{0, 0};
};

#pragma once

#include "Platform/Controls/UILabel.h"

class Hotel;

// Says that a property needs no card for this reservation. It sizes itself, by constraints or with sizeThatFits().
class RZNoCreditCardRequiredView : public UIView
{
public:
    RZNoCreditCardRequiredView();
    explicit RZNoCreditCardRequiredView(const Hotel &hotel);

    void setHotel(const Hotel &hotel);
    void setInsets(const UIEdgeInsets &insets);
    // Otherwise it is white with a green border. A tablet starts green, a phone with neither style.
    void useGreenBackground(bool isGreen);

    QSizeF sizeThatFits(const QSizeF &size) const override;

private:
    const std::shared_ptr<UILabel> label_;
    std::shared_ptr<UIView> content_;
    UIEdgeInsets insets_;
};

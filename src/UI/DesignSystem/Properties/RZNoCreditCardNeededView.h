#pragma once

#include "Platform/Controls/UILabel.h"

// Says that a room can be reserved without a credit card.
class RZNoCreditCardNeededView : public UIView
{
public:
    RZNoCreditCardNeededView();

    bool extended() const { return extended_; }
    // Applies at any time, not only at the last minute.
    void setExtended(bool extended);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    struct Arrangement
    {
        QRectF icon, top, bottom;
        QSizeF size;
    };
    Arrangement arrangementIn(double width) const;

    const std::shared_ptr<UILabel> creditCardIconLabel_, topLabel_, bottomLabel_;
    bool extended_ = false;
};

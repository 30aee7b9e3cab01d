#pragma once

#include "Platform/Controls/UILabel.h"

// A label with room around its text, which is part of its natural size.
class RZInsetLabel : public UILabel
{
public:
    using UILabel::UILabel;

    const UIEdgeInsets &textInsets() const { return textInsets_; }
    void setTextInsets(const UIEdgeInsets &insets);

    QRectF textRectForBounds(const QRectF &bounds, int numberOfLines) const override;
    void drawTextInRect(QPainter &painter, const QRectF &rect) override;

private:
    UIEdgeInsets textInsets_;
};

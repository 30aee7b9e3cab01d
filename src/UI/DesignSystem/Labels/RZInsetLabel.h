/*
 * Overrides measuring, drawing and both baselines of a label so that all of them read one stored
 * set of insets, which can be replaced at any time through the setter.
 */
#pragma once

#include "Platform/Controls/UILabel.h"

// A label with insets that count towards its intrinsic size.
class RZInsetLabel : public UILabel
{
public:
    using UILabel::UILabel;

    const UIEdgeInsets &textInsets() const { return textInsets_; }
    void setTextInsets(const UIEdgeInsets &insets);

    QRectF textRectForBounds(const QRectF &bounds, int numberOfLines) const override;
    void drawTextInRect(QPainter &painter, const QRectF &rect) override;
    std::optional<double> firstBaselineFromTop() const override;
    double lastBaselineFromBottom() const override { return UILabel::lastBaselineFromBottom() + textInsets_.bottom; }

private:
    UIEdgeInsets textInsets_;
};

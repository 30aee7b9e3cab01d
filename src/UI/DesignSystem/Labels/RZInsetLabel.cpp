/*
 * Shrinks the rectangle that the base label measures and draws in, then grows the measured result
 * back, so that size, drawing and baselines agree on the same insets.
 */
#include "UI/DesignSystem/Labels/RZInsetLabel.h"

void RZInsetLabel::setTextInsets(const UIEdgeInsets &insets)
{
    if (insets == textInsets_)
        return;
    textInsets_ = insets;
    invalidateIntrinsicContentSize();
    setNeedsDisplay();
    setNeedsLayout();
}

QRectF RZInsetLabel::textRectForBounds(const QRectF &bounds, int numberOfLines) const
{
    const auto &[top, left, bottom, right] = textInsets_;
    // Negated insets grow the measured rectangle back: with a left inset of 8, text measured from
    // x = 8 gives a rectangle from 0.
    return inset(UILabel::textRectForBounds(inset(bounds, textInsets_), numberOfLines), {-top, -left, -bottom, -right});
}

void RZInsetLabel::drawTextInRect(QPainter &painter, const QRectF &rect)
{
    UILabel::drawTextInRect(painter, inset(rect, textInsets_));
}

std::optional<double> RZInsetLabel::firstBaselineFromTop() const
{
    const std::optional<double> baseline = UILabel::firstBaselineFromTop();
    return baseline ? std::optional(*baseline + textInsets_.top) : std::nullopt;
}

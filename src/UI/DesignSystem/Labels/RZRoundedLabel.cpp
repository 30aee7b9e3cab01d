/*
 * Widens a label to make room for its rounded ends, and sets the corner radius during layout, when
 * the real height is known.
 */
#include "UI/DesignSystem/Labels/RZRoundedLabel.h"

RZRoundedLabel::RZRoundedLabel(const QRectF &frame) : UILabel(frame)
{
    setTextAlignment(TextAlignment::Center);
    setTextColor(Qt::white);
    setFont(UIFont::boldSystemFont(16));
    setClipsToBounds(true);
}

void RZRoundedLabel::setRelativeCornerRadius(double radius)
{
    relativeCornerRadius_ = std::clamp(radius, 0.0, 1.0);
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZRoundedLabel::setSquare(bool square)
{
    square_ = square;
    invalidateIntrinsicContentSize();
}

QSizeF RZRoundedLabel::intrinsicContentSize() const
{
    const QSizeF text = UILabel::intrinsicContentSize();
    // The extra width is split between the two ends, as the text is centred: a text of 50 by 20 at
    // radius 1 becomes 70 wide, 10 more on each side.
    const double width = text.width() + relativeCornerRadius_ * text.height();
    const double side = std::max(text.width(), text.height());
    return square_ ? QSizeF(side, side) : QSizeF(width, text.height());
}

void RZRoundedLabel::layoutSubviews()
{
    layer()->setCornerRadius(relativeCornerRadius_ * bounds().height() / 2);
}

/*
 * Draws a score in a coloured badge that grows with its text. The style fixes the font, the
 * smallest side and the margin. setRating() changes the label and invalidates the size, which
 * intrinsicContentSize() then derives anew.
 */
#include "UI/Reviews/Cards/RZRRatingView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

static UIFont fontOfRating(RZRRatingViewStyle style)
{
    switch (style) {
    case RZRRatingViewStyle::Small: return resvanaBodyBold();
    case RZRRatingViewStyle::Medium: return resvanaSubtitle();
    case RZRRatingViewStyle::Large: return resvanaTitleMedium();
    }
    Q_UNREACHABLE();
}

RZRRatingView::RZRRatingView(RZRRatingViewStyle style)
    : style_(style), label_(styledLabel(fontOfRating(style), Qt::white))
{
    label_->setTextAlignment(TextAlignment::Center);
    addSubview(label_);
    keepNaturalWidth(*this);
}

void RZRRatingView::setRating(const QString &rating)
{
    label_->setText(rating);
    invalidateIntrinsicContentSize();
}

QSizeF RZRRatingView::intrinsicContentSize() const
{
    // A Medium label of 18 by 20 is raised to 22 by 22, and the margin of 4 on each side makes it
    // 30 by 30. Longer text only widens the badge.
    const double side = style_ == RZRRatingViewStyle::Large ? 38 : 22;
    const double margin = style_ == RZRRatingViewStyle::Medium ? 4 : 2;
    return label_->intrinsicContentSize().expandedTo({side, side}) + 2 * QSizeF(margin, margin);
}

void RZRRatingView::drawRect(QPainter &painter, const QRectF &)
{
    // The radius follows the height: 6 for a badge 30 high.
    const double radius = bounds().height() / 5;
    painter.setPen(Qt::NoPen);
    painter.setBrush(resvanaNavyBlueColor());
    painter.drawRoundedRect(bounds(), radius, radius);
    // Fills the rounded corner at the bottom left again with a square of the same colour, which
    // leaves that corner sharp.
    painter.drawRect(QRectF(0, bounds().bottom() - radius, radius, radius));
}

/*
 * Declares the score badge, whose label holds the score and fills the whole view, while the style
 * is fixed at construction.
 */
#pragma once

#include "Platform/Controls/UILabel.h"

enum class RZRRatingViewStyle { Small, Medium, Large };

// A score in white on a navy badge with one square corner.
class RZRRatingView : public UIView
{
public:
    explicit RZRRatingView(RZRRatingViewStyle style = RZRRatingViewStyle::Small);

    const QString &rating() const { return label_->text(); }
    void setRating(const QString &rating);

    QSizeF intrinsicContentSize() const override;
    // Ignores the size on offer, so the badge asks for its natural size even where space is short.
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    void layoutSubviews() override { label_->setFrame(bounds()); }
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const RZRRatingViewStyle style_;
    const std::shared_ptr<UILabel> label_;
};

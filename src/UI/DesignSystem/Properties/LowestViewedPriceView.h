#pragma once

#include "Platform/Views/UIView.h"

// "The lowest price you've seen in Lisbon", in a bubble that points at the price: down on phones, up on tablets. Its
// width comes from constraints, and its height from the text.
class LowestViewedPriceView : public UIView
{
public:
    static constexpr double pointerHeight = 8;

    explicit LowestViewedPriceView(const QString &cityName);

    // Aligns the icon with the content of a room's row.
    void correctLeadingMarginTo(double margin);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    QPolygonF outline() const;

    std::shared_ptr<NSLayoutConstraint> leadingMargin_;
};

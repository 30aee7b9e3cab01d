#pragma once

#include "Platform/Controls/UILabel.h"

// White text on a background with rounded ends.
class RZRoundedLabel : public UILabel
{
public:
    explicit RZRoundedLabel(const QRectF &frame = {});

    // 0 gives square corners, 1 gives semicircular ends.
    double relativeCornerRadius() const { return relativeCornerRadius_; }
    void setRelativeCornerRadius(double radius);
    bool isSquare() const { return square_; }
    void setSquare(bool square);

    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;

private:
    double relativeCornerRadius_ = 1;
    bool square_ = false;
};

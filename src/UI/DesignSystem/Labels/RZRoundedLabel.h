#pragma once

#include "Platform/Controls/UILabel.h"

// White on the label's background, whose ends are round.
class RZRoundedLabel : public UILabel
{
public:
    explicit RZRoundedLabel(const QRectF &frame = {});

    // 0 leaves the corners as they are, 1 makes half circles of the ends.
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

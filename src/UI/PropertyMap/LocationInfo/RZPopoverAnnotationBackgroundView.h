#pragma once

#include "UI/DesignSystem/Shapes/RZShapeView.h"

// A rounded bubble with a hairline border and an arrow that points down.
class RZPopoverAnnotationBackgroundView : public RZShapeView
{
public:
    RZPopoverAnnotationBackgroundView(double cornerRadius, const QSizeF &arrowSize);

    void setBackgroundColor(const QColor &color) override { shapeLayer().setFillColor(color); }
    void setBorderColor(const QColor &color) { setTintColor(color); }
    // The arrow stays clear of the corners.
    QPainterPath pathForArrowPointingDown(const QSizeF &size, double tipX) const;

private:
    const double cornerRadius_;
    const QSizeF arrowSize_;
};

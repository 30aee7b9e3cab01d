#pragma once

#include "UI/DesignSystem/Shapes/RZShapeView.h"

// A ring in the tint colour that closes clockwise from the top.
class RZCircularProgressView : public RZShapeView
{
public:
    RZCircularProgressView();

    void setProgressArcThickness(double thickness);
    double progress() const { return shapeLayer().strokeEnd(); }
    void setProgress(double progress, bool animated = false);
};

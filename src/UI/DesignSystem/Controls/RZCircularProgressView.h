#pragma once

#include "UI/DesignSystem/Shapes/RZShapeView.h"

// A progress ring in the tint colour that fills clockwise from the top.
class RZCircularProgressView : public RZShapeView
{
public:
    RZCircularProgressView();

    void setProgressArcThickness(double thickness);
    double progress() const { return shapeLayer().strokeEnd(); }
    void setProgress(double progress, bool animated = false);
};

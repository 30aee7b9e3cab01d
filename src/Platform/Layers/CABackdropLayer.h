#pragma once

#include "Platform/Layers/CALayer.h"

// Shows what lies behind it, blurred and under a veil of colour.
class CABackdropLayer : public CALayer
{
public:
    const Fields &fields() const override;

    double blurRadius() const { return blurRadius_; }
    void setBlurRadius(double radius) { set("blurRadius", blurRadius_, radius); }
    const QColor &overlayColor() const { return overlayColor_; }
    void setOverlayColor(const QColor &color) { set("overlayColor", overlayColor_, color); }

protected:
    bool hasOwnContents() const override { return true; }
    void drawContents(QPainter &painter) override;

private:
    void blur(const QImage &behind, double scale);

    double blurRadius_ = 20;
    QColor overlayColor_{255, 255, 255, 180};

    // Made anew only when something else lies behind.
    QImage behind_, blurred_;
    QColor blurredUnder_;
    double blurredBy_ = 0;
};

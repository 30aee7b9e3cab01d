#pragma once

#include "Platform/Layers/CALayer.h"

// Shows a blurred copy of what is behind it, with a colour overlay.
class CABackdropLayer : public CALayer
{
public:
    CABackdropLayer() { setBackdropReach(0); }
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

    // Cached until the content behind the layer changes.
    QImage behind_; // reduced
    QImage blurred_;
    QColor blurredUnder_;
    double blurredBy_ = 0;
};

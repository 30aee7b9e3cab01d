/*
 * Offers a passive scale display whose owner supplies the metres per point and the choice of
 * units. Text and bar length are computed on demand instead of being stored, so they can't get out
 * of date.
 */
#pragma once

#include "Platform/Views/UIView.h"

// A bar as long as a round distance on the map.
class MapScaleBar : public UIView
{
public:
    MapScaleBar();

    void setMetersPerPoint(double meters);
    void setUsesMiles(bool usesMiles);

    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    bool isElementByDefault() const override { return true; }
    unsigned defaultAccessibilityTraits() const override { return TraitStaticText; }
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override { return reading().text; }

private:
    struct Reading
    {
        QString text;
        double length; // in points
    };
    Reading reading() const;

    // View points are meant, so this changes with the map's zoom.
    double metersPerPoint_ = 1;
    bool usesMiles_ = false;
};

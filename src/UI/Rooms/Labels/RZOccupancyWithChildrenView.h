#pragma once

#include "Platform/Controls/UILabel.h"

// Shows how many guests a room takes as person icons, with smaller ones for children.
class RZOccupancyWithChildrenView : public UILabel
{
public:
    RZOccupancyWithChildrenView();

    // Also sizes the view.
    void setOccupancy(int adults, int children, bool isSmartDeal);
    void setFontSize(double size);
    void setIsWhite(bool isWhite);
    // Overrides the deal and white colours.
    void setColor(const QColor &color);
    QColor color() const;

private:
    AttributedString caption() const;
    void updateCaption();

    int occupants_ = 2, children_ = 2;
    bool isSmartDeal_ = false, isWhite_ = false;
    double fontSize_ = 16;
    QColor color_;
};

// "Up to 2 adults and 1 child", for assistive technology.
QString occupancyDescription(int adults, int children);

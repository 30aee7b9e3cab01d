#pragma once

#include "UI/Loyalty/RZDotLumaroIcon.h"

class Hotel;
class RZTubeIcon;

// A pill with the loyalty plate and segments for a discount and freebies. With neither, it is the plain mark.
class RZLumaroTubeIcon : public RZCachedIcon
{
public:
    struct Options
    {
        double height = RZDotLumaroIcon::usualHeight;
        bool discount = false;
        bool freebies = false;
        bool lumaroPlate = true;
        bool hideFlap = false; // a pill even without the other segments
        bool isRTL = false;
    };

    explicit RZLumaroTubeIcon(const Options &options) : options_(options) {}

    // Left to right, in the image's coordinates. Empty if there is no such segment.
    QRectF frameForItemAtIndex(size_t index) const;
    QPointF centerForItemAtIndex(size_t index) const { return frameForItemAtIndex(index).center(); }

protected:
    QString cacheKey() const override;
    UIImage uncachedImage() const override;

private:
    bool isPill() const { return options_.discount || options_.freebies || options_.hideFlap; }
    RZTubeIcon pill() const;

    Options options_;
};

// Shows freebies to members only.
UIImage teaserIconForHotel(const Hotel &hotel, double height);
// Shows freebies to every user.
UIImage expandedFreebiesIconForHotel(const Hotel &hotel, bool showsDiscount, double height);
UIImage lumaroIconWithBasketForHeight(double height);
// The centre of that icon's plate.
double lumaroCenterOffsetInFreebiesIconForHeight(double height);
// From the leading edge of one of these icons to the centre of its plate, at which a bubble can point. The icons aren't
// mirrored.
double lumaroPlateOffset(const UIImage &icon);

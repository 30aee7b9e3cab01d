#pragma once

#include "UI/Maps/Pins/RZSRMapIconsProvider.h"

// Draws the pins. Each appearance is drawn once. Main thread only.
class RZSRVectorMapIconsProvider : public RZSRMapIconsProvider
{
public:
    void prepareForReuse() override { *this = {}; }
    UIImage image() const override;
    // The pin of a property on its own map.
    UIImage hotelBubbleImage() const;

    bool lumaro = false; // a loyalty offer
    bool small = false;
    double shadowSize = 3; // of dots

private:
    UIImage iconImage() const;
    UIImage dot(const QColor &fill, const QColor &outline = {}) const;
};

#pragma once

#include "UI/DesignSystem/Icons/RZCachedIcon.h"

// The business badge: a pill with the logo, the business travellers' score and the amenities.
class RZBusinessBookersIcon : public RZCachedIcon
{
public:
    double height = 19;
    double rating = 0;        // shown above 3
    QString facilitiesString; // glyph names
    bool isBusiness = false;  // has earned the badge; otherwise the logo is pale
    bool hasDiscount = false;
    bool isRTL = false;

protected:
    QString cacheKey() const override;
    UIImage uncachedImage() const override;
};

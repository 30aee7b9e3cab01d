#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "UI/DesignSystem/Icons/RZCachedIcon.h"

// An orange pill with the deals mark and a segment for each public deal, in the application's reading direction.
class RZDealsTubeIcon : public RZCachedIcon
{
public:
    RZDealsTubeIcon(const DealsProtocol &deals, double height) : deals_(deals), height_(height) {}
    explicit RZDealsTubeIcon(DealType type, double height = 19);

    // Whether deals show as this pill instead of a label. Tracks the exposure.
    static bool isEnabled();
    static bool dealsLogoAvailable(const DealsProtocol &deals) { return deals.isDeal() && isEnabled(); }

protected:
    QString cacheKey() const override;
    UIImage uncachedImage() const override;

private:
    DealsProtocol deals_;
    double height_;
};

#pragma once

// The deals that a property, or one of its offers, has.
struct DealsProtocol
{
    bool isSmartDeal = false;
    bool isFlashDeal = false;
    bool isLastMinuteDeal = false;
    bool isLumaroDeal = false;
    int flashDealPercentage = 0;
    int lastMinuteDealPercentage = 0;

    // A public deal, as opposed to one for loyalty members.
    bool isDeal() const { return isFlashDeal || isLastMinuteDeal || isSmartDeal; }

    friend bool operator==(const DealsProtocol &, const DealsProtocol &) = default;
};

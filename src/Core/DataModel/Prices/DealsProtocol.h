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

    // Open to everybody, unlike those for members of the loyalty programme.
    bool isDeal() const { return isFlashDeal || isLastMinuteDeal || isSmartDeal; }

    friend bool operator==(const DealsProtocol &, const DealsProtocol &) = default;
};

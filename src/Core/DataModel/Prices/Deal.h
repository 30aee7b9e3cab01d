#pragma once

#include "Core/DataModel/Prices/DealsProtocol.h"

#include <QString>

// Users see a flash deal as a secret deal and a smart deal as a value deal.
enum class DealType { None = 0, Flash = 1, LastMinute = 2, Smart = 4, Lumaro = 8 };

// The one public deal that a property or an offer shows.
struct Deal
{
    // A flash deal wins over a last-minute deal, and that over a smart deal. Never a loyalty deal.
    static Deal of(const DealsProtocol &source);
    // Empty for none.
    static QString labelForDealType(DealType type);

    DealType dealType = DealType::None;
    int discount = 0; // in percent; a smart deal has none

    friend bool operator==(const Deal &, const Deal &) = default;
};

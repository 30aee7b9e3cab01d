#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <optional>

// A company's maximum price of a stay for a location.
struct RZBudget
{
    enum class Type { Other, City, Country, Continent, Planet };

    Type budgetType = Type::Other;
    QString localityName;
    QString localityID;
    Price budget;

    // Returns nullopt if the response has no amount.
    static std::optional<RZBudget> newWithDictionary(const QVariantMap &response);

    friend bool operator==(const RZBudget &, const RZBudget &) = default;
};

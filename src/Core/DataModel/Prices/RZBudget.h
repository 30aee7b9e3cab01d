#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <optional>

// What a company wants a night to cost in a locality at most.
struct RZBudget
{
    enum class Type { Other, City, Country, Continent, Planet };

    Type budgetType = Type::Other;
    QString localityName;
    QString localityID;
    Price budget;

    // Nothing when the server's answer names no amount.
    static std::optional<RZBudget> newWithDictionary(const QVariantMap &response);

    friend bool operator==(const RZBudget &, const RZBudget &) = default;
};

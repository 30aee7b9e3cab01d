#pragma once

#include <QString>

#include <optional>

// An amount as a server-formatted string and as a number.
struct RZPriceValue
{
    QString localizedValue;
    std::optional<double> rawValue;

    friend bool operator==(const RZPriceValue &, const RZPriceValue &) = default;
};

// A line of a price breakdown.
struct RZCharge
{
    std::optional<RZPriceValue> value;
    QString chargeGroup;
    QString name;
    QString inclusionType;    // whether and how the price includes it
    QString valueDescription; // how the value is calculated
    bool isIncalculable = false;

    friend bool operator==(const RZCharge &, const RZCharge &) = default;
};

#pragma once

#include <QVariantMap>

#include <optional>

// The values that a filter accepts, ends included. A missing end is open.
struct FilterRange
{
    std::optional<double> minimum = {}, maximum = {};

    bool isOpen() const { return !minimum && !maximum; }
    bool contains(double value) const { return value >= minimum.value_or(value) && value <= maximum.value_or(value); }
    FilterRange scaled(double factor) const;

    QVariantMap serialized() const;
    static FilterRange restored(const QVariantMap &serialized);

    friend bool operator==(const FilterRange &, const FilterRange &) = default;
};

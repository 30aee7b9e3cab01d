/*
 * Scales a range whose ends are both optional, and converts it to and from a dictionary.
 */
#include "Core/Stores/Results/Filters/FilterRange.h"

FilterRange FilterRange::scaled(double factor) const
{
    // An open end stays open.
    const auto scale = [factor](std::optional<double> end) { return end ? std::optional(*end * factor) : end; };
    return {scale(minimum), scale(maximum)};
}

QVariantMap FilterRange::serialized() const
{
    QVariantMap values;
    if (minimum)
        values["minimum"] = *minimum;
    if (maximum)
        values["maximum"] = *maximum;
    return values;
}

FilterRange FilterRange::restored(const QVariantMap &serialized)
{
    // A missing key restores an open end, which keeps it distinct from a saved 0.
    const auto end = [&](const QString &key) {
        return serialized.contains(key) ? std::optional(serialized[key].toDouble()) : std::nullopt;
    };
    return {end("minimum"), end("maximum")};
}

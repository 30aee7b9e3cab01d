#include "Core/Networking/Requests/RZKXYLandmarksRequestConfig2.h"

QVariantMap RZKXYLandmarksRequestConfig2::requisites() const
{
    QVariantMap command;
    const auto add = [&](const QString &name, const std::optional<double> &number) {
        if (number)
            command.insert(name, *number);
    };
    add("latitude", latitude);
    add("longitude", longitude);
    add("radius_km", radiusKm);
    if (!queryLanguageCode.isNull())
        command.insert("language", queryLanguageCode);
    QVariantMap requisites = RZKXYRequestConfig2::requisites();
    requisites.insert(receiver(), command);
    return requisites;
}

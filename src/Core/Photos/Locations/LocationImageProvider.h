#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/Photos/Locations/RZLocationImageCall.h"

#include <map>

class Location;

// Finds and loads the picture of a city, region, district or property. Main thread only.
class LocationImageProvider
{
public:
    static LocationImageProvider &instance();

    // Unless the picture is in memory, the callback first gets a placeholder. It gets the final picture exactly once;
    // that is null after a failure.
    RequestHandle imageForLocation(const Location &location, RZLocationImageCall::Callback callback);

    // The chosen pictures are remembered across launches, as paths on the static host. Empty if unknown.
    QString pathForLocation(const UfiWithType &place) const { return paths_.value(keyForLocation(place)).toString(); }
    void storePath(const QString &path, const UfiWithType &place);
    void forgetPath(const UfiWithType &place);

    void finishLoadingLocation(const UfiWithType &place) { loaders_.erase(keyForLocation(place)); }

private:
    LocationImageProvider();
    static QString keyForLocation(const UfiWithType &place);
    void savePaths();

    std::map<QString, std::shared_ptr<RZLocationImageURLLoader>> loaders_;
    QVariantMap paths_;
    Subscription pendingWrite_;
    const Subscription sessionEnd_;
};

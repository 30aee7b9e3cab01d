#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/Images/URLImage.h"
#include "Core/Photos/Locations/RZLocationImageCall.h"

class LocationImageProvider;

// Looks up and downloads one location's picture, once for all callers that ask in the meantime.
class RZLocationImageURLLoader : public Object
{
public:
    RZLocationImageURLLoader(const UfiWithType &place, LocationImageProvider &parent) : place_(place), parent_(parent)
    {
    }
    ~RZLocationImageURLLoader() override;

    RequestHandle getImage(RZLocationImageCall::Callback callback);
    // Cancelling the last call stops the lookup.
    void cancelCall(const RZLocationImageCall &call);

    // Empty for an empty list.
    static QString preferredImagePath(LocationType type, const QStringList &paths);

private:
    void start();
    void requestPaths();
    void requestPathsThroughLegacyRPCManager();
    void choosePath(const QStringList &paths);
    void loadImage(const QString &path);
    void finishWithImage(const UIImage &image);

    const UfiWithType place_;
    LocationImageProvider &parent_;
    std::vector<std::shared_ptr<RZLocationImageCall>> calls_;
    RequestHandle networkCall_;
    std::shared_ptr<URLImage> image_;
};

/*
 * Turns a location into a picture for a group of waiting calls. The first call starts the lookup:
 * a remembered path is loaded directly, otherwise the server is asked for paths and one is chosen,
 * stored and loaded. The routes meet in finishWithImage(), which removes the loader from the
 * provider and then answers the calls.
 */
#include "Core/Photos/Locations/RZLocationImageURLLoader.h"

#include "Core/Networking/LocationCalls/LocationPhotos.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Photos/Locations/LocationImageProvider.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

RZLocationImageURLLoader::~RZLocationImageURLLoader()
{
    if (image_)
        image_->cancelLoading();
}

RequestHandle RZLocationImageURLLoader::getImage(RZLocationImageCall::Callback callback)
{
    const auto keptAlive = shared_from_this(); // the provider releases a loader that finishes at once
    const auto call = std::make_shared<RZLocationImageCall>(this, callback);
    // The call must be listed before start(), which can finish at once and serves just the listed
    // calls. Later callers find the list occupied and join the running lookup.
    calls_.push_back(call);
    if (calls_.size() == 1)
        start();
    // The final picture has been delivered already; a placeholder now would replace it.
    if (!call->inProgress())
        return {};
    callback(UIImage::named("DestinationsPlaceholder"), false);
    return RequestHandle(call);
}

void RZLocationImageURLLoader::cancelCall(const RZLocationImageCall &call)
{
    // A call that has finished is no longer listed. Without this check, cancelling it late would
    // remove a newer loader that the provider holds under the same key.
    const bool wasWaiting = std::erase_if(calls_, [&](const auto &each) { return each.get() == &call; }) > 0;
    if (wasWaiting && calls_.empty())
        parent_.finishLoadingLocation(place_);
}

QString RZLocationImageURLLoader::preferredImagePath(LocationType type, const QStringList &paths)
{
    if (paths.isEmpty())
        return {};
    if (type == LocationType::City)
        return paths.last();
    // Takes the first path that contains the wanted size. With "a/max300.jpg" and
    // "a/square90.jpg", a non-retina screen gets the second; a retina screen finds no "square200"
    // and falls back to the first.
    if (type == LocationType::Hotel)
        return paths.filter(Device::isRetina() ? "square200" : "square90").value(0, paths.first());
    return paths.first();
}

void RZLocationImageURLLoader::start()
{
    if (const QString path = parent_.pathForLocation(place_); !path.isEmpty())
        loadImage(path);
    else if (trackVariant("modern_location_image_downloader") > 0)
        requestPaths();
    else
        requestPathsThroughLegacyRPCManager();
}

void RZLocationImageURLLoader::requestPaths()
{
    // This ends the lookup within getImage(), before the caller has its handle.
    if (place_.ufi == 0 || place_.type == LocationType::None) {
        EventLog::skrell("RZLocationImageURLLoader_missing_required_parameters");
        return finishWithImage({});
    }
    networkCall_ = requestURLImage(place_, guarded(this, [this](const QStringList &paths) { choosePath(paths); }));
}

void RZLocationImageURLLoader::requestPathsThroughLegacyRPCManager()
{
    const auto received = [this](const QVariant &response) {
        const QVariantList list = response.toList();
        // The answer may be a list, whose last entry counts, or a single map. Another shape yields
        // no paths, so the lookup ends with a null picture.
        choosePath((list.isEmpty() ? response : list.last()).toMap().value("images").toStringList());
    };
    networkCall_ = RPCManager::call("mobile.getPhotos", {{"json", photosPayload(place_)}}, guarded(this, received),
                                    guarded(this, [this](const Error &) { finishWithImage({}); }));
}

void RZLocationImageURLLoader::choosePath(const QStringList &paths)
{
    const QString path = preferredImagePath(place_.type, paths);
    if (path.isEmpty())
        return finishWithImage({});
    // Stored before the download has proved the path good; loadImage() forgets it again on an
    // error, so that the next lookup asks the server.
    parent_.storePath(path, place_);
    loadImage(path);
}

void RZLocationImageURLLoader::loadImage(const QString &path)
{
    image_ = std::make_shared<URLImage>(ServerURLFunctions::staticAssetURL(path));
    image_->loadWithCallback(guarded(this, [this](const UIImage &image, const Error &error, bool) {
        if (error)
            parent_.forgetPath(place_);
        finishWithImage(image);
    }));
}

void RZLocationImageURLLoader::finishWithImage(const UIImage &image)
{
    // The list is emptied and the loader removed before the callbacks run, so a callback that asks
    // for the same location gets a new loader. The removal may also release this loader's last
    // owner, so no member is used after it.
    const auto calls = std::exchange(calls_, {});
    parent_.finishLoadingLocation(place_);
    for (const auto &call : calls)
        call->finishWithImage(image);
}

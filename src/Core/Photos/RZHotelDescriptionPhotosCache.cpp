/*
 * Answers from memory if it can, and otherwise sends a request by one of two network routes,
 * chosen by an experiment. A running request lives in a list until its answer reaches the main
 * thread, where the photos are stored and the caller is told.
 */
#include "Core/Photos/RZHotelDescriptionPhotosCache.h"

#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/RZGetHotelDescriptionsPhotosCallHandler.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

// Answers of the newer route are parsed on this queue, away from the main thread.
static const DispatchQueue &descriptionPhotosDeliveryQueue()
{
    return singleton([] { return DispatchQueue("HotelDescriptionPhotosCacheDeliveryQueue"); });
}

RZHotelDescriptionPhotosCache &RZHotelDescriptionPhotosCache::sharedInstance()
{
    return singleton([] { return RZHotelDescriptionPhotosCache(); });
}

// A memory warning drops the stored photos but not the running requests, whose answers are stored
// as usual.
RZHotelDescriptionPhotosCache::RZHotelDescriptionPhotosCache()
    : memoryWarning_(NotificationCenter::observe(UIApplicationDidReceiveMemoryWarningNotification,
                                                 [this](const Notification &) { photos_.clear(); }))
{
}

void RZHotelDescriptionPhotosCache::descriptionForHotelId(qint64 hotelId, Completion completion)
{
    if (hotelId == 0)
        return completion({}, {}, false);
    if (const auto cached = photos_.find(hotelId); cached != photos_.end())
        return completion({*cached}, {}, true);

    // A std::list keeps its iterators and references valid while other requests come and go, so
    // the answer can erase exactly this entry.
    const auto request = requests_.emplace(requests_.end());
    const auto received = guarded(this, [=, this](const DescriptionPhotosByHotel &photos, const Error &error) {
        requests_.erase(request);
        // An answer without this property is passed on but not remembered, so the next call asks
        // again.
        if (!error && photos.contains(hotelId))
            photos_[hotelId] = photos.at(hotelId);
        completion(photos, error, false);
    });
    send(*request, hotelId, [received](const DescriptionPhotosByHotel &photos, const Error &error) {
        // Besides the change of thread, this delay keeps the request from being destroyed inside
        // its own callback or while send() still uses it.
        DispatchQueue::main().async([=] { received(photos, error); });
    });
}

void RZHotelDescriptionPhotosCache::send(Request &request, qint64 hotelId, DescriptionPhotosCompletion completion)
{
    // The legacy call is part of the request, so it stays alive until the answer has erased the
    // entry.
    if (trackVariant("modern_gethoteldescriptionphotos_cache") == 0)
        return request.legacyCall.loadHotelDescriptionPhotosForHotelIds({hotelId}, std::move(completion));

    const auto configuration = descriptionPhotosRequest({hotelId});
    const RZGetHotelDescriptionsPhotosCallHandler handler(configuration.requiredFields, std::move(completion));
    // The callback copies the handler and the configuration, because both are locals that are gone
    // when the answer comes.
    request.call = backend().sendRequestWithConfiguration<RZJSONHotelDescriptionPhotos>(
        configuration, descriptionPhotosDeliveryQueue(),
        [=](const auto &table, const Error &error) { handler.handleResponse(table, configuration, error); });
}

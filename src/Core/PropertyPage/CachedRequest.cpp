/*
 * Answers a request from the shared cache, or downloads it and caches a useful answer. The cache
 * is read on a background queue, and the result returns to the main thread. A new lookup cancels
 * the previous one.
 */
#include "Core/PropertyPage/CachedRequest.h"

#include "Core/Networking/RZRequestCache.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct CacheLookups
{
    const DispatchQueue queue{"CachedRequest"};
};

// An empty list of offers lacks even the property. Others can rightly be empty, such as the cards that a home takes.
bool isWorthCaching(const QVariant &content, const RZKXMLRequestConfig &request)
{
    // For offers, content that isn't a list also counts as empty and isn't cached.
    if (request.receiver() == "resvanas.getBlockAvailability")
        return !content.toList().isEmpty();
    return content.typeId() == QMetaType::QVariantList || content.typeId() == QMetaType::QVariantMap;
}

} // namespace

void CachedRequest::cancel()
{
    // Releasing the token is what silences a lookup whose answer is still on its way.
    lookup_ = nullptr;
    download_.cancel();
}

void CachedRequest::lookUp(const SharedRequest &request, Completion completion)
{
    cancel();
    // A new token for each lookup keeps an earlier answer from being taken for this one.
    lookup_ = std::make_shared<Object>();
    const auto found = guarded(lookup_.get(), [this, request, completion](const QVariant &content) {
        if (content.isNull())
            download(request, completion);
        else
            completion(content, {});
    });
    // The cache and the request are captured by value, so the background work doesn't touch this
    // object.
    singleton<CacheLookups>().queue.async([cache = RZRequestCache::sharedCache(), request, found] {
        DispatchQueue::main().async([found, content = cache->contentForRequest(*request)] { found(content); });
    });
}

void CachedRequest::download(const SharedRequest &request, const Completion &completion)
{
    download_ = backend().send(*request, [request, completion](const QVariant &content, const Error &error) {
        if (!error && isWorthCaching(content, *request))
            RZRequestCache::sharedCache()->setContent(content, *request);
        // The caller gets the content even when it wasn't worth caching.
        completion(content, error);
    });
}

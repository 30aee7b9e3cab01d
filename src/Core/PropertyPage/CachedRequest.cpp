#include "Core/PropertyPage/CachedRequest.h"

#include "Core/Networking/RZRequestCache.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct CacheLookups
{
    const DispatchQueue queue{"CachedRequest"};
};

} // namespace

void CachedRequest::cancel()
{
    lookup_ = nullptr;
    download_.cancel();
}

void CachedRequest::lookUp(const SharedRequest &request, Completion completion)
{
    cancel();
    lookup_ = std::make_shared<Object>();
    const auto found = guarded(lookup_.get(), [this, request, completion](const QVariant &content) {
        if (content.isNull())
            download(request, completion);
        else
            completion(content, {});
    });
    singleton<CacheLookups>().queue.async([cache = RZRequestCache::sharedCache(), request, found] {
        DispatchQueue::main().async([found, content = cache->contentForRequest(*request)] { found(content); });
    });
}

void CachedRequest::download(const SharedRequest &request, const Completion &completion)
{
    download_ = backend().send(*request, [request, completion](const QVariant &content, const Error &error) {
        if (!error && !(content.toList().isEmpty() && content.toMap().isEmpty()))
            RZRequestCache::sharedCache()->setContent(content, *request);
        completion(content, error);
    });
}

/*
 * Joins fetches of one URL into one download and keeps successful results in a cache limited by
 * bytes. A fetch registers its completion and starts a load only if none is running for the URL.
 * It doesn't look in memory first, so that is left to the caller.
 */
#include "Core/Reviews/Images/ReviewImageCache.h"

ReviewImageCache::~ReviewImageCache()
{
    // An image keeps itself alive while it loads.
    for (const auto &[url, download] : downloads_)
        download.image->cancelLoading();
}

UIImage ReviewImageCache::image(const QUrl &url) const
{
    return orEmpty(images_.object(url));
}

void ReviewImageCache::fetch(const QUrl &url, Completion completion)
{
    if (url.isEmpty())
        return completion({}, {errorDomain_, 0, {{"reason", "No URL to fetch"}}});
    Download &download = downloads_[url];
    download.completions.push_back(std::move(completion));
    if (download.image)
        return;
    const auto loader = download.image = std::make_shared<URLImage>(url);
    loader->setShouldLoadRemoteImage(true);
    loader->loadWithCallback(
        [this, url](const UIImage &image, const Error &error, bool) { finish(url, image, error); });
}

void ReviewImageCache::finish(const QUrl &url, const UIImage &image, const Error &error)
{
    // At 4 bytes per pixel, a 1000 by 1000 image costs 4,000,000 of the 16,777,216 bytes, so four
    // fit and a fifth pushes out the least recently used.
    if (!error)
        images_.insert(url, new UIImage(image), image.bitmap().sizeInBytes());
    // The download leaves the map before the completions run, so that one of them can fetch the
    // same URL again, for instance after an error.
    const auto finished = downloads_.extract(url);
    for (const Completion &completion : finished.mapped().completions)
        completion(image, error);
}

/*
 * Keeps one image cache for the whole process, created on the first call, so keys must be unique
 * across all callers.
 */
#include "UI/DesignSystem/Icons/RZSimpleImageBlockCache.h"

#include "Core/Support/ThreadsafeCache.h"

UIImage RZSimpleImageBlockCache::cachedImageForKey(const QString &key, const std::function<UIImage()> &draw)
{
    static ThreadsafeCache<QString, UIImage> images;
    return images.objectForKey(key, draw);
}

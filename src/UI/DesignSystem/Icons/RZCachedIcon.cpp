/*
 * Finds an icon's image by class and appearance and hands the cache the means to render it.
 */
#include "UI/DesignSystem/Icons/RZCachedIcon.h"

#include "UI/DesignSystem/Icons/RZSimpleImageBlockCache.h"

#include <typeinfo>

UIImage RZCachedIcon::image() const
{
    // For a polymorphic object typeid names the derived class, so equal keys of two classes don't
    // clash.
    const QString key = QStringLiteral("class=%1;key=%2;").arg(QLatin1StringView(typeid(*this).name()), cacheKey());
    return RZSimpleImageBlockCache::cachedImageForKey(key, [this] { return uncachedImage(); });
}

#pragma once

#include "Platform/Controls/UIImage.h"

#include <functional>

// A cache of rendered images, cleared on a memory warning.
class RZSimpleImageBlockCache
{
public:
    // Returns the cached image for the key, or draws it. Null images aren't cached.
    static UIImage cachedImageForKey(const QString &key, const std::function<UIImage()> &draw);
};

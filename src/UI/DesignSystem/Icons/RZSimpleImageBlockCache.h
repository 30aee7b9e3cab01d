#pragma once

#include "Platform/Controls/UIImage.h"

#include <functional>

// Drawn images, until memory is short.
class RZSimpleImageBlockCache
{
public:
    // What was drawn for the key earlier, or else is drawn now. A null image isn't kept.
    static UIImage cachedImageForKey(const QString &key, const std::function<UIImage()> &draw);
};

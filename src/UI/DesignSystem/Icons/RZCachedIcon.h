#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"

// An icon that is rendered once per appearance. The key identifies the appearance within a class.
class RZCachedIcon
{
public:
    virtual ~RZCachedIcon() = default;

    UIImage image() const;
    // For use inside a text.
    AttributedString string() const { return AttributedString(TextAttachment{image().bitmap()}); }

protected:
    virtual QString cacheKey() const = 0;
    virtual UIImage uncachedImage() const = 0;
};

#pragma once

#include "Platform/Controls/UIImage.h"

// Chooses a property pin's image from the application's resources. Set the flags, then call image().
class RZSRMapIconsProvider
{
public:
    virtual ~RZSRMapIconsProvider() = default;

    virtual void prepareForReuse() { *this = {}; }
    virtual UIImage image() const;

    bool selected = false;
    bool roomsAvailable = false; // matters only outside the search results
    bool heart = false;
    bool presentInSR = false; // one of the search results
    bool numbered = false;
};

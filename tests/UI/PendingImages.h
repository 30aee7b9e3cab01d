#pragma once

#include "Platform/MapView/MKMapView.h"
#include "UI/Images/URLImageView.h"
#include "UI/ViewUtilities/ViewTree.h"

// Whether a photo in the view is still loading or a map in it is still being drawn.
inline bool hasPendingImages(UIView &view)
{
    bool isPending = false;
    enumerateSubviews(view, [&](UIView &part) {
        if (const auto *photo = dynamic_cast<URLImageView *>(&part))
            isPending |= photo->isLoading();
        else if (const auto *map = dynamic_cast<MKMapView *>(&part))
            isPending |= map->isDrawing();
    });
    return isPending;
}

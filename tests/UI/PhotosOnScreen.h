#pragma once

#include "UI/Images/URLImageView.h"
#include "UI/ViewUtilities/ViewTree.h"

// Whether there are photos in a view, and none still on its way.
inline bool hasAllPhotos(UIView &view)
{
    int loaded = 0, loading = 0;
    enumerateSubviews(view, [&](UIView &part) {
        if (const auto *photo = dynamic_cast<URLImageView *>(&part)) {
            loaded += photo->isLoaded();
            loading += photo->isLoading();
        }
    });
    return loaded > 0 && loading == 0;
}

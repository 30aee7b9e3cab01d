#pragma once

#include "UI/Images/URLImageView.h"
#include "UI/ViewUtilities/ViewTree.h"

// True if the view contains photos and all of them have loaded.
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

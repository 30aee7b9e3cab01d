#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"

#include <vector>

// One photo of a gallery, in two sizes. "thumbnail" and "fullScreen" are observable: they are announced whenever a load
// of that size ends, with or without a picture. Main thread only.
class RZGImage : public Object
{
public:
    const Fields &fields() const override;

    // These start a load if the picture is missing, and return what is there now.
    UIImage fullScreen();
    UIImage thumbnail();
    // The picture for transitions: the large one, once both are loaded.
    UIImage animationThumbnail();

    // These never start a load.
    virtual UIImage loadedFullScreen() const { return {}; }
    virtual UIImage loadedThumbnail() const { return {}; }
    virtual bool isReady() const { return true; }

    // `force` downloads a picture that roaming protection would hold back.
    virtual void loadFullScreenImage(bool /*force*/) {}
    virtual void loadThumbnailImage(bool /*force*/) {}
    virtual bool isLoadingFullScreenImage() const { return false; }
    virtual bool isLoadingThumbnailImage() const { return false; }
    virtual bool hasRoamingProtection() const { return false; }

    // The size that the thumbnail has to fill, so that it can be scaled down in advance. Only the first call counts.
    virtual void prepareThumbnailForSize(const QSizeF &) {}

    // These free memory; the next read loads the pictures again.
    virtual void clear() {}
    virtual void clearFullScreenImage() {}

    virtual bool isEqual(const RZGImage &other) const { return this == &other; }
};

using RZGImages = std::vector<std::shared_ptr<RZGImage>>;

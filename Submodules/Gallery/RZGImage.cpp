/*
 * Each getter requests its load without forcing a download, then returns at once with what is
 * there; a picture that arrives later is announced through the observable fields.
 */
#include "Gallery/RZGImage.h"

#include "Platform/Foundation/Fields.h"

const Fields &RZGImage::fields() const
{
    static const Fields table = Object::fields().with({observable("fullScreen"), observable("thumbnail")});
    return table;
}

UIImage RZGImage::fullScreen()
{
    loadFullScreenImage(false);
    return loadedFullScreen();
}

UIImage RZGImage::thumbnail()
{
    loadThumbnailImage(false);
    return loadedThumbnail();
}

UIImage RZGImage::animationThumbnail()
{
    loadFullScreenImage(false);
    loadThumbnailImage(false);
    // Until both sizes are ready, a transition gets an empty image.
    return isReady() ? loadedFullScreen() : UIImage();
}

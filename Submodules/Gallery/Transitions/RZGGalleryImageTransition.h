#pragma once

#include "Gallery/Transitions/RZGGalleryTransition.h"
#include "Platform/Controls/UIImage.h"

// A transition in which a picture moves between the two screens.
class RZGGalleryImageTransition : public RZGGalleryTransition
{
public:
    bool shouldHideImage() const override { return true; }

protected:
    RZGGalleryImageTransition(Direction direction, const UIImage &image)
        : RZGGalleryTransition(direction), image_(image)
    {
    }

    // The picture fills its rectangle all the way.
    void movePicture(UIView &container, const QRectF &destination, const UIViewAnimation &movement);
    const UIImage &image() const { return image_; }

private:
    const UIImage image_;
};

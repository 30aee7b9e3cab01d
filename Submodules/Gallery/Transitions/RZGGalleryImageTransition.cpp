/*
 * Lays a temporary copy of the picture over both screens, moves it from the source's rectangle to
 * the destination and removes it before the transition completes.
 */
#include "Gallery/Transitions/RZGGalleryImageTransition.h"

#include "Platform/Controls/UIImageView.h"

void RZGGalleryImageTransition::movePicture(UIView &container, const QRectF &destination,
                                            const UIViewAnimation &movement)
{
    const auto picture = std::make_shared<UIImageView>(transitioningRect(UITransitionSide::From));
    picture->setImage(image_);
    picture->setContentMode(UIViewContentMode::ScaleAspectFill);
    // Aspect fill overflows a rectangle of another shape: 300×200 in 100×100 becomes 150×100, and
    // 25 on each side must be cut off.
    picture->setClipsToBounds(true);
    container.addSubview(picture);
    const auto move = [&] {
        picture->setFrame(destination);
        animateAlongside();
    };
    UIView::animate(movement, move, guarded(this, [this, picture](bool) {
                        picture->removeFromSuperview();
                        complete();
                    }));
}

#pragma once

#include "Gallery/Transitions/RZGGalleryTransition.h"

// Fades the child gallery in or out, when there is no picture to travel.
class RZGFadeTransition : public RZGGalleryTransition
{
public:
    using RZGGalleryTransition::Direction;
    explicit RZGFadeTransition(Direction direction) : RZGGalleryTransition(direction) {}

protected:
    void animate(UIViewControllerContextTransitioning &context) override;
};

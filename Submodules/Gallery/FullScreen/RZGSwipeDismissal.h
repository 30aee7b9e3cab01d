#pragma once

#include "Gallery/FullScreen/RZGFullScreenGalleryView.h"
#include "Gallery/Transitions/RZGGallerySwipeToDismissTransition.h"
#include "Platform/Views/Presentation/UIPercentDrivenInteractiveTransition.h"

// Pops a full-screen gallery interactively while its picture is dragged up or down.
class RZGSwipeDismissal : public Object, public RZGFullScreenGalleryViewDelegate
{
public:
    explicit RZGSwipeDismissal(UIViewController &gallery) : gallery_(gallery) {}

    // Both are null except from the start of a drag to the end of its release animation.
    const std::shared_ptr<RZGGallerySwipeToDismissTransition> &transition() const { return transition_; }
    const std::shared_ptr<UIPercentDrivenInteractiveTransition> &interaction() const { return interaction_; }

    void fullScreenGalleryViewWillBeginDragging() override;
    void fullScreenGalleryViewDidDrag(double relativeOffset) override;
    bool fullScreenGalleryViewShouldDecelerateBack(double relativeOffset, double velocity) override;
    void fullScreenGalleryViewDidEndDecelerating() override;

private:
    UIViewController &gallery_;
    std::shared_ptr<RZGGallerySwipeToDismissTransition> transition_;
    std::shared_ptr<UIPercentDrivenInteractiveTransition> interaction_;
};

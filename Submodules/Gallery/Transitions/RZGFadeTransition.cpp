/*
 * Fades the child's view, which lies above the other: the incoming view goes from 0 to 1, the
 * outgoing one from 1 to 0 and so uncovers the grid.
 */
#include "Gallery/Transitions/RZGFadeTransition.h"

#include "Platform/Views/UIView.h"

void RZGFadeTransition::animate(UIViewControllerContextTransitioning &context)
{
    UIView &child = *context.view(isAppearance() ? UITransitionSide::To : UITransitionSide::From);
    child.setAlpha(isAppearance() ? 0 : 1);
    const auto fade = [&] {
        child.setAlpha(isAppearance() ? 1 : 0);
        animateAlongside();
    };
    UIView::animate(transitionDuration(context), fade, guarded(this, [this](bool) { complete(); }));
}

/*
 * Animates a sheet by squeezing it to a thin upright strip or widening it from one, and reports
 * the end to the transition context.
 */
#include "iPadUI/Root/SheetFlipTransition.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void SheetFlipTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const UITransitionSide side = isPresenting_ ? UITransitionSide::To : UITransitionSide::From;
    const std::shared_ptr<UIView> sheet = context->view(side);
    if (isPresenting_) {
        // Frame and layout come before the transform, since a frame set on a transformed view is
        // unreliable.
        sheet->setFrame(context->finalFrame(side));
        context->containerView()->addSubview(sheet);
        sheet->layoutIfNeeded();
    }
    if (!context->isAnimated())
        return context->completeTransition(true);

    // Not quite zero wide, so that the transform stays invertible.
    const QTransform edgeOn = QTransform::fromScale(0.01, 0.92), flat;
    sheet->setTransform(isPresenting_ ? edgeOn : flat);
    UIView::animate(
        context->movement(), [&] { sheet->setTransform(isPresenting_ ? flat : edgeOn); },
        [context, sheet](bool) {
            // Clear the transform after a cancelled dismissal too, so that the sheet stays usable.
            sheet->setTransform({});
            context->completeTransition(!context->transitionWasCancelled());
        });
}

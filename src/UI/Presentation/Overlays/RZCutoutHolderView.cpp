/*
 * Cuts holes into a view by rebuilding its layer mask on each layout from the frames of its direct
 * cutout subviews.
 */
#include "UI/Presentation/Overlays/RZCutoutHolderView.h"

#include "Platform/Layers/CAShapeLayer.h"

void RZCutoutHolderView::layoutSubviews()
{
    QPainterPath path;
    path.addRect(bounds());
    for (const auto &view : subviews()) {
        if (!dynamic_cast<RZCutoutView *>(view.get()))
            continue;
        view->setHidden(true);
        path.addRect(view->frame());
    }
    const auto mask = std::make_shared<CAShapeLayer>();
    mask->setFrame(bounds());
    // A point inside the bounds and one cutout is enclosed twice, which the odd-even rule leaves
    // out of the mask.
    mask->setFillRule(Qt::OddEvenFill);
    mask->setPath(path);
    layer()->setMask(mask);
}

/*
 * Places the content view by plain frame arithmetic, without constraints; a changed margin only
 * requests a layout pass.
 */
#include "UI/Presentation/Arrangement/RZGenericContainerView.h"

#include "UI/ViewUtilities/ViewTree.h"

void RZGenericContainerView::setContentView(const std::shared_ptr<UIView> &view)
{
    replaceContent(*this, contentView_, view);
}

void RZGenericContainerView::setMargin(double &margin, double value)
{
    if (std::exchange(margin, value) != value)
        setNeedsLayout();
}

void RZGenericContainerView::layoutSubviews()
{
    // With side margins of 15 and 10, a width of 320 leaves 295.
    if (contentView_)
        contentView_->setFrame({margins_.left, margins_.top, bounds().width() - margins_.left - margins_.right,
                                contentView_->frame().height()});
}

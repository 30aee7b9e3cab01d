/*
 * Keeps one content view stretched over the container by constraints and draws a grey rounded
 * outline.
 */
#include "UI/Presentation/Arrangement/RZContainerView.h"

#include "Platform/Views/UIScreen.h"
#include "UI/Presentation/Arrangement/ConstraintLists.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QPainter>

void RZContainerView::setContentView(const std::shared_ptr<UIView> &view)
{
    // Setting the same view again must not add the filling constraints twice.
    if (view == contentView_)
        return;
    replaceContent(*this, contentView_, view);
    if (!contentView_)
        return;
    contentView_->setTranslatesAutoresizingMaskIntoConstraints(false);
    addConstraints(constraintsWithItemFillingItem(contentView_, this));
}

void RZContainerView::setBackgroundColor(const QColor &color)
{
    UIView::setBackgroundColor(color);
    // A content view set later keeps its own background until the next call.
    if (contentView_)
        contentView_->setBackgroundColor(color);
}

void RZContainerView::drawRect(QPainter &painter, const QRectF &rect)
{
    // The line is two pixels wide at any scale. At scale 2 that is 1 point, with an inset of 2; a
    // width of 60 gives a radius of 10.
    const double line = 2 / UIScreen::main().scale(), radius = rect.width() / 6;
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(QColor(170, 170, 170), line));
    painter.drawRoundedRect(inset(rect, 2 * line, 2 * line), radius, radius);
}

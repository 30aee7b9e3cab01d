/*
 * Builds a vertical chain of constraints. Each added view is pinned below the edge kept in
 * nextTop_, which then moves to that view's bottom, so the order of the calls is the order on
 * screen. The closing call ties the column's own bottom to the last edge, which gives it a height.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsColumn.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/LeftRightContentView.h"

void DetailsColumn::add(const std::shared_ptr<UIView> &view, double gap, double sideMargin)
{
    addConstrainedSubviews(*this, {view});
    activate({
        view->top() == nextTop_ + gap,
        view->leading() == leading() + sideMargin,
        view->trailing() == trailing() - sideMargin,
    });
    nextTop_ = view->bottom();
}

void DetailsColumn::addSeparator(double gap)
{
    // Dividing by the screen's scale makes the line one device pixel thick, such as a third of a
    // point at scale 3.
    add(horizontalLine(QColor::fromRgbF(0.84f, 0.84f, 0.84f), 1 / UIScreen::main().scale()), gap);
}

void DetailsColumn::addRow(const QString &caption, const AttributedString &value)
{
    add(std::make_shared<LeftRightContentView>(detailsLabel(caption, captionStyle()), detailsLabel(value)));
}

void DetailsColumn::finish(double bottomMargin)
{
    activate({bottom() == nextTop_ + bottomMargin});
}

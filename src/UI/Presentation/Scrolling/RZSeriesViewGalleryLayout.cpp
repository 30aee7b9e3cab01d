/*
 * Builds a horizontal strip of groups, each a title above a row of elements, from counts supplied
 * by the configurator. Recalculating walks the groups from left to right, hands each one's right
 * edge on as the next one's left, and replaces the list that queries return.
 */
#include "UI/Presentation/Scrolling/RZSeriesViewGalleryLayout.h"

#include "UI/Presentation/Scrolling/RZScrollView.h"

void RZSeriesViewGalleryLayout::recalculateLayout()
{
    // Cleared before the check, so the strip is empty without a configurator or view.
    elements_.clear();
    if (!configurator() || !seriesView())
        return;
    double right = 0;
    const int groups = configurator()->numberOfGroupsInSeriesLayout(*this);
    for (int group = 0; group < groups; ++group) {
        const int count = configurator()->seriesLayoutNumberOfElementsInGroup(*this, group);
        if (count > 0)
            right = addGroup(group, count, seriesView()->bounds(), right);
    }
}

double RZSeriesViewGalleryLayout::addGroup(int group, int count, const QRectF &bounds, double left)
{
    const double available = bounds.height() - headerHeight - groupInsets.top - groupInsets.bottom;
    const QSizeF size(elementSize.width(), std::min(elementSize.height(), available));
    // With 170 available below a header of 30 and no insets, an element 101 high starts at 30 + 35
    // = 65.
    const double top = bounds.top() + headerHeight + groupInsets.top + std::ceil((available - size.height()) / 2);
    const double start = left + groupInsets.left;
    double next = start;
    for (int element = 0; element < count; ++element) {
        elements_.push_back({RZGalleryLayoutElementKind::Cell, {group, element}, {{next, top}, size}});
        next += size.width() + minimumHorizontalElementOffset;
    }
    // The title's width includes the offset after the last element.
    const QRectF title(start, bounds.top(), next - start, headerHeight);
    elements_.push_back({RZGalleryLayoutElementKind::Header, {group}, title});
    return next + groupInsets.right;
}

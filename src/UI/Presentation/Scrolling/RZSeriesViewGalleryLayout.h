#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "UI/Presentation/Scrolling/RZSeriesViewLayout.h"

// Equal-sized elements under their group titles. Empty groups take no space.
class RZSeriesViewGalleryLayout : public RZSeriesViewLayout
{
public:
    QSizeF elementSize{0, 0}; // the height is reduced to fit
    double headerHeight = 0;
    double minimumHorizontalElementOffset = 0; // after each element
    UIEdgeInsets groupInsets;

    void recalculateLayout() override;
    // Returns all elements, since a strip has only a few.
    std::vector<RZGalleryLayoutElement> elementsInRect(const QRectF &) const override { return elements_; }

private:
    // Returns the group's right edge.
    double addGroup(int group, int count, const QRectF &bounds, double left);

    std::vector<RZGalleryLayoutElement> elements_;
};

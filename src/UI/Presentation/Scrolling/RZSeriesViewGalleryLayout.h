#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "UI/Presentation/Scrolling/RZSeriesViewLayout.h"

// Elements of one size under the titles of their groups. Groups without elements take no room.
class RZSeriesViewGalleryLayout : public RZSeriesViewLayout
{
public:
    QSizeF elementSize{0, 0}; // less high where there is no room
    double headerHeight = 0;
    double minimumHorizontalElementOffset = 0; // after each element
    UIEdgeInsets groupInsets;

    void recalculateLayout() override;
    // All that there are; a strip has few.
    std::vector<RZGalleryLayoutElement> elementsInRect(const QRectF &) const override { return elements_; }

private:
    // Gives the right edge of the group.
    double addGroup(int group, int count, const QRectF &bounds, double left);

    std::vector<RZGalleryLayoutElement> elements_;
};

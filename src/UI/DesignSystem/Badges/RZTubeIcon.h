#pragma once

#include "Platform/Controls/UIImage.h"
#include "UI/DesignSystem/Badges/RZTubeIconItem.h"

class UIView;

// A small pill of coloured segments side by side.
class RZTubeIcon
{
public:
    static constexpr double usualHeight = 19;

    double height = usualHeight;
    double itemSpacing = 1;
    QColor itemSpacingColor = Qt::white;
    double cornerRadius = 3; // of the image
    bool reversed = false;   // new segments go to the left

    void addItem(const RZTubeIconItem &item);

    // Cached until a segment is added.
    const std::shared_ptr<UIView> &view() const;
    UIImage image() const;
    // Left to right, in the coordinates of the pill.
    std::vector<QRectF> framesForAllItems() const;
    QRectF frameForItemAtIndex(size_t index) const;

private:
    std::vector<RZTubeIconItem> items_;
    mutable std::shared_ptr<UIView> view_;
};

#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILongPressGestureRecognizer;

// A rectangle that three fingers mark on a map, with buttons to search in it or to close it.
class MapRectangleSelection
{
public:
    // The map owns this object. `search` gets the rectangle in the map's coordinates.
    MapRectangleSelection(UIView &map, std::function<void(const QRectF &)> search);

    void close() { setShown(false); }
    void updateTitles();

private:
    void followTouches();
    void setShown(bool isShown);

    const std::shared_ptr<UIView> regionView_;
    const std::shared_ptr<UIButton> btnCloseRegionView_, btnSearchThisRegion_;
    const std::shared_ptr<UILongPressGestureRecognizer> longPressRecognizer_;
};

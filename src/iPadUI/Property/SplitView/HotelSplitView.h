#pragma once

#include "Platform/Views/UIView.h"
#include "iPadUI/Property/SplitView/RZHotelSplitViewLayoutDescription.h"

class UIControl;
class UITableView;

// Places the results list beside the page if there is room for both. Otherwise the list slides in over the page.
class HotelSplitView : public UIView
{
public:
    // Without a list the page always fills the view.
    HotelSplitView(const std::shared_ptr<UITableView> &list, const std::shared_ptr<UIView> &page);

    bool canToggleList() const { return list_ && !isWide_; }
    void setWide(bool isWide);
    void toggleList();
    // Returns whether the list was open over the page.
    bool collapseList();

private:
    using LayoutType = RZHotelSplitViewComposedLayoutDescription::LayoutType;

    void setLayoutType(LayoutType type, bool animated);

    const std::shared_ptr<UITableView> list_;
    const std::shared_ptr<UIView> page_;
    const std::shared_ptr<UIControl> dimming_;
    RZHotelSplitViewComposedLayoutDescription layout_;
    bool isWide_ = false;
};

#pragma once

#include "Platform/Scrolling/UIScrollView.h"

class SideMenuItem;
class SideMenuRow;
class UIStackView;

// A vertical list of side menu items, one of which may be selected.
class SideMenuList : public UIScrollView
{
public:
    explicit SideMenuList(std::function<void(size_t index)> choose);

    void setItems(const std::vector<std::shared_ptr<SideMenuItem>> &items);
    void setSelectedIndex(size_t index);

private:
    const std::function<void(size_t)> choose_;
    std::shared_ptr<UIStackView> rows_;
    std::vector<std::shared_ptr<SideMenuRow>> choices_;
};

#pragma once

#include "Platform/Views/UIView.h"

class SideMenuItem;
class SideMenuRow;
class UIScrollView;
class UIStackView;

// The screens of the side menu below each other, under the application's name.
class SideMenuList : public UIView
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

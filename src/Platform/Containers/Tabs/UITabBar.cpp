/*
 * Lays out one button per item over a background and reports taps by index. The bar doesn't select
 * a tapped button itself: the owner hears of the tap and calls setSelectedIndex(). New items bring
 * new, unselected buttons, so the owner must select again after setItems().
 */
#include "Platform/Containers/Tabs/UITabBar.h"

#include "Platform/Containers/ControllerItem.h"
#include "Platform/Containers/Tabs/TabBarButton.h"
#include "Platform/Foundation/Device.h"

UITabBar::UITabBar() : background_(std::make_shared<UIBarBackground>(UIBarBackground::Hairline::AboveBar))
{
    addSubview(background_);
}

UITabBar::~UITabBar() = default;

void UITabBar::setItems(const Items &items)
{
    for (const auto &button : std::exchange(buttons_, {}))
        button->removeFromSuperview();
    for (const auto &item : items) {
        const auto button = std::make_shared<TabBarButton>(item);
        // The index is the button's place, taken before it is added. The handler is looked up at
        // the time of the tap, so onTap() may be called before or after setItems().
        button->onTap([this, index = buttons_.size()] {
            if (tapped_)
                tapped_(index);
        });
        buttons_.push_back(button);
        addSubview(button);
    }
}

void UITabBar::setSelectedIndex(size_t index)
{
    for (size_t i = 0; i < buttons_.size(); ++i)
        buttons_[i]->setSelected(i == index);
}

void UITabBar::layoutSubviews()
{
    background_->setFrame(bounds());
    const double count = double(buttons_.size());
    // The lower limit of 1 avoids a division by zero when there are no items.
    double width = bounds().width() / std::max(1.0, count);
    if (Device::isTablet())
        width = std::min(width, 110.0); // centre the tabs
    // Five tabs on a tablet 768 wide are 110 each and start at 109. Without the limit, the tabs
    // fill the bar and start at 0.
    const double start = (bounds().width() - count * width) / 2;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        const double place = isRightToLeft() ? count - 1 - double(i) : double(i);
        buttons_[i]->setFrame({start + place * width, 0, width, bounds().height()});
    }
}

UITabBarItem &tabBarItem(const UIViewController &controller)
{
    return itemOf<UITabBarItem>(controller);
}

void setTabBarItem(const UIViewController &controller, const std::shared_ptr<UITabBarItem> &item)
{
    // Buttons made earlier keep the former item, so set this before the controller goes into a tab
    // bar.
    controller.attached<ControllerItem<UITabBarItem>>() = {item, {}};
}

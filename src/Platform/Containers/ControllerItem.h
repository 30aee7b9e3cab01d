#pragma once

#include "Platform/Views/UIViewController.h"

// A controller's bar item. Its title follows the controller's unless a custom item has been set.
template <class Item>
struct ControllerItem
{
    std::shared_ptr<Item> item;
    Subscription titleChanged;
};

template <class Item>
Item &itemOf(const UIViewController &controller)
{
    auto &[item, titleChanged] = controller.attached<ControllerItem<Item>>();
    if (!item) {
        item = std::make_shared<Item>(controller.title());
        titleChanged =
            controller.observe("title", [&controller, item = item.get()] { item->setTitle(controller.title()); });
    }
    return *item;
}

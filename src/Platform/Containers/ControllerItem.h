#pragma once

#include "Platform/Views/UIViewController.h"

// What a container shows of a controller in a bar: titled as the controller is, unless somebody has put another one
// here.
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

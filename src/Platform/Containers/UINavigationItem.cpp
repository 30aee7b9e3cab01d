#include "Platform/Containers/UINavigationItem.h"

#include "Platform/Views/UIViewController.h"

void UINavigationItem::setLeftBarButtonItem(const Item &item, bool animated)
{
    setLeftBarButtonItems(item ? Items{item} : Items(), animated);
}

void UINavigationItem::setRightBarButtonItem(const Item &item, bool animated)
{
    setRightBarButtonItems(item ? Items{item} : Items(), animated);
}

Subscription UINavigationItem::observeLooks(std::function<void(bool)> changed) const
{
    return observe("looks", [this, changed = std::move(changed)] { changed(changesAnimated_); });
}

namespace {

struct NavigationItemOfController
{
    std::shared_ptr<UINavigationItem> item;
    Subscription titleChanged;
};

} // namespace

UINavigationItem &navigationItem(const UIViewController &controller)
{
    auto &[item, titleChanged] = controller.attached<NavigationItemOfController>();
    if (!item) {
        item = std::make_shared<UINavigationItem>(controller.title());
        titleChanged = controller.observe("title", [&controller, item = item.get()] { item->setTitle(controller.title()); });
    }
    return *item;
}

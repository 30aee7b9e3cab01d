/*
 * Turns single bar buttons into lists and reports changes of the item's appearance through one
 * observable field, "looks".
 */
#include "Platform/Containers/UINavigationItem.h"

#include "Platform/Containers/ControllerItem.h"
#include "Platform/Foundation/Fields.h"

void UINavigationItem::setLeftBarButtonItem(const Item &item, bool animated)
{
    // Null gives an empty list, not a list with a null in it.
    setLeftBarButtonItems(item ? Items{item} : Items(), animated);
}

void UINavigationItem::setRightBarButtonItem(const Item &item, bool animated)
{
    setRightBarButtonItems(item ? Items{item} : Items(), animated);
}

Subscription UINavigationItem::observeAppearance(std::function<void(bool)> changed) const
{
    // The flag is read when the notice arrives, not when subscribing.
    return observe("looks", [this, changed = std::move(changed)] { changed(changesAnimated_); });
}

UINavigationItem &navigationItem(const UIViewController &controller)
{
    return itemOf<UINavigationItem>(controller);
}

const Fields &UINavigationItem::fields() const
{
    static const Fields table = Object::fields().with({observable("looks")});
    return table;
}

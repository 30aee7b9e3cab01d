/*
 * Turns changes to a screen's bar contents into one notification, "looks", and makes the button
 * that toggles a controller's editing. The single-item setters pass through the list setters,
 * which store the value and the animation flag before notifying, so an observer reads the flag of
 * the change it is told about. The edit button is made on first request and kept with its
 * controller.
 */
#include "Platform/Containers/Navigation/UINavigationItem.h"

#include "Platform/Containers/ControllerItem.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/UIApplication.h"

void UINavigationItem::setLeftBarButtonItem(const Item &item, bool animated)
{
    // A null item becomes an empty list, not a list holding null, because showsBackButton() tests
    // for emptiness.
    setLeftBarButtonItems(item ? Items{item} : Items(), animated);
}

void UINavigationItem::setRightBarButtonItem(const Item &item, bool animated)
{
    setRightBarButtonItems(item ? Items{item} : Items(), animated);
}

Subscription UINavigationItem::observeAppearance(std::function<void(bool)> changed) const
{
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

// The edit button

namespace {

// The subscription is declared last, so it is destroyed before the item that its callback points
// to.
struct EditButton
{
    std::shared_ptr<UIBarButtonItem> item;
    Subscription editingChanges;
};

} // namespace

const std::shared_ptr<UIBarButtonItem> &editButtonItem(UIViewController &controller)
{
    auto &[item, editingChanges] = controller.attached<EditButton>();
    if (!item) {
        const auto title = [&controller] {
            return UIApplication::shared().systemText(controller.isEditing() ? "Done" : "Edit");
        };
        item = std::make_shared<UIBarButtonItem>(
            title(), UIBarButtonItemStyle::Plain,
            guarded(&controller, [&controller] { controller.setEditing(!controller.isEditing(), true); }));
        editingChanges = controller.observe("editing", [title, item = item.get()] { item->setTitle(title()); });
    }
    return item;
}

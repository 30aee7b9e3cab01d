/*
 * Keeps a menu entry's title, image and badge observable, and finds the entry that stands for a
 * controller. A title is either fixed or recomputed at each language change; the setter called
 * last decides which.
 */
#include "UI/Navigation/SideMenuItem.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/ControllerItem.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"

void SideMenuItem::setTitle(const QString &title)
{
    // Ends the subscription of an earlier computed title, which would otherwise overwrite this one
    // at the next language change.
    languageChanges_.end();
    change("title", title_, title);
}

void SideMenuItem::setTitle(std::function<TranslationTag()> title)
{
    // Holds the callback rather than its tag, so each language change asks for the tag again.
    const auto show = [this, title = std::move(title)] { change("title", title_, translatedStringForTag(title())); };
    show();
    languageChanges_ = NotificationCenter::observe(RZLanguageChange, [show](const auto &) { show(); });
}

SideMenuItem &sideMenuItem(const UIViewController &controller)
{
    const auto *navigation = dynamic_cast<const UINavigationController *>(&controller);
    const bool hasOwn = controller.attachedIfAny<ControllerItem<SideMenuItem>>();
    if (navigation && !hasOwn && !navigation->viewControllers().empty())
        return sideMenuItem(*navigation->viewControllers().front());
    return itemOf<SideMenuItem>(controller);
}

void setSideMenuItem(const UIViewController &controller, const std::shared_ptr<SideMenuItem> &item)
{
    controller.attached<ControllerItem<SideMenuItem>>() = {item, {}};
}

const Fields &SideMenuItem::fields() const
{
    static const Fields table = Object::fields().with({
        observable("title"),
        observable("image"),
        observable("badgeValue"),
    });
    return table;
}

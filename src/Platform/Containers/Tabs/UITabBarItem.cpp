/*
 * Lists the observable fields of a tab's item, under the same names its setters pass to change().
 */
#include "Platform/Containers/Tabs/UITabBarItem.h"

#include "Platform/Foundation/Fields.h"

const Fields &UITabBarItem::fields() const
{
    static const Fields table = Object::fields().with({
        observable("title"),
        observable("image"),
        observable("selectedImage"),
        observable("badgeValue"),
        observable("enabled"),
    });
    return table;
}

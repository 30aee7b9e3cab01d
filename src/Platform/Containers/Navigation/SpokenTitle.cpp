/*
 * Keeps a spoken title attached to a screen's navigation item and reports a change of the item's
 * looks only if the text differs from the previous one.
 */
#include "Platform/Containers/Navigation/SpokenTitle.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"

namespace {

struct SpokenTitle
{
    QString text;
};

} // namespace

void setSpokenTitle(const UIViewController &screen, const QString &title)
{
    const UINavigationItem &item = navigationItem(screen);
    if (std::exchange(item.attached<SpokenTitle>().text, title) != title)
        item.didChange("looks");
}

QString spokenTitle(const UINavigationItem &item)
{
    const auto *spoken = item.attachedIfAny<SpokenTitle>();
    return spoken ? spoken->text : QString();
}

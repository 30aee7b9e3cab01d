#include "UI/Links/ShortcutItems.h"

#include "UI/Navigation/RZUI.h"

bool performActionForShortcutItem(const QString &type)
{
    if (type == u"shortcut_resvanas")
        return RZUI::shared().openScreen("my-resvanas");
    if (type == u"shortcut_recent_searches")
        return RZUI::shared().openScreen("recent-searches");
    return type == u"shortcut_favorites" && RZUI::shared().openScreen("wish-lists");
}

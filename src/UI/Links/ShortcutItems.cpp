#include "UI/Links/ShortcutItems.h"

#include "UI/Navigation/RZUI.h"

// The wishlists have replaced the favourites, unless an experiment still has those.
static bool openWishlists()
{
    return RZUI::shared().openScreen("wish-lists") || RZUI::shared().openScreen("favorites");
}

bool performActionForShortcutItem(const QString &type)
{
    if (type == u"shortcut_resvanas")
        return RZUI::shared().openScreen("my-resvanas") || RZUI::shared().openScreen("trips");
    if (type == u"shortcut_recent_searches")
        return RZUI::shared().openScreen("recent-searches");
    return type == u"shortcut_favorites" && openWishlists();
}

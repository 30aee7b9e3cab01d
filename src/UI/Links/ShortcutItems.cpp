/*
 * Maps the type of a shortcut to a screen, closes the other screens and opens that one; an unknown
 * type changes nothing.
 */
#include "UI/Links/ShortcutItems.h"

#include "UI/Navigation/RZUI.h"

#include <map>

bool performActionForShortcutItem(const QString &type)
{
    static const std::map<QString, QString> screens{
        {"shortcut_resvanas", "my-resvanas"},
        {"shortcut_recent_searches", "recent-searches"},
        {"shortcut_favorites", "wish-lists"},
    };
    const auto screen = screens.find(type);
    if (screen == screens.end())
        return false;
    RZUI::shared().closeScreens([identifier = screen->second] { RZUI::shared().openScreen(identifier); });
    return true;
}

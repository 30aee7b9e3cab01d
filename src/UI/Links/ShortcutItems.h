#pragma once

#include <QString>

// The quick actions of the application's icon: "shortcut_resvanas", "shortcut_recent_searches" and
// "shortcut_favorites". The launcher lists them (resources/launcher). Returns false for any other type.
bool performActionForShortcutItem(const QString &type);

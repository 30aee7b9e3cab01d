#pragma once

#include <QString>

class UINavigationItem;
class UIViewController;

// What a screen reader says instead of the title or the title view, for a screen whose title names only its kind.
void setSpokenTitle(const UIViewController &screen, const QString &title);
// Empty if it is the visible title.
QString spokenTitle(const UINavigationItem &item);

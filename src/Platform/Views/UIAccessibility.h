#pragma once

#include <QString>

class UIView;

// Says something that can't be read on the screen, such as how many properties have been found.
void announceToAccessibility(const QString &text);
// Another screen stands there now, or much of this one has changed: reading goes on at the given view, or else at the
// beginning. Navigation and presentations say so by themselves.
void accessibilityScreenChanged(const UIView *readFrom = nullptr);

// With "text"
inline const QString UIAccessibilityAnnouncementNotification =
    QStringLiteral("UIAccessibilityAnnouncementNotification");
// About the view
inline const QString UIAccessibilityScreenChangedNotification =
    QStringLiteral("UIAccessibilityScreenChangedNotification");

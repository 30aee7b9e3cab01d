#pragma once

#include <QString>

class UIView;

// Makes the screen reader announce a text, such as the number of properties found.
void announceToAccessibility(const QString &text);
// Reports a new screen or a major change. The screen reader continues at the given view, or else at the start.
// Navigation and presentations call this automatically.
void accessibilityScreenChanged(const UIView *readFrom = nullptr);

// The info contains "text".
inline const QString UIAccessibilityAnnouncementNotification =
    QStringLiteral("UIAccessibilityAnnouncementNotification");
// The notification's object is the view.
inline const QString UIAccessibilityScreenChangedNotification =
    QStringLiteral("UIAccessibilityScreenChangedNotification");

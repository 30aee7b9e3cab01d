/*
 * Turns both calls into notifications, so that the callers needn't know which screen reader, if
 * any, is listening.
 */
#include "Platform/Views/UIAccessibility.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIView.h"

void announceToAccessibility(const QString &text)
{
    NotificationCenter::post(UIAccessibilityAnnouncementNotification, nullptr, {{"text", text}});
}

void accessibilityScreenChanged(const UIView *readFrom)
{
    NotificationCenter::post(UIAccessibilityScreenChangedNotification, readFrom);
}

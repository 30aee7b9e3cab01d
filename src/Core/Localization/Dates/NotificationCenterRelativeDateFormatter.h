#pragma once

#include <QDateTime>

// The short dates of notifications and messages: "5 min", "3 h", "Yesterday", "Monday", "5 Mar 2026".
namespace NotificationCenterRelativeDateFormatter {
// Empty for an invalid date.
QString localizedShortStringFromDate(const QDateTime &date);
} // namespace NotificationCenterRelativeDateFormatter

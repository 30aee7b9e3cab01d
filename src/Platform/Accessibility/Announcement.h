/*
 * Carries one message to assistive technology as the name of an object with the notification role,
 * placed under the host window. It depends on no view and has no children, area or state, so it is
 * valid for as long as it exists.
 */
#pragma once

#include "Platform/Accessibility/AccessibleScreen.h"

// A temporary accessible object that exists while an announcement is read out.
class Announcement : public QAccessibleInterface
{
public:
    explicit Announcement(const QString &text) : text_(text) {}

    bool isValid() const override { return true; }
    QObject *object() const override { return nullptr; }
    // Looked up in each call, so it is null whenever no host window is shown.
    QAccessibleInterface *parent() const override { return AccessibleScreen::shown(); }
    QAccessibleInterface *child(int) const override { return nullptr; }
    int childCount() const override { return 0; }
    int indexOfChild(const QAccessibleInterface *) const override { return -1; }
    QAccessibleInterface *childAt(int, int) const override { return nullptr; }
    QString text(QAccessible::Text kind) const override { return kind == QAccessible::Name ? text_ : QString(); }
    void setText(QAccessible::Text, const QString &) override {}
    QRect rect() const override { return {}; }
    QAccessible::Role role() const override { return QAccessible::Notification; }
    QAccessible::State state() const override { return {}; }

private:
    // Fixed at construction, as setText() does nothing.
    QString text_;
};

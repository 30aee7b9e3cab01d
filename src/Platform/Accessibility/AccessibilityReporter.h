#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QAccessible>

#include <optional>
#include <unordered_map>
#include <vector>

class UIView;
class UIViewController;

// Tells assistive technology what has changed: compares what can be found on the screen with what it was last time.
class AccessibilityReporter
{
public:
    AccessibilityReporter();

    // To be called whenever the screen has been painted while assistive technology is at work.
    void report();

private:
    struct Snapshot
    {
        QAccessible::Id parent = 0;
        QString name, value;
        QAccessible::State state;
        int cursor = -1; // of a field
    };
    using Tree = std::unordered_map<QAccessible::Id, Snapshot>;

    void add(UIView &view, QAccessible::Id parent, Tree &tree) const;
    void reportTree(const Tree &before, const Tree &now) const;
    void reportChange(QAccessible::Id id, const Snapshot &before, const Snapshot &now) const;
    void reportFocus();
    void reportScreen();
    void announce(const QString &text);

    std::optional<Tree> told_;
    QAccessible::Id focus_ = 0;
    const UIViewController *front_ = nullptr; // only to be compared
    Subscription announcements_, screenChanges_;
};

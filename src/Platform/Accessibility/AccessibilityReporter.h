#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"

#include <QAccessible>

#include <optional>
#include <unordered_map>
#include <vector>

class UIView;

// Sends accessibility events by comparing the current accessibility tree with the previous one.
class AccessibilityReporter
{
public:
    AccessibilityReporter();

    // Call after each paint while assistive technology is active.
    void report();

private:
    struct Snapshot
    {
        QAccessible::Id parent = 0;
        QString name, value;
        QAccessible::State state;
        int cursor = -1; // text fields only
    };
    using Tree = std::unordered_map<QAccessible::Id, Snapshot>;

    void add(UIView &view, QAccessible::Id parent, Tree &tree) const;
    void reportTree(const Tree &before, const Tree &now) const;
    void reportChange(QAccessible::Id id, const Snapshot &before, const Snapshot &now) const;
    void reportFocus();
    void reportScreen();
    void reportValue(QAccessible::Id id, const QString &value) const;
    void announce(const QString &text) const;

    std::optional<Tree> reported_;
    QAccessible::Id focus_ = 0;
    const void *front_ = nullptr; // the screen or alert that was last read out; compared, never dereferenced
    Weak<UIView> readFrom_;
    Subscription announcements_, screenChanges_;
};

#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"

#include <QAccessible>
#include <QStringList>

#include <optional>
#include <unordered_map>
#include <vector>

class UIResponder;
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
    void reportTree(const Tree &before, const Tree &now);
    void reportChange(QAccessible::Id id, const Snapshot &before, const Snapshot &now);
    static QString newTextOf(QAccessibleInterface &control, const Snapshot &before, const Snapshot &now, bool hasFocus);
    void reportFocus();
    void sendFocus(QAccessible::Id id);
    bool reportScreen(); // false while a new screen is still appearing
    void startWithoutHeading(const std::vector<std::shared_ptr<UIView>> &elements, bool isPartOfScreen);
    void announce(const QString &text) const;

    std::optional<Tree> reported_;
    QAccessible::Id focus_ = 0;     // last reported as the focus; may be a heading
    QAccessible::Id renamed_ = 0;   // had the focus, but now shows another row of its list
    Weak<const UIResponder> front_; // the screen or alert that was last read out
    Weak<UIView> readFrom_;
    QStringList waiting_; // announcements for the end of report()
    Subscription announcements_, screenChanges_;
};

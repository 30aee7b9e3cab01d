/*
 * Joins a view to Qt's accessibility and holds the helpers for its text, heading name and numeric
 * value. Callers should use of(), which reuses the interface already registered for the view,
 * whereas constructing one directly registers another. The view is held weakly, while the id and
 * the last reported parent stay usable after it is gone.
 */
#pragma once

#include "Platform/Accessibility/AccessibleText.h"
#include "Platform/Accessibility/AccessibleValue.h"
#include "Platform/Accessibility/HeadingText.h"
#include "Platform/Views/UIView.h"

#include <QAccessible>

#include <optional>

// The accessible interface of a view, created on first use.
class AccessibleView : public QAccessibleInterface, public QAccessibleActionInterface
{
public:
    static AccessibleView *of(UIView &view);
    explicit AccessibleView(UIView &view);

    UIView *view() const { return view_.get(); }
    QAccessible::Id id() const { return id_; }
    // The last reported parent, which is still needed after the view has been removed.
    void setReportedParent(QAccessible::Id parent) { reportedParent_ = parent; }

    bool isValid() const override { return bool(view_); }
    // There is no QObject behind a view's interface, so the id serves to identify it.
    QObject *object() const override { return nullptr; }
    QWindow *window() const override;

    QAccessibleInterface *parent() const override;
    QAccessibleInterface *child(int index) const override;
    int childCount() const override;
    int indexOfChild(const QAccessibleInterface *child) const override;
    QAccessibleInterface *childAt(int x, int y) const override;

    QString text(QAccessible::Text kind) const override;
    void setText(QAccessible::Text kind, const QString &text) override;
    QRect rect() const override;
    QAccessible::Role role() const override;
    QAccessible::State state() const override;
    void *interface_cast(QAccessible::InterfaceType type) override;

    QStringList actionNames() const override;
    void doAction(const QString &action) override;
    QStringList keyBindingsForAction(const QString &) const override { return {}; }

private:
    Weak<UIView> view_;
    QAccessible::Id id_;
    QAccessible::Id reportedParent_ = 0;
    // Set only for text and search fields. Its presence is also the test for whether the view is
    // treated as text.
    std::optional<AccessibleText> text_;
    // Refers back to this object for the name and rectangle, so it must not be used after it.
    HeadingText heading_;
    // Always present, but handed out only while the view is adjustable.
    AccessibleValue value_;
};

#pragma once

#include "Platform/Views/UIView.h"

#include <QAccessible>
#include <QPointer>
#include <QWindow>

// The accessible interface of the host window. Its children are the application's UIWindows.
class AccessibleScreen : public QAccessibleInterface
{
public:
    explicit AccessibleScreen(QWindow *window);
    ~AccessibleScreen() override;
    // Null if there is no host window.
    static AccessibleScreen *shown();
    // Converts from UIScreen points.
    static QRect toDesktop(const QRectF &rect);

    bool isValid() const override { return window_; }
    QObject *object() const override { return window_; }
    QWindow *window() const override { return window_; }

    QAccessibleInterface *parent() const override;
    QAccessibleInterface *child(int index) const override;
    int childCount() const override;
    int indexOfChild(const QAccessibleInterface *child) const override;
    QAccessibleInterface *childAt(int x, int y) const override;
    QAccessibleInterface *focusChild() const override;
    // The focused control or else the first responder. Null if it is a screen.
    static UIView *focusedView();

    QString text(QAccessible::Text kind) const override;
    void setText(QAccessible::Text, const QString &) override {}
    QRect rect() const override;
    QAccessible::Role role() const override { return QAccessible::Window; }
    QAccessible::State state() const override;

private:
    QPointer<QWindow> window_;
};

#pragma once

#include <QAccessible>
#include <QPointer>
#include <QWindow>

// Answers assistive technology for the screen as the window of the desktop shows it. Its children are the
// application's own windows.
class AccessibleScreen : public QAccessibleInterface
{
public:
    explicit AccessibleScreen(QWindow *window);
    ~AccessibleScreen() override;
    // Null while nothing shows the screen.
    static AccessibleScreen *shown();
    // From points of the screen.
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

    QString text(QAccessible::Text kind) const override;
    void setText(QAccessible::Text, const QString &) override {}
    QRect rect() const override;
    QAccessible::Role role() const override { return QAccessible::Window; }
    QAccessible::State state() const override;

private:
    QPointer<QWindow> window_;
};

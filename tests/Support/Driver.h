#pragma once

#include "Platform/Views/UIWindow.h"
#include "Support/Control.h"
#include "Support/Printing.h"

#include <functional>

class UIViewController;

// Does to a screen what a traveller does, and sees it as assistive technology does. Time stands still except for what
// the driver waits for. When a test fails, a picture of the screen is left behind.
class Driver
{
public:
    explicit Driver(const QSizeF &screen = {375, 667});
    ~Driver();

    const std::shared_ptr<UIWindow> &window() const { return window_; }
    void open(const std::shared_ptr<UIViewController> &screen);
    void open(const std::shared_ptr<UIView> &view);

    // The first one in reading order. Fails the test when there is none.
    Control find(const Wanted &wanted);
    std::vector<Control> findAll(const Wanted &wanted);
    bool sees(const Wanted &wanted) { return !findAll(wanted).empty(); }
    // The names of all that can be found, in reading order.
    QStringList names() const;

    void tap(const Wanted &wanted) { find(wanted).tap(); }
    // Into whatever has the keyboard.
    void type(const QString &text);
    void press(Qt::Key key, Qt::KeyboardModifiers modifiers = {});
    void swipeBack();

    // One finger, by points of the screen
    void tap(const QPointF &point);
    void drag(const QPointF &from, const QPointF &to, double seconds = 0.16);
    void touch(const QPointF &point);
    void moveTo(const QPointF &point, double seconds = 0.16);
    void lift();

    void wait(double seconds);
    // Until nothing moves any more.
    void settle();
    // For what others do in their own time, such as servers. Fails the test when it takes too long.
    void waitUntil(const std::function<bool()> &isSo, double seconds = 30);
    Control waitFor(const Wanted &wanted, double seconds = 30);

    // Leaves a picture of the screen in build/pictures and gives its path.
    static QString savePicture(const QString &name);

private:
    std::shared_ptr<UIWindow> window_;
    QPointF finger_;
};

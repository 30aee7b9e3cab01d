#pragma once

#include "Platform/Views/UIWindow.h"
#include "Support/Control.h"
#include "Support/Printing.h"

#include <functional>

class UIViewController;

// Simulates user input and queries the screen through the accessibility tree. The clock only advances while the driver
// waits. A failing test saves a screenshot.
class Driver
{
public:
    explicit Driver(const QSizeF &screen = {375, 667});
    ~Driver();

    const std::shared_ptr<UIWindow> &window() const { return window_; }
    // For a restart of the application or another screen size.
    void closeWindow();
    void openWindow(const QSizeF &screen);
    void open(const std::shared_ptr<UIViewController> &screen);
    void open(const std::shared_ptr<UIView> &view);

    // Returns the first match in reading order. Fails the test if there is none.
    Control find(const ViewQuery &query);
    std::vector<Control> findAll(const ViewQuery &query);
    bool sees(const ViewQuery &query) { return !findAll(query).empty(); }
    // The names of all accessibility elements, in reading order.
    QStringList names() const;

    // What operates the controls that a test finds. Drags and points always stand for a finger.
    enum class Input { Finger, Keyboard, ScreenReader };
    void useOnly(Input input) { input_ = input; }
    Input input() const { return input_; }

    // Scrolls the list in front by most of a page, without a finger.
    void scrollPage(bool up = false);

    void tap(const ViewQuery &query) { find(query).tap(); }
    // Types into the first responder.
    void type(const QString &text);
    void press(Qt::Key key, Qt::KeyboardModifiers modifiers = {});
    void swipeBack();

    // Single-finger input, in screen coordinates
    void tap(const QPointF &point);
    void drag(const QPointF &from, const QPointF &to, double seconds = 0.16);
    void touch(const QPointF &point);
    void moveTo(const QPointF &point, double seconds = 0.16);
    void lift();

    void wait(double seconds);
    // Waits until all animations have finished.
    void settle();
    // Waits for asynchronous work, such as a server response. Fails the test on timeout.
    void waitUntil(const std::function<bool()> &condition, double seconds = 30);
    Control waitFor(const ViewQuery &query, double seconds = 30);
    // For a button that waits for a response.
    Control waitForEnabled(const ViewQuery &query);

    // The classes of the screens that were shown, are in no window now, and are still in memory. When the test has
    // ended, any screen that is still in memory fails it.
    QStringList closedScreensInMemory() const;

    // Saves a screenshot in build/screenshots and returns its path.
    static QString saveScreenshot(const QString &name);

private:
    std::shared_ptr<UIWindow> window_;
    Input input_ = Input::Finger;
    QPointF finger_;
};

#include "Platform/TextInput/Keyboard/InputWindow.h"

#include "Platform/Views/UIApplication.h"

std::shared_ptr<InputWindow> InputWindow::shared()
{
    static std::weak_ptr<InputWindow> present;
    auto window = present.lock();
    if (!window) {
        window = std::make_shared<InputWindow>();
        window->setHidden(false);
        present = window;
    }
    return window;
}

InputWindow::InputWindow()
{
    setWindowLevel(10 * UIWindowLevelAlert);
}

UIView *InputWindow::hitTest(const QPointF &point, const UIEvent *event)
{
    UIView *hit = UIWindow::hitTest(point, event);
    return hit == this ? nullptr : hit;
}

UIWindow *InputWindow::responderWindow() const
{
    return UIApplication::shared().keyWindow();
}

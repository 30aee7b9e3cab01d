#include "Platform/TextInput/Keyboard/InputWindow.h"

#include "Platform/Views/UIApplication.h"

InputWindow::InputWindow()
{
    setWindowLevel(10 * UIWindowLevelAlert);
    setHidden(false);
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

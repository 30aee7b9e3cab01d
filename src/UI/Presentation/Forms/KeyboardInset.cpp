#include "UI/Presentation/Forms/KeyboardInset.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UIKeyboardNotifications.h"
#include "Platform/Views/UIWindow.h"

static void adjustInset(UIScrollView &scroll, const QVariantMap &keyboard, double &added)
{
    constexpr double space = 10;
    const UIWindow *const window = scroll.window(); // null if another screen has been pushed meanwhile
    const QRectF keys = keyboard.value(UIKeyboardFrameEndUserInfoKey).toRectF();
    const double hidden = window ? scroll.bounds().bottom() - scroll.convertRectFrom(keys, nullptr).top() : 0;
    UIEdgeInsets insets = scroll.contentInset();
    const double own = insets.bottom - added; // such as that of a tab bar
    added = std::max(0.0, hidden - own);
    insets.bottom = own + added;
    UIView::animate(keyboardAnimation(keyboard), [&] {
        scroll.setContentInset(insets);
        if (added == 0)
            return scroll.setContentOffset(scroll.clamped(scroll.contentOffset()));
        const auto *edited = dynamic_cast<UIView *>(window->firstResponder());
        if (edited && edited->isDescendantOf(&scroll))
            scroll.scrollRectToVisible(edited->convertRectTo(inset(edited->bounds(), 0, -space), &scroll), false);
    });
}

Subscription insetForKeyboard(UIScrollView &scroll)
{
    return NotificationCenter::observe(
        UIKeyboardWillChangeFrameNotification,
        [&scroll, added = 0.0](const Notification &change) mutable { adjustInset(scroll, change.info, added); });
}

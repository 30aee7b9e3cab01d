/*
 * Keeps the end of a scroll view reachable above the keyboard. Each keyboard frame change
 * recomputes the extra bottom inset, then scrolls the focused view into sight or, with nothing
 * added, pulls the offset back into range. The amount added lives in the observer's closure
 * between changes.
 */
#include "UI/Presentation/Forms/KeyboardInset.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/Views/UIWindow.h"

static void adjustInset(UIScrollView &scroll, const QVariantMap &keyboard, double &added)
{
    if (!scroll.window())
        return;
    const QRectF covered = scroll.convertRectFrom(keyboard.value(UIKeyboardFrameEndUserInfoKey).toRectF(), nullptr);
    constexpr double space = 10;
    UIEdgeInsets insets = scroll.contentInset();
    // Taking off the earlier addition first keeps repeated changes from piling up.
    const double own = insets.bottom - added; // such as that of a tab bar
    // With bounds ending at 800, the keyboard's top at 500 and an own inset of 50, this adds 250,
    // for 300 in total.
    added = std::max(0.0, scroll.bounds().bottom() - covered.top() - own);
    insets.bottom = own + added;
    UIView::animate(keyboardAnimation(keyboard), [&] {
        scroll.setContentInset(insets);
        if (added == 0)
            return scroll.setContentOffset(scroll.clamped(scroll.contentOffset()));
        const auto *edited = dynamic_cast<UIView *>(scroll.window()->firstResponder());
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

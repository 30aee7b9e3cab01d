/*
 * Turns the keyboard's show and hide notifications into calls of one handler, bundled in one
 * subscription.
 */
#include "Platform/TextInput/Keyboard/KeyboardHandling.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"

Subscription addKeyboardHandlingBlock(KeyboardHandler handler)
{
    const auto handle = [handler = std::move(handler)](const Notification &notification) {
        const double duration = notification.info.value(UIKeyboardAnimationDurationUserInfoKey).toDouble();
        // A change without animation, with a duration of 0, doesn't reach the handler.
        if (duration != 0) {
            handler(notification.name == UIKeyboardWillShowNotification,
                    notification.info.value(UIKeyboardFrameEndUserInfoKey).toRectF(), duration);
        }
    };
    // A closure's captures are const when it runs, so the pair sits behind a shared pointer,
    // through which both observations can still be ended.
    const auto observing = std::make_shared<std::array<Subscription, 2>>(
        std::array{NotificationCenter::observe(UIKeyboardWillShowNotification, handle),
                   NotificationCenter::observe(UIKeyboardWillHideNotification, handle)});
    return Subscription([observing] {
        for (Subscription &observation : *observing)
            observation.end();
    });
}

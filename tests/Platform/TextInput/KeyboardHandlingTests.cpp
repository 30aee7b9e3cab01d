#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/KeyboardHandling.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"

#include <gtest/gtest.h>

TEST(KeyboardHandlingTests, CallsHandlerWhileSubscribed)
{
    const QRectF frame(0, 400, 320, 216);
    const auto announce = [&](const QString &name, double duration) {
        NotificationCenter::post(
            name, nullptr,
            {{UIKeyboardFrameEndUserInfoKey, frame}, {UIKeyboardAnimationDurationUserInfoKey, duration}});
    };
    QStringList events;
    Subscription handling = addKeyboardHandlingBlock([&](bool willShow, const QRectF &endFrame, double duration) {
        EXPECT_EQ(endFrame, frame);
        events << (willShow ? "show " : "hide ") + QString::number(duration);
    });
    announce(UIKeyboardWillShowNotification, 0);
    announce(UIKeyboardWillShowNotification, 0.25);
    announce(UIKeyboardWillHideNotification, 0.5);
    handling.end();
    announce(UIKeyboardWillShowNotification, 0.25);
    EXPECT_EQ(events, (QStringList{"show 0.25", "hide 0.5"}));
}

#pragma once

#include "Platform/Views/UIViewAnimation.h"

#include <QVariantMap>

// Posted before and after the keyboard or input view appears, disappears or changes.
inline const QString UIKeyboardWillShowNotification = QStringLiteral("UIKeyboardWillShowNotification");
inline const QString UIKeyboardDidShowNotification = QStringLiteral("UIKeyboardDidShowNotification");
inline const QString UIKeyboardWillHideNotification = QStringLiteral("UIKeyboardWillHideNotification");
inline const QString UIKeyboardDidHideNotification = QStringLiteral("UIKeyboardDidHideNotification");
inline const QString UIKeyboardWillChangeFrameNotification = QStringLiteral("UIKeyboardWillChangeFrameNotification");
inline const QString UIKeyboardDidChangeFrameNotification = QStringLiteral("UIKeyboardDidChangeFrameNotification");

// Info keys: two QRectF in screen coordinates, the duration in seconds, and the animation curve.
inline const QString UIKeyboardFrameBeginUserInfoKey = QStringLiteral("UIKeyboardFrameBeginUserInfoKey");
inline const QString UIKeyboardFrameEndUserInfoKey = QStringLiteral("UIKeyboardFrameEndUserInfoKey");
inline const QString UIKeyboardAnimationDurationUserInfoKey = QStringLiteral("UIKeyboardAnimationDurationUserInfoKey");
inline const QString UIKeyboardAnimationCurveUserInfoKey = QStringLiteral("UIKeyboardAnimationCurveUserInfoKey");

constexpr int keyboardCurveNumber = 7;

// The animation that matches the keyboard's.
inline UIViewAnimation keyboardAnimation(const QVariantMap &info)
{
    return {.duration = info.value(UIKeyboardAnimationDurationUserInfoKey).toDouble(), .curve = {0.38, 0.7, 0.125, 1}};
}

#pragma once

#include "Platform/Views/UIViewAnimation.h"

#include <QVariantMap>

// Told before and after the keyboard, or what stands in its place, comes, goes or changes.
inline const QString UIKeyboardWillShowNotification = QStringLiteral("UIKeyboardWillShowNotification");
inline const QString UIKeyboardDidShowNotification = QStringLiteral("UIKeyboardDidShowNotification");
inline const QString UIKeyboardWillHideNotification = QStringLiteral("UIKeyboardWillHideNotification");
inline const QString UIKeyboardDidHideNotification = QStringLiteral("UIKeyboardDidHideNotification");
inline const QString UIKeyboardWillChangeFrameNotification = QStringLiteral("UIKeyboardWillChangeFrameNotification");
inline const QString UIKeyboardDidChangeFrameNotification = QStringLiteral("UIKeyboardDidChangeFrameNotification");

// Their info: two QRectF on the screen, the seconds it takes, and the number of the curve.
inline const QString UIKeyboardFrameBeginUserInfoKey = QStringLiteral("UIKeyboardFrameBeginUserInfoKey");
inline const QString UIKeyboardFrameEndUserInfoKey = QStringLiteral("UIKeyboardFrameEndUserInfoKey");
inline const QString UIKeyboardAnimationDurationUserInfoKey = QStringLiteral("UIKeyboardAnimationDurationUserInfoKey");
inline const QString UIKeyboardAnimationCurveUserInfoKey = QStringLiteral("UIKeyboardAnimationCurveUserInfoKey");

constexpr int keyboardCurveNumber = 7;

// How to move along with the keyboard.
inline UIViewAnimation keyboardAnimation(const QVariantMap &info)
{
    return {.duration = info.value(UIKeyboardAnimationDurationUserInfoKey).toDouble(), .curve = {0.38, 0.7, 0.125, 1}};
}

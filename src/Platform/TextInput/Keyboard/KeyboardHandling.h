#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QRectF>

// Receives the keyboard's final frame on screen and the animation's duration in seconds.
using KeyboardHandler = std::function<void(bool willShow, const QRectF &endFrame, double duration)>;

// Calls the handler before the keyboard animates in or out.
Subscription addKeyboardHandlingBlock(KeyboardHandler handler);

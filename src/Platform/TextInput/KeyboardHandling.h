#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QRectF>

// Where the keyboard will stand on the screen, and how many seconds it takes to get there.
using KeyboardHandler = std::function<void(bool willShow, const QRectF &endFrame, double duration)>;

// Runs the handler whenever the keyboard is about to come or to go in a movement.
Subscription addKeyboardHandlingBlock(KeyboardHandler handler);

#pragma once

#include <functional>

// At once when called on the main thread, else as soon as it gets to it.
void dispatchOnMainThread(std::function<void()> work);

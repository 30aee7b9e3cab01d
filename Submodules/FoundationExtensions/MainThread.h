#pragma once

#include <functional>

// Runs synchronously on the main thread, otherwise asynchronously.
void dispatchOnMainThread(std::function<void()> work);

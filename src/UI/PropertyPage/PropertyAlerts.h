#pragma once

#include <functional>

// For a property that couldn't be loaded by its ID.
void showPropertyUnavailable(std::function<void()> closed);

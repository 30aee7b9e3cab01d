#pragma once

#include <functional>

// For a property that couldn't be loaded by its ID.
void showPropertyUnavailable(std::function<void()> closed);
// In place of the list of rooms.
void showNoRoomsAvailable();

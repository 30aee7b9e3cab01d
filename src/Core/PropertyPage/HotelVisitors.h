#pragma once

#include "Platform/Foundation/RequestHandle.h"

#include <functional>

// Loads how many users are viewing the property. Completes only if the server knows.
[[nodiscard]] RequestHandle countVisitors(qint64 hotelID, std::function<void(int count)> counted);

#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

class Hotel;

// The search results hold on to every property that was visited, so its offers and photo lists would pile up. They are
// kept while a handle lives, and for the last few properties after that. Main thread only.
[[nodiscard]] Subscription retainPageData(const std::shared_ptr<Hotel> &hotel);

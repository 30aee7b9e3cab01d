#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

class Hotel;

// The search results keep every visited property in memory. This releases its offers and photo lists, except while a
// handle lives and for the last few properties. Main thread only.
[[nodiscard]] Subscription retainPageData(const std::shared_ptr<Hotel> &hotel);

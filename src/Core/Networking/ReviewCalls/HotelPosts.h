#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QString>

#include <functional>
#include <optional>

// What a signed-in user posts about a property without a reservation. The completions run on the main thread.

RequestHandle postHotelReview(qint64 hotelID, const QString &text, std::optional<int> rating,
                              std::function<void(const Error &)> completion);
RequestHandle postHotelCheckIn(qint64 hotelID, const QString &text, std::function<void(const Error &)> completion);

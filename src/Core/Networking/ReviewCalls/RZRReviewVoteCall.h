#pragma once

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

inline constexpr const char *RZRReviewVoteCallErrorDomain = "RZRReviewVoteCallErrorDomain";

// Marks a review as helpful. Completes on the main queue.
RequestHandle submitHelpfulVoteForReview(const HotelReview &review, std::function<void(const Error &)> completion);

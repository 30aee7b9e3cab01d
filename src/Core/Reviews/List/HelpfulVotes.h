#pragma once

struct HotelReview;

// Sends the vote, and remembers it on the device even if the request fails. Returns false if the user had already voted
// for this review.
bool castHelpfulVote(const HotelReview &review);

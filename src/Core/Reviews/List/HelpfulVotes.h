#pragma once

struct HotelReview;

// Remembers the vote on the device and sends it, whatever the server will answer. Returns false if the user had
// already voted for this review.
bool castHelpfulVote(const HotelReview &review);

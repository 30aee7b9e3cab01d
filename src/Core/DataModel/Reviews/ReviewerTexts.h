#pragma once

#include <QString>

struct HotelReview;

// "Ada (Solo traveller)"
QString firstNameAndType(const HotelReview &review);
QString formattedDate(const HotelReview &review);

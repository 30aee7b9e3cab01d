#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviewsPhotosDescription.h"

RZGReviewPhotoInfo reviewPhotoInfo(const RZJSONHotelReviewsPhotosDescription &review);

// A review's photos in the sizes that suit this screen. A photo that lacks a size keeps its index, with an empty URL.
std::vector<PhotoURL> fullPhotoURLs(const RZJSONHotelReviewsPhotosDescription &review);
std::vector<PhotoURL> squarePhotoURLs(const RZJSONHotelReviewsPhotosDescription &review);
std::vector<PhotoURL> hiresPhotoURLs(const RZJSONHotelReviewsPhotosDescription &review);

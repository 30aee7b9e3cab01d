#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"

#include <vector>

// Two sizes of one photo.
struct PhotoPair
{
    PhotoURL small, large;
};

// Matches the lists by photo ID, because either can lack a photo; one size then serves as both. The order is that of
// `small`, followed by the photos that only `large` has. Photos without any URL are left out.
std::vector<PhotoPair> pairPhotos(const std::vector<PhotoURL> &small, std::vector<PhotoURL> large);

#pragma once

#include "UI/Photos/RZGURLImage.h"

class RZRoomBlock;

// The offer's photos, for a gallery.
std::vector<std::shared_ptr<RZGImage>> imagesForRoomBlock(const RZRoomBlock &room);

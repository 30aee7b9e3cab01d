#pragma once

#include "Platform/Text/AttributedString.h"

class RZRoomBlock;

enum class FacilityGlyph { Checkmark, Bullet, None };

// All facilities, sorted, one on each line.
AttributedString facilitiesAsListWithGlyphType(const RZRoomBlock &room, FacilityGlyph glyph);
// The highlighted facilities with their icons, in one paragraph. The text has no colour.
AttributedString roomFacilitiesAttributedText(const RZRoomBlock &room, double lineSpacing = 4,
                                              LineBreakMode lineBreakMode = LineBreakMode::WordWrapping);

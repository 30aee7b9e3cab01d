#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Each group's name and then its facilities, one on each line.
AttributedString attributedFacilitiesString(const Hotel &hotel);
AttributedString attributedFacilitiesString(const Hotel &hotel, const TextAttributes &titleStyle,
                                            const TextAttributes &itemStyle, int numberOfSeparatingNewLines);

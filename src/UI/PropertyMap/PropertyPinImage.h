#pragma once

#include "Platform/Controls/UIImage.h"

class Hotel;

// The pin of a property on its own map. Tracks the experiments that choose it.
UIImage propertyPinImage(const Hotel &hotel);

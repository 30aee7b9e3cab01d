#pragma once

#include "Platform/Text/AttributedString.h"

class RZGuestInfo;

// "x2 x1": the numbers of adults and children, each after a person icon (smaller for children). Used only in the
// catalogue.
AttributedString numberOfGuestsAttributedIconsText(const RZGuestInfo &guests, const UIFont &font, const QColor &color);

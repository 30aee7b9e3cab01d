#pragma once

#include "Platform/Text/AttributedString.h"

class RZGuestInfo;

// "x2 x1": the numbers of adults and children, each after a person icon (smaller for children).
AttributedString numberOfGuestsAttributedIconsText(const RZGuestInfo &guests, const UIFont &font, const QColor &color);

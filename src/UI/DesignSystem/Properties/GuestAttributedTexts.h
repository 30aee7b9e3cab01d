#pragma once

#include "Platform/Text/AttributedString.h"

class RZGuestInfo;

// "x2 x1": adults and children, each number behind a person, the children's being smaller.
AttributedString numberOfGuestsAttributedIconsText(const RZGuestInfo &guests, const UIFont &font, const QColor &color);

#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"

// Renders the text at its natural size; null for empty text.
UIImage imageFromAttributedText(const AttributedString &text);

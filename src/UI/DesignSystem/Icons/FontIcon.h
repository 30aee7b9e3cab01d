#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/AttributedString.h"

// The text as a picture of its natural size; null without a text.
UIImage imageFromAttributedText(const AttributedString &text);

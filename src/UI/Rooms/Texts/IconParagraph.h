#pragma once

#include "Core/Localization/RZSettings.h"
#include "Platform/Text/ParagraphStyle.h"

// For a text that starts with an icon, whose Latin name would otherwise make it left-to-right.
inline ParagraphStyle iconParagraphStyle()
{
    const bool isRightToLeft = RZSettings::shared()->isRTL();
    return {.baseWritingDirection = isRightToLeft ? WritingDirection::RightToLeft : WritingDirection::LeftToRight};
}

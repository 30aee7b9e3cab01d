#pragma once

#include "Core/Localization/TranslatedStrings.h"

// The programme's texts write a per cent sign as "%%".
inline QString loyaltyText(TranslationTag tag)
{
    return translatedStringForTag(tag).replace("%%", "%");
}

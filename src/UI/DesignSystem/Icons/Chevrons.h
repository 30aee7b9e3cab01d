#pragma once

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/UIApplication.h"

// The chevrons of a row that opens a screen and of a button that leaves one, in the layout direction.
inline QChar forwardChevron()
{
    return UIApplication::shared().isRightToLeft() ? IconGlyph::leftChevron : IconGlyph::rightChevron;
}

inline QChar backChevron()
{
    return UIApplication::shared().isRightToLeft() ? IconGlyph::rightChevron : IconGlyph::leftChevron;
}

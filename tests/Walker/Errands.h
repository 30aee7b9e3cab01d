#pragma once

#include "Core/Localization/TranslationTag.h"

#include <vector>

class AccessibleControls;
class AccessibleView;

// Something that a traveller wants to get done. The controls that lead there are named by their texts, the last one
// first, because an earlier one often stays on the screen.
struct Errand
{
    const char *name;
    const char *method; // the server's, whose response may get lost
    std::vector<TranslationTag> controls;
    std::optional<TranslationTag> last = {}; // it is done when this has been pressed

    // The control to press next. Null if none is on the screen.
    AccessibleView *next(const AccessibleControls &controls) const;

    static const Errand reserve, changeDates, cancel, write;
};

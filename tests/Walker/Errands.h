#pragma once

#include "Core/Localization/TranslationTag.h"

#include <map>
#include <vector>

class AccessibleControls;
class AccessibleView;

// Something that a traveller wants to get done, by pressing controls with these texts.
class Errand
{
public:
    static const Errand reserve, changeDates, cancel, write;

    const char *name;
    const char *method; // the server's, whose response may get lost
    struct Control
    {
        TranslationTag text;
        int mostPresses = 4; // one that leads nowhere is given up
    };
    // The last ones first, because earlier ones often stay on the screen.
    std::vector<Control> controls;

    using Presses = std::map<QString, int>;
    // The control to press next. Null if none is on the screen.
    AccessibleView *next(const AccessibleControls &screen, Presses &presses) const;
};

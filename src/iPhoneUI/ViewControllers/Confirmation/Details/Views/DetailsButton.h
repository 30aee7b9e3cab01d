#pragma once

#include "Platform/Controls/PressableControl.h"

// A full-width button of the confirmation's details.
class DetailsButton : public PressableControl
{
public:
    enum class Style {
        Link,    // light, with the glyph after the title
        Contact, // blue, with the glyph after the title
        Plain,   // no background, with the glyph before the title
    };

    DetailsButton(Style style, const QString &title, const QString &glyph, std::function<void()> action);

protected:
    void stateChanged() override { setAlpha(isHighlighted() ? 0.6 : 1); }
};

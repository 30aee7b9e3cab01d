#pragma once

#include "Platform/Text/ParagraphStyle.h"

// The size limits and fitting options for laying out text.
struct TextBox
{
    static constexpr double unlimited = 1e6;

    double width = unlimited;
    double height = unlimited;
    int numberOfLines = 0; // 0: unlimited
    // These two apply where the text has no paragraph style.
    TextAlignment alignment = TextAlignment::Natural;
    LineBreakMode lineBreakMode = LineBreakMode::WordWrapping;
    // The reading direction of the application.
    bool isRightToLeft = false;
    // How far the text may shrink to avoid truncation.
    double minimumScaleFactor = 1;
    // Editable text has an empty last line after a trailing line break.
    bool isEditable = false;

    friend bool operator==(const TextBox &, const TextBox &) = default;
};

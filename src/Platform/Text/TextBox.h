#pragma once

#include "Platform/Text/ParagraphStyle.h"

// What a text may take up, and how it is fitted in.
struct TextBox
{
    static constexpr double unlimited = 1e6;

    double width = unlimited;
    double height = unlimited;
    int numberOfLines = 0; // 0: as many as there are
    // These two hold where the text has no paragraph style of its own.
    TextAlignment alignment = TextAlignment::Natural;
    LineBreakMode lineBreakMode = LineBreakMode::WordWrapping;
    // The reading direction of the application.
    bool isRightToLeft = false;
    // How far the text may shrink to fit in whole.
    double minimumScaleFactor = 1;
    // While writing, the line after a closing line break is there already.
    bool isEditable = false;

    friend bool operator==(const TextBox &, const TextBox &) = default;
};

#pragma once

#include "Platform/Controls/UILabel.h"

// What a label's text takes up, in whole points: on one line, or within a size.
QSizeF textSize(const UILabel &label);
QSizeF textSizeWithFont(const UILabel &label, const UIFont &font, const QSizeF &constraintSize, LineBreakMode mode);
inline QSizeF textSizeWithConstraintSize(const UILabel &label, const QSizeF &size, LineBreakMode mode)
{
    return textSizeWithFont(label, label.font(), size, mode);
}
inline QSizeF textSizeWithConstraintSize(const UILabel &label, const QSizeF &size)
{
    return textSizeWithConstraintSize(label, size, label.lineBreakMode());
}
inline QSizeF textSizeConstrainedToSize(const UILabel &label, const QSizeF &size)
{
    return textSizeWithConstraintSize(label, size, LineBreakMode::WordWrapping);
}

// In the label's present width.
int expectedNumberOfLines(const UILabel &label);

void sizeToFitIntegral(UILabel &label);

// Shrinks the text until it fits on one line. Where it would become smaller than the smallest font, it takes that font
// and wraps.
void adjustToFitSingleLineWithMinFont(UILabel &label, const UIFont &minFont, int maxNumberOfLines,
                                      TextAlignment textAlignmentForSingleLine = TextAlignment::Center,
                                      TextAlignment textAlignmentForMultiLine = TextAlignment::Center);

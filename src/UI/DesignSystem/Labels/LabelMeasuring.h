#pragma once

#include "Platform/Controls/UILabel.h"

// The size of a label's text in whole points, on one line or constrained to a size.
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

// At the label's current width.
int expectedNumberOfLines(const UILabel &label);

void sizeToFitIntegral(UILabel &label);

// Shrinks the text to fit one line. If that would go below the minimum font, uses that font and wraps.
void adjustToFitSingleLineWithMinFont(UILabel &label, const UIFont &minFont, int maxNumberOfLines,
                                      TextAlignment textAlignmentForSingleLine = TextAlignment::Center,
                                      TextAlignment textAlignmentForMultiLine = TextAlignment::Center);

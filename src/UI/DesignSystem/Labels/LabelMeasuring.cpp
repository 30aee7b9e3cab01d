/*
 * Measures a label's text by laying it out in a TextLayout, and adjusts labels to the result.
 * Sizes are rounded up to whole points, so a frame made from them isn't a fraction too small for
 * the text.
 */
#include "UI/DesignSystem/Labels/LabelMeasuring.h"

#include <cmath>

static QSizeF inWholePoints(const QSizeF &size)
{
    // A text of 41.2 by 16.7 points becomes 42 by 17.
    return {std::ceil(size.width()), std::ceil(size.height())};
}

QSizeF textSize(const UILabel &label)
{
    return inWholePoints(TextLayout(label.attributedText(), label.font(), {.numberOfLines = 1}).size());
}

QSizeF textSizeWithFont(const UILabel &label, const UIFont &font, const QSizeF &constraintSize, LineBreakMode mode)
{
    // Unlike textSize, this lays out the plain text in the given font, so the label's own font
    // plays no part.
    const TextBox box{.width = constraintSize.width(), .height = constraintSize.height(), .lineBreakMode = mode};
    return inWholePoints(TextLayout(label.text(), font, box).size());
}

int expectedNumberOfLines(const UILabel &label)
{
    const TextBox box{.width = label.bounds().width(),
                      .numberOfLines = label.numberOfLines(),
                      .lineBreakMode = label.lineBreakMode(),
                      .minimumScaleFactor = label.minimumScaleFactor()};
    return TextLayout(label.attributedText(), label.font(), box).numberOfLines();
}

void sizeToFitIntegral(UILabel &label)
{
    label.sizeToFit();
    // Keeps the top left corner and rounds only the size.
    label.setFrame({label.frame().topLeft(), inWholePoints(label.bounds().size())});
}

void adjustToFitSingleLineWithMinFont(UILabel &label, const UIFont &minFont, int maxNumberOfLines,
                                      TextAlignment textAlignmentForSingleLine, TextAlignment textAlignmentForMultiLine)
{
    // A 20-point font with a 15-point minimum gives 0.75, the furthest the text may shrink on one
    // line.
    const double smallestScale = minFont.pointSize() / label.font().pointSize();
    const TextBox line{.width = label.bounds().width(), .numberOfLines = 1, .minimumScaleFactor = smallestScale};
    const bool fits = TextLayout(label.attributedText(), label.font(), line).isWhole();
    label.setNumberOfLines(fits ? 1 : maxNumberOfLines);
    // A scale of 1 turns shrinking off, as the minimum font is already the smallest allowed.
    label.setMinimumScaleFactor(fits ? smallestScale : 1);
    if (!fits)
        label.setFont(minFont);
    // Reads the line count, scale and font set above, so it must come after them.
    const bool isSingle = fits || expectedNumberOfLines(label) < 2;
    label.setTextAlignment(isSingle ? textAlignmentForSingleLine : textAlignmentForMultiLine);
}

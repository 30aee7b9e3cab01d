/*
 * Styles a label from its own text's attributes and fits its frame to that text within a given
 * width.
 */
#include "UI/Rooms/Labels/RZBorderedLabel.h"

void RZBorderedLabel::configure(const AttributedString &text, double maximumWidth, const UIEdgeInsets &insets,
                                double cornerRadius, const QColor &borderColor)
{
    setAttributedText(text);
    setNumberOfLines(0);
    setTextInsets(insets);
    // Text without attributes gets a default style here, which leaves the background transparent.
    const TextAttributes style = text.hasAttributes() ? text.attributesAt(0) : TextAttributes();
    setBackgroundColor(style.backgroundColor.value_or(Qt::transparent));
    setClipsToBounds(true);
    layer()->setCornerRadius(cornerRadius);
    layer()->setBorderColor(borderColor);
    layer()->setBorderWidth(0.5);
    setFrame({frame().topLeft(), sizeThatFits({maximumWidth, UILayoutFittingExpandedSize.height()})});
}

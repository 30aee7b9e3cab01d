/*
 * Appends strings with the current attributes and remembers where the last paragraph begins, so
 * that a changed paragraph style can be written back over it. Line spacing is stored twice: as
 * requested, and as the points that result for the current font.
 */
#include "UI/DesignSystem/Text/RZAttributedStringBuilder.h"

RZAttributedStringBuilder::RZAttributedStringBuilder()
    : attributes_{.font = defaultFont(), .color = defaultColor(), .paragraphStyle = ParagraphStyle()}
{
}

void RZAttributedStringBuilder::setFont(const std::optional<UIFont> &font)
{
    attributes_.font = font.value_or(defaultFont());
    // A relative spacing or a line height depends on the point size, so the last request is
    // converted again.
    setLineSpacing(lineSpacing_);
}

void RZAttributedStringBuilder::setLineSpacing(const LineSpacing &spacing)
{
    lineSpacing_ = spacing;
    const double size = font().pointSize();
    // With a 16-point font, a relative height of 1.5 becomes 1.5 * 16 - 16 = 8 points of spacing.
    changeParagraph(&ParagraphStyle::lineSpacing,
                    spacing.value * (spacing.isRelative ? size : 1) - (spacing.isHeight ? size : 0));
}

void RZAttributedStringBuilder::setAttributes(const TextAttributes &attributes)
{
    attributes_ = attributes;
    if (!attributes_.paragraphStyle)
        attributes_.paragraphStyle = ParagraphStyle();
    // The style only holds points, so from here on the spacing counts as absolute and no longer
    // follows the font.
    lineSpacing_ = {paragraphStyle().lineSpacing};
    styleParagraph();
}

void RZAttributedStringBuilder::styleParagraph()
{
    text_.changeAttributes(paragraphStart_, text_.length() - paragraphStart_,
                           [this](TextAttributes &attributes) { attributes.paragraphStyle = paragraphStyle(); });
}

void RZAttributedStringBuilder::appendString(const QString &string)
{
    const auto endsParagraph = [](QChar character) {
        return character == '\n' || character == '\r' || character == QChar::ParagraphSeparator;
    };
    const auto lastEnd = std::find_if(string.rbegin(), string.rend(), endsParagraph);
    // Needs the length before the append: if the text has 10 characters, adding "ab\ncd" starts
    // the paragraph at 10 + 3 = 13.
    if (lastEnd != string.rend())
        paragraphStart_ = text_.length() + std::distance(lastEnd, string.rend());
    text_.append({string, attributes_});
}

void RZAttributedStringBuilder::appendAttributedString(const AttributedString &text)
{
    const TextAttributes own = attributes_;
    const LineSpacing ownSpacing = lineSpacing_;
    for (const AttributedString::Run &run : text.runs()) {
        TextAttributes attributes = own;
        attributes.merge(run.attributes);
        setAttributes(attributes);
        appendString(text.string().mid(run.start, run.length));
    }
    setAttributes(own);
    // Comes after setAttributes(), which has just overwritten the request with plain points.
    lineSpacing_ = ownSpacing;
}

void RZAttributedStringBuilder::clearText()
{
    text_ = {};
    paragraphStart_ = 0;
}

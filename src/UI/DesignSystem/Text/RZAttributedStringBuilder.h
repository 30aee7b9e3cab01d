/*
 * Holds the attributes for the next append beside the text built so far. Character attributes are
 * simply stored until then, whereas paragraph setters go through changeParagraph(), which also
 * restyles the open paragraph. The four setters for line spacing and line height feed one stored
 * value, so the last one called wins, and their getters are worked out from the resulting points.
 */
#pragma once

#include "Platform/Text/AttributedString.h"

// Builds an attributed string incrementally. Attributes apply to text appended later; paragraph attributes also apply
// to the whole current paragraph. Not used yet.
class RZAttributedStringBuilder
{
public:
    RZAttributedStringBuilder();

    static UIFont defaultFont() { return UIFont::preferredFont(UIFontTextStyle::Body); }
    static QColor defaultColor() { return Qt::black; }

    UIFont font() const { return attributes_.font.value_or(defaultFont()); }
    void setFont(const std::optional<UIFont> &font);
    QColor textColor() const { return attributes_.color.value_or(defaultColor()); }
    // An empty value selects the default colour instead of leaving the colour unset.
    void setTextColor(const std::optional<QColor> &color) { attributes_.color = color.value_or(defaultColor()); }
    double letterSpacing() const { return attributes_.kerning.value_or(0); }
    void setLetterSpacing(double spacing) { attributes_.kerning = spacing; }

    // Line spacing and line height, in points or as a multiple of the font size.
    double absoluteLineSpacing() const { return paragraphStyle().lineSpacing; }
    void setAbsoluteLineSpacing(double spacing) { setLineSpacing({spacing, false, false}); }
    // A spacing of 4 points with a 16-point font reads as 0.25.
    double relativeLineSpacing() const { return paragraphStyle().lineSpacing / font().pointSize(); }
    void setRelativeLineSpacing(double spacing) { setLineSpacing({spacing, true, false}); }
    // The height is the point size plus the spacing, so 16 and 4 give 20.
    double absoluteLineHeight() const { return font().pointSize() + paragraphStyle().lineSpacing; }
    void setAbsoluteLineHeight(double height) { setLineSpacing({height, false, true}); }
    double relativeLineHeight() const { return relativeLineSpacing() + 1; }
    void setRelativeLineHeight(double height) { setLineSpacing({height, true, true}); }

    TextAlignment textAlignment() const { return paragraphStyle().alignment; }
    void setTextAlignment(TextAlignment alignment) { changeParagraph(&ParagraphStyle::alignment, alignment); }
    LineBreakMode lineBreakMode() const { return paragraphStyle().lineBreakMode; }
    void setLineBreakMode(LineBreakMode mode) { changeParagraph(&ParagraphStyle::lineBreakMode, mode); }
    double preParagraphSpacing() const { return paragraphStyle().paragraphSpacingBefore; }
    void setPreParagraphSpacing(double spacing) { changeParagraph(&ParagraphStyle::paragraphSpacingBefore, spacing); }
    double postParagraphSpacing() const { return paragraphStyle().paragraphSpacing; }
    void setPostParagraphSpacing(double spacing) { changeParagraph(&ParagraphStyle::paragraphSpacing, spacing); }

    const TextAttributes &attributes() const { return attributes_; }
    void setAttributes(const TextAttributes &attributes);

    void appendString(const QString &string);
    // Attributes that the text doesn't set are taken from the builder.
    void appendAttributedString(const AttributedString &text);
    // Breaks the line within the paragraph.
    void appendLineSeparator() { appendString(QChar(QChar::LineSeparator)); }
    // Later changes of paragraph attributes leave the text before this separator alone.
    void appendParagraphSeparator() { appendString(QChar(QChar::ParagraphSeparator)); }

    // Refers to the builder's own text, so later appends and clearText() show through it; copy it
    // to keep a result.
    const AttributedString &attributedString() const { return text_; }
    void clearText();

private:
    // A request as the caller made it, kept so that setFont() can convert it for another point
    // size.
    struct LineSpacing
    {
        double value = 0;
        // The value is a multiple of the point size instead of a number of points.
        bool isRelative = false;
        // The value covers the whole line, so the point size is subtracted to get the spacing.
        bool isHeight = false;
    };

    // Dereferences without a check and so relies on the constructor and setAttributes() to provide
    // a style.
    const ParagraphStyle &paragraphStyle() const { return *attributes_.paragraphStyle; }
    void setLineSpacing(const LineSpacing &spacing);
    template <class T>
    void changeParagraph(T ParagraphStyle::*member, T value)
    {
        // std::exchange stores the new value and returns the old one, so setting an equal value
        // doesn't touch the text.
        if (std::exchange((*attributes_.paragraphStyle).*member, value) != value)
            styleParagraph();
    }
    // Writes the current style to everything from paragraphStart_ to the end of the text.
    void styleParagraph();

    AttributedString text_;
    TextAttributes attributes_; // always has a paragraph style
    LineSpacing lineSpacing_;
    // The offset just after the last paragraph end that was appended, or 0 if there is none.
    qsizetype paragraphStart_ = 0;
};

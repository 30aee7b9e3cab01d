/*
 * Declares the engine that turns attributed text, a font and a box into a TypesetText. Outside
 * code can enter only through layOut, which hands back a read-only result. The other methods work
 * paragraph by paragraph and line by line on one TypesetText, which the object holds by reference
 * together with the limits of the run.
 */
#pragma once

#include "Platform/Text/TypesetText.h"

// Breaks text into lines.
class Typesetter
{
public:
    static std::shared_ptr<const TypesetText> layOut(const AttributedString &text, const UIFont &font,
                                                     const TextBox &box);

private:
    struct Paragraph
    {
        qsizetype start;
        qsizetype end; // without its line break
        qsizetype next;
        ParagraphStyle style;
        bool isRightToLeft;
    };

    // text_ refers to the text inside result, so the caller must keep result alive as long as the
    // typesetter.
    Typesetter(TypesetText &result, double width, int numberOfLines, bool keepsPhrases)
        : result_(result), text_(result.text), width_(width), numberOfLines_(numberOfLines), keepsPhrases_(keepsPhrases)
    {
    }
    static std::shared_ptr<TypesetText> layOutScaled(const AttributedString &text, const UIFont &font,
                                                     const TextBox &box, double scale);

    void layOutText();
    Paragraph paragraphAt(qsizetype start) const;
    void layOutParagraph(const Paragraph &paragraph);
    void fill(QTextLine &line, TextStrip &strip, double width, bool isJustified) const;
    void endAtPhrase(QTextLine &line, const Paragraph &paragraph, TextStrip &strip) const;
    void layOutLastLine(const Paragraph &paragraph, qsizetype start);
    void layOutTruncatedLine(const Paragraph &paragraph, const TextStrip &whole, double width, LineBreakMode mode);

    // Each call makes a new strip over the same text and font, owned by the caller.
    std::unique_ptr<TextStrip> makeStrip() const { return std::make_unique<TextStrip>(text_, result_.font); }
    void addLine(const Paragraph &paragraph, const TextStrip &strip, int index);
    void addHeight(const Paragraph &paragraph, TypesetText::Line &line);
    double widthFor(const Paragraph &paragraph, bool isFirstLine) const;
    qsizetype charactersFor(int numberOfLines) const;
    int linesLeft() const;

    TypesetText &result_;
    const AttributedString &text_;
    const double width_;
    const int numberOfLines_;
    const bool keepsPhrases_;
    // Carried from one line to the next, so lines have to be added in order.
    double spacing_ = 0; // pending space before the next line
};

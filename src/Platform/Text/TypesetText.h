#pragma once

#include "Platform/Text/TextBox.h"
#include "Platform/Text/TextStrip.h"

// Text broken into lines. Distances are in points from the top left corner, before shrinking.
struct TypesetText
{
    struct Line
    {
        const TextStrip *strip;
        int index; // in the strip
        qsizetype start;
        qsizetype end;
        double top;
        double height;
        double baseline;
        double width;
        double leftIndent;
        double rightIndent;
        TextAlignment alignment; // never Natural

        QTextLine qtLine() const { return strip->line(index); }
    };

    TypesetText(const AttributedString &text, const UIFont &font, const TextBox &box);

    // The bounding box of the line's glyphs, relative to the start of its baseline.
    QRectF ink(const Line &line) const;
    void paint(QPainter &painter, const Line &line, const QColor &color) const;

    // Whether a box of this size would give the same layout.
    bool fits(double boxWidth, double boxHeight) const;

    const quint64 number; // unique ID
    const AttributedString text;
    const UIFont font;
    const TextBox box;
    std::vector<std::unique_ptr<TextStrip>> strips;
    std::vector<Line> lines;
    double width = 0;
    double height = 0;
    double scale = 1;
    bool isWhole = true;
    // Whether a wider box could fit more on a line, and a taller box more lines.
    bool endsAtWidth = false;
    bool endsAtHeight = false;
};

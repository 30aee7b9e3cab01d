#pragma once

#include "Platform/Text/TextBox.h"
#include "Platform/Text/TextStrip.h"

// A text set into lines. Distances are in points from the top left corner, before shrinking.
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
    };

    TypesetText(const AttributedString &text, const UIFont &font, const TextBox &box);

    // What the line shows, seen from the start of its text on the baseline.
    QRectF ink(const Line &line) const;
    void paint(QPainter &painter, const Line &line, const QColor &color) const;

    // Whether a box of this size would be filled in the same way.
    bool fits(double boxWidth, double boxHeight) const;

    const quint64 number; // no other one has it
    const AttributedString text;
    const UIFont font;
    const TextBox box;
    std::vector<std::unique_ptr<TextStrip>> strips;
    std::vector<Line> lines;
    double width = 0;
    double height = 0;
    double scale = 1;
    bool isWhole = true;
    // There may be more on a line in a wider box, and more lines in a higher one.
    bool endsAtWidth = false;
    bool endsAtHeight = false;
};

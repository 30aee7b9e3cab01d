#pragma once

#include "Platform/Text/AttributedString.h"

#include <QTextLayout>
#include <QVarLengthArray>

// A stretch of a text, set into lines by Qt. Something may be put in or left out, so positions here and in the text
// differ. Distances are in Qt's units, see FontBook.
class TextStrip
{
public:
    TextStrip(const AttributedString &text, const UIFont &font) : text_(text), font_(font) {}

    void add(qsizetype textStart, qsizetype length);
    // Shown, but no part of the text; it looks like the character at the position.
    void insert(QChar character, qsizetype like);

    void begin(QTextOption::WrapMode wrapMode, bool isRightToLeft, bool isJustified);
    QTextLine nextLine() { return layout_.createLine(); }
    void end() { layout_.endLayout(); }
    QTextLine setOneLine(bool isRightToLeft);

    QTextLine line(int index) const { return layout_.lineAt(index); }
    qsizetype textPosition(int position) const;
    int position(qsizetype textPosition) const;

    // A stretch of one line that looks the same throughout.
    struct Segment
    {
        int start;
        int length;
        const TextAttributes &attributes;
    };
    std::vector<Segment> segments(int start, int end) const;

    // What a stretch covers on its line, from left to right.
    struct Span
    {
        double left;
        double right;
    };
    std::vector<Span> spans(int line, int start, int end) const;
    // The character that stands at this distance from the left, and the gap between characters that is nearest to it.
    std::optional<int> characterAt(int line, double x) const;
    int gapAt(int line, double x) const;

    // How much of the only line's two ends fits into the width.
    struct Cut
    {
        int headEnd;
        int tailStart;
    };
    Cut cut(double width, LineBreakMode mode) const;
    double widthOf(QChar character) const;

private:
    struct Piece
    {
        int start;
        int length;
        qsizetype textStart;
        bool isInserted;
    };

    Span spanOf(const QTextLine &line, int character) const;
    void append(QStringView string, qsizetype textStart, bool isInserted);
    QFont fontFor(const TextAttributes &attributes) const;
    void addFormats(const TextAttributes &first);

    const AttributedString &text_;
    const UIFont font_;
    QString string_;
    QVarLengthArray<Piece, 3> pieces_;
    QTextLayout layout_;
};

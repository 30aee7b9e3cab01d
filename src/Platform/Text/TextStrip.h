#pragma once

#include "Platform/Text/AttributedString.h"

#include <QTextBoundaryFinder>
#include <QTextLayout>
#include <QVarLengthArray>

// A range of text broken into lines by Qt. Characters may be inserted or omitted, so positions differ from those in the
// source text. Distances are in Qt's units; see FontBook.
class TextStrip
{
public:
    TextStrip(const AttributedString &text, const UIFont &font) : text_(text), font_(font) {}

    void add(qsizetype textStart, qsizetype length);
    // Inserts a character that isn't in the source text, with the attributes of the character at `like`.
    void insert(QChar character, qsizetype like);

    void begin(QTextOption::WrapMode wrapMode, bool isRightToLeft, bool isJustified);
    QTextLine nextLine() { return layout_.createLine(); }
    // Use it in place of QTextLine::setLineWidth(), which takes long for a word of many lines.
    void setWidth(QTextLine &line, double width);
    void end() { layout_.endLayout(); }
    QTextLine layOutOneLine(bool isRightToLeft);

    QTextLine line(int index) const { return layout_.lineAt(index); }
    qsizetype textPosition(int position) const;
    int position(qsizetype textPosition) const;

    // A range of one line with uniform attributes.
    struct Segment
    {
        int start;
        int length;
        const TextAttributes &attributes;
        bool isAttachment = false; // characters that were inserted beside one also have its attributes
    };
    std::vector<Segment> segments(int start, int end) const;

    // The horizontal extent of a range on its line.
    struct Span
    {
        double left;
        double right;
    };
    std::vector<Span> spans(int line, int start, int end) const;
    // The character at `x`, and the character boundary nearest to `x`.
    std::optional<int> characterAt(int line, double x) const;
    int gapAt(int line, double x) const;

    // How much of the start and the end of a single line fits in the width.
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

    bool isInLongWord(int position);
    Span spanOf(const QTextLine &line, int character) const;
    void append(QStringView string, qsizetype textStart, bool isInserted);
    QFont fontFor(const TextAttributes &attributes) const;
    QFont fontFor(const TextAttachment &attachment) const;
    void addFormats(const TextAttributes &first);

    const AttributedString &text_;
    const UIFont font_;
    QString string_;
    QVarLengthArray<Piece, 3> pieces_;
    QTextLayout layout_;
    std::optional<QTextBoundaryFinder> lineBreaks_;
    int wordStart_ = 0, wordEnd_ = 0; // the latest word that isInLongWord() has found
};

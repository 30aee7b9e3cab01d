/*
 * Builds the string that Qt lays out from parts of an AttributedString, and translates positions
 * between the two. add() and insert() fill it through append(), which records in pieces_ where the
 * characters come from. begin() then hands the string and its fonts to the QTextLayout, so nothing
 * may be added after it. Lines are sized with setWidth(), or layOutOneLine() does it all for a
 * single line. The other methods read the finished lines, with x in the units of the Qt layout and
 * positions in the strip's string.
 */
#include "Platform/Text/TextStrip.h"

#include "Platform/Text/FontBook.h"
#include "Platform/Text/TextBox.h"

namespace {

// These two force the direction of the characters that follow, up to the third.
constexpr QChar leftToRightOverride = u'\u202D';
constexpr QChar rightToLeftOverride = u'\u202E';
constexpr QChar endOfOverride = u'\u202C';
constexpr double tabStopDistance = 28;
// Follows a character that is to be shown as an emoji.
constexpr QChar emojiSelector = u'\uFE0F';
// Qt only sizes inline objects in a QTextDocument, so this character takes the place of an attachment. Like one, it has
// no direction, and lines may end before and after it.
constexpr QChar attachmentPlace = u'\u2600';

// A no-break space is a space too, but it holds a word together and so doesn't count here.
bool isBreakingSpace(QChar character)
{
    return character.isSpace() && character.decompositionTag() != QChar::NoBreak;
}

// Qt breaks Korean text at spaces only, unlike QTextBoundaryFinder.
QString withLettersForKorean(QString text)
{
    // One letter replaces one character, so boundaries found in the result are valid positions in
    // the original.
    for (QChar &character : text) {
        const char16_t code = character.unicode();
        if ((code >= 0x1100 && code < 0x1200) || (code >= 0xA960 && code < 0xA980) || (code >= 0xAC00 && code < 0xD800))
            character = u'a';
    }
    return text;
}

} // namespace

void TextStrip::add(qsizetype textStart, qsizetype length)
{
    const QStringView string(text_.string());
    if (!text_.hasAttributes()) {
        append(string.mid(textStart, length), textStart, false);
        return;
    }
    const qsizetype textEnd = textStart + length;
    // Goes through the runs, cut to the requested range. With runs 0 to 5 and 5 to 12, the range 3
    // to 9 is added as 3 to 5 and 5 to 9.
    for (qsizetype from = textStart, to; from < textEnd; from = to) {
        const auto &[start, runLength, attributes] = text_.runAt(from);
        to = std::min(start + runLength, textEnd);
        const WritingDirection direction = attributes.writingDirection.value_or(WritingDirection::Natural);
        if (direction != WritingDirection::Natural)
            insert(direction == WritingDirection::RightToLeft ? rightToLeftOverride : leftToRightOverride, from);
        append(string.mid(from, to - from), from, false);
        // Changes just the characters added above. The length stays the same, so the piece
        // recorded for them still holds.
        if (attributes.attachment)
            std::replace(string_.end() - (to - from), string_.end(), QChar(QChar::ObjectReplacementCharacter),
                         attachmentPlace);
        if (direction != WritingDirection::Natural)
            insert(endOfOverride, to);
    }
}

// `like` is the text position whose attributes the character takes, and which textPosition()
// returns for it.
void TextStrip::insert(QChar character, qsizetype like)
{
    append(QStringView(&character, 1), like, true);
}

void TextStrip::append(QStringView string, qsizetype textStart, bool isInserted)
{
    // Parts that follow each other in the text become one piece: 0 to 5 and 5 to 8 give a piece of
    // 8. Inserted characters stay separate because they have no place of their own in the text.
    const bool continuesLastPiece = !pieces_.isEmpty() && !isInserted && !pieces_.last().isInserted
        && pieces_.last().textStart + pieces_.last().length == textStart;
    if (continuesLastPiece)
        pieces_.last().length += int(string.size());
    else
        pieces_.append({int(string_.size()), int(string.size()), textStart, isInserted});
    string_.append(string);
}

void TextStrip::begin(QTextOption::WrapMode wrapMode, bool isRightToLeft, bool isJustified)
{
    // The font of the first character becomes that of the whole layout, so addFormats() has to
    // list just the parts that differ.
    const TextAttributes &first = text_.attributesAt(pieces_.isEmpty() ? 0 : pieces_.first().textStart);
    layout_.setText(string_);
    layout_.setFont(fontFor(first));
    QTextOption option(isJustified ? Qt::AlignJustify : Qt::AlignLeft);
    option.setWrapMode(wrapMode);
    option.setTextDirection(isRightToLeft ? Qt::RightToLeft : Qt::LeftToRight);
    option.setTabStopDistance(tabStopDistance * FontBook::unitsPerPoint);
    layout_.setTextOption(option);
    // Without this, Qt discards the shaped text at the end of the layout and shapes it again for
    // later questions about positions.
    layout_.setCacheEnabled(true);
    if (text_.hasAttributes() || string_.contains(emojiSelector))
        addFormats(first);
    layout_.beginLayout();
}

// Qt measures a word to its end for each line that begins in it, so a word of many lines would take quadratic time.
void TextStrip::setWidth(QTextLine &line, double width)
{
    // Wrapping anywhere spares Qt the search for the word's end. That result stands if more than
    // 500 characters of a word still follow the line. With 550 left and 80 on this line, 470
    // remain, so the line is sized again in the usual mode, which can now look ahead cheaply.
    if (isInLongWord(line.textStart())) {
        const QTextOption option = layout_.textOption();
        QTextOption anywhere = option;
        anywhere.setWrapMode(QTextOption::WrapAnywhere);
        layout_.setTextOption(anywhere);
        line.setLineWidth(width);
        layout_.setTextOption(option);
        if (isInLongWord(line.textStart() + line.textLength()))
            return;
    }
    line.setLineWidth(width);
}

// Whether the word at the position goes on for several hundred characters.
bool TextStrip::isInLongWord(int position)
{
    constexpr int longWord = 500;
    if (string_.size() - position <= longWord)
        return false;
    // The end of the last word looked up is kept, so the lines within one long word share a single
    // search. `wordStart_` is the position asked for, not the real start of the word, since just
    // the rest matters.
    if (position < wordStart_ || position >= wordEnd_) {
        if (!lineBreaks_)
            lineBreaks_.emplace(QTextBoundaryFinder::Line, withLettersForKorean(string_));
        lineBreaks_->setPosition(position);
        const auto start = string_.cbegin() + position, end = string_.cbegin() + lineBreaks_->toNextBoundary();
        wordStart_ = position;
        // A line break comes after the spaces that follow a word, so the word ends at the first of
        // them.
        wordEnd_ = int(std::find_if(start, end, isBreakingSpace) - string_.cbegin());
    }
    return wordEnd_ - position > longWord;
}

QTextLine TextStrip::layOutOneLine(bool isRightToLeft)
{
    // With manual wrapping and an unlimited width, the text isn't wrapped at words. cut() relies
    // on such a line, as it reads the first one only.
    begin(QTextOption::ManualWrap, isRightToLeft, false);
    QTextLine line = nextLine();
    line.setLineWidth(TextBox::unlimited * FontBook::unitsPerPoint);
    end();
    return line;
}

QFont TextStrip::fontFor(const TextAttributes &attributes) const
{
    QFont font = FontBook::qtFont(attributes.font.value_or(font_));
    if (attributes.kerning.value_or(0) != 0)
        font.setLetterSpacing(QFont::AbsoluteSpacing, *attributes.kerning * FontBook::unitsPerPoint);
    return font;
}

QFont TextStrip::fontFor(const TextAttachment &attachment) const
{
    QFont font = FontBook::qtFont(font_);
    const double width = attachment.size().width() * FontBook::unitsPerPoint;
    // Spacing is added to the advance of the place character until it is as wide as the
    // attachment. If the character takes 300 units and the image 500, the spacing is 200; for a
    // narrower image it is negative.
    font.setLetterSpacing(QFont::AbsoluteSpacing, width - QFontMetricsF(font).horizontalAdvance(attachmentPlace));
    return font;
}

void TextStrip::addFormats(const TextAttributes &first)
{
    QList<QTextLayout::FormatRange> formats;
    const auto add = [&formats](int start, int length, const QFont &font) {
        formats.append({start, length, {}});
        formats.last().format.setFont(font);
    };
    // Attachments always get a format, as their spacing depends on the image. Other segments need
    // one if their font or kerning isn't that of the layout.
    for (const auto &[start, length, attributes, isAttachment] : segments(0, int(string_.size()))) {
        if (isAttachment)
            add(start, length, fontFor(*attributes.attachment));
        else if (attributes.font != first.font || attributes.kerning != first.kerning)
            add(start, length, fontFor(attributes));
    }
    // Starts at 1 because a selector needs a character before it. The loop ends when indexOf()
    // returns -1.
    for (int at = 1; (at = int(string_.indexOf(emojiSelector, at))) > 0; ++at) {
        // A character outside the basic plane takes two places. With the selector at 5 and such a
        // character at 3 and 4, the format starts at 3 and is 3 long.
        const int start = at - (string_[at - 1].isLowSurrogate() && at > 1 ? 2 : 1);
        const UIFont font = text_.attributesAt(textPosition(start)).font.value_or(font_);
        add(start, at + 1 - start, FontBook::qtEmojiFont(font));
    }
    layout_.setFormats(formats);
}

// For "abc" between an override and its end, the strip has 5 characters. Positions 0 and 1 both
// give 0, position 2 gives 1, and position 4, the end of the override, gives 3.
qsizetype TextStrip::textPosition(int position) const
{
    for (const Piece &piece : pieces_) {
        if (position < piece.start + piece.length)
            return piece.textStart + (piece.isInserted ? 0 : position - piece.start);
    }
    return pieces_.isEmpty() ? 0 : pieces_.last().textStart + (pieces_.last().isInserted ? 0 : pieces_.last().length);
}

// The inverse of textPosition(), which skips inserted characters: in the same example 0 gives 1. A
// text position between two pieces gives the start of the later one, and one after all pieces the
// end of the strip.
int TextStrip::position(qsizetype textPosition) const
{
    for (const Piece &piece : pieces_) {
        if (!piece.isInserted && textPosition < piece.textStart + piece.length)
            return piece.start + int(std::max<qsizetype>(textPosition - piece.textStart, 0));
    }
    return int(string_.size());
}

std::vector<TextStrip::Segment> TextStrip::segments(int start, int end) const
{
    if (!text_.hasAttributes())
        return {{start, end - start, text_.attributesAt(-1)}};
    std::vector<Segment> segments;
    for (const Piece &piece : pieces_) {
        int from = std::max(start, piece.start);
        const int to = std::min(end, piece.start + piece.length);
        while (from < to) {
            const auto &run = text_.runAt(textPosition(from));
            const bool isAttachment = run.attributes.attachment && !piece.isInserted;
            // An attachment is a segment by itself even if its neighbour has equal attributes, so
            // that each gets its own width.
            const qsizetype left = piece.isInserted || isAttachment ? 1 : run.start + run.length - textPosition(from);
            const int length = int(std::min<qsizetype>(left, to - from));
            segments.push_back({from, length, run.attributes, isAttachment});
            from += length;
        }
    }
    return segments;
}

TextStrip::Span TextStrip::spanOf(const QTextLine &line, int character) const
{
    // In right-to-left text the trailing edge is the left one, so the two are sorted. The braces
    // matter: given a list, minmax returns values, not references to temporaries.
    const auto [left, right] = std::minmax({line.cursorToX(character), line.cursorToX(character, QTextLine::Trailing)});
    return {left, right};
}

std::vector<TextStrip::Span> TextStrip::spans(int line, int start, int end) const
{
    const QTextLine qtLine = layout_.lineAt(line);
    std::vector<Span> spans;
    // Moves on by at least one, since nextCursorPosition() returns its argument at the end of the
    // text.
    for (int at = start; at < end; at = std::max(layout_.nextCursorPosition(at), at + 1)) {
        const auto [left, right] = spanOf(qtLine, at);
        // Joins characters that touch within a unit. From left to right, 0 to 10 and 10 to 18
        // become 0 to 18; from right to left, 90 to 100 and 80 to 90 become 80 to 100.
        if (!spans.empty() && std::abs(spans.back().right - left) < 1)
            spans.back().right = right;
        else if (!spans.empty() && std::abs(spans.back().left - right) < 1)
            spans.back().left = left;
        else
            spans.push_back({left, right});
    }
    return spans;
}

std::optional<int> TextStrip::characterAt(int line, double x) const
{
    const QTextLine qtLine = layout_.lineAt(line);
    const int end = qtLine.textStart() + qtLine.textLength();
    // Tries the characters in turn, because with mixed directions x doesn't grow steadily along
    // the string.
    for (int at = qtLine.textStart(); at < end; at = std::max(layout_.nextCursorPosition(at), at + 1)) {
        const auto [left, right] = spanOf(qtLine, at);
        if (x >= left && x < right)
            return at;
    }
    return std::nullopt;
}

int TextStrip::gapAt(int line, double x) const
{
    const QTextLine qtLine = layout_.lineAt(line);
    const int end = qtLine.textStart() + qtLine.textLength();
    int nearest = qtLine.textStart();
    // Includes the position after the last character. Of two equally near positions the earlier
    // wins.
    for (int at = nearest; at <= end; at = std::max(layout_.nextCursorPosition(at), at + 1)) {
        if (std::abs(qtLine.cursorToX(at) - x) < std::abs(qtLine.cursorToX(nearest) - x))
            nearest = at;
    }
    return nearest;
}

// Decides which characters of the first line stay when it is truncated to `width`: those before
// headEnd and those from tailStart on. In the middle mode the narrower side grows next, and the
// head if both are equal. With eight characters 10 wide and a width of 35, the head gets two and
// the tail one, as a fourth would need 40.
TextStrip::Cut TextStrip::cut(double width, LineBreakMode mode) const
{
    const QTextLine line = layout_.lineAt(0);
    Cut kept{0, line.textLength()};
    double headWidth = 0;
    double tailWidth = 0;
    while (kept.headEnd < kept.tailStart) {
        const bool fromTail =
            mode == LineBreakMode::TruncatingHead || (mode == LineBreakMode::TruncatingMiddle && tailWidth < headWidth);
        const int next =
            fromTail ? layout_.previousCursorPosition(kept.tailStart) : layout_.nextCursorPosition(kept.headEnd);
        const int character = fromTail ? next : kept.headEnd;
        const auto [left, right] = spanOf(line, character);
        if (headWidth + tailWidth + right - left > width)
            break;
        (fromTail ? tailWidth : headWidth) += right - left;
        (fromTail ? kept.tailStart : kept.headEnd) = next;
    }
    // Spaces beside the cut are dropped on both sides.
    while (kept.headEnd > 0 && string_[kept.headEnd - 1].isSpace())
        --kept.headEnd;
    while (kept.tailStart < line.textLength() && string_[kept.tailStart].isSpace())
        ++kept.tailStart;
    return kept;
}

double TextStrip::widthOf(QChar character) const
{
    // The layout has its font from begin(), so this has to be called after it.
    return QFontMetricsF(layout_.font()).horizontalAdvance(character);
}

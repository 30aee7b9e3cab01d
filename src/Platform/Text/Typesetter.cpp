/*
 * Lays out a text in a box by trial: layOut() looks for a scale, layOutScaled() tries ways to
 * break the text at that scale, and each attempt is a new Typesetter that fills its own
 * TypesetText. Within an attempt, paragraphs are taken in order, a TextStrip breaks each one, and
 * addLine() records the lines. Lines have to be added from top to bottom, because the lines in
 * result_ decide how many are left and where the next begins, and spacing_ carries the gap between
 * them.
 */
#include "Platform/Text/Typesetter.h"

#include "Platform/Text/FontBook.h"
#include "Platform/Text/JapanesePhrases.h"
#include "Platform/Text/ReadingDirection.h"

namespace {

// Hard-coded frames are often slightly too short for their last line.
constexpr double missingHeight = 1;
// Qt measures in fractions of its units.
constexpr double missingWidth = 0.5 / FontBook::unitsPerPoint;
constexpr QChar ellipsis = u'\u2026';
constexpr int anyNumber = std::numeric_limits<int>::max();

bool endsParagraph(QChar character)
{
    return character == u'\n' || character == u'\r' || character == QChar::ParagraphSeparator;
}

// Chinese has no spaces, so its last line may consist of one character and a full stop.
bool endsInLoneCharacter(const TypesetText &text)
{
    const QString &string = text.text.string();
    const TypesetText::Line &last = text.lines.back();
    const qsizetype length = string.size() - last.start;
    const bool isLone = length == 1 || (length == 2 && string.back().isPunct());
    return isLone && string[last.start].script() == QChar::Script_Han && last.start > 0
        && !endsParagraph(string[last.start - 1]) && last.alignment != TextAlignment::Justified;
}

} // namespace

std::shared_ptr<const TypesetText> Typesetter::layOut(const AttributedString &text, const UIFont &font,
                                                      const TextBox &box)
{
    auto result = layOutScaled(text, font, box, 1);
    if (result->isWhole || box.minimumScaleFactor >= 1)
        return result;
    double low = std::max(box.minimumScaleFactor, 0.1);
    double high = 1;
    result = layOutScaled(text, font, box, low);
    if (!result->isWhole)
        return result;
    // Widths are measured before shrinking, so one line gives its scale directly: 125 points in a
    // box of 100 need 0.8.
    if (result->lines.size() == 1)
        return layOutScaled(text, font, box, std::clamp(box.width / result->width, low, high));
    // The text is whole at low and cut at high, and result is the layout at low. From 0.5 and 1,
    // five halvings bring the gap to about 0.016.
    while (high - low > 0.02) {
        const double scale = (low + high) / 2;
        if (auto larger = layOutScaled(text, font, box, scale); larger->isWhole) {
            result = larger;
            low = scale;
        } else {
            high = scale;
        }
    }
    return result;
}

std::shared_ptr<TypesetText> Typesetter::layOutScaled(const AttributedString &text, const UIFont &font,
                                                      const TextBox &box, double scale)
{
    // Instead of smaller fonts, the box gets larger: 100 points at a scale of 0.5 are laid out as
    // 200.
    const double width = std::min(box.width / scale, TextBox::unlimited);
    const auto attempt = [&](int numberOfLines, double usedWidth, bool keepsPhrases = false) {
        auto result = std::make_shared<TypesetText>(text, font, box);
        result->scale = scale;
        Typesetter(*result, usedWidth, numberOfLines, keepsPhrases).layOutText();
        return result;
    };
    auto result = attempt(box.numberOfLines, width);
    if (result->isWhole && result->lines.size() > 1 && !box.isEditable) {
        // Better breaks mustn't cost a line, because many labels have room for a fixed number.
        const int numberOfLines = int(result->lines.size());
        std::shared_ptr<TypesetText> better;
        if (hasJapanesePhrases(text.string()))
            better = attempt(numberOfLines, width, true);
        else if (endsInLoneCharacter(*result))
            better = attempt(numberOfLines, width - 2 * font.pointSize());
        if (better && better->isWhole && !endsInLoneCharacter(*better))
            result = std::move(better);
    }
    const double height = box.height / scale + missingHeight;
    if (box.height >= TextBox::unlimited || result->height <= height || result->lines.size() == 1)
        return result;
    // The last line doesn't fit here, so this drops at least one. Breaking again with the smaller
    // limit, rather than removing lines, lets the new last line be truncated.
    const auto fitting = std::count_if(result->lines.begin(), result->lines.end(),
                                       [height](const auto &line) { return line.top + line.height <= height; });
    result = attempt(std::max(int(fitting), 1), width);
    result->endsAtHeight = true;
    return result;
}

void Typesetter::layOutText()
{
    const QString &string = text_.string();
    // Editable text that is empty or ends in a break has one more, empty line. The loop stops at
    // the end of the string, so this line is added after it.
    const bool endsOpen = result_.box.isEditable && (string.isEmpty() || endsParagraph(string.back()));
    for (qsizetype start = 0; start < string.size() && linesLeft() > 0;) {
        const Paragraph paragraph = paragraphAt(start);
        layOutParagraph(paragraph);
        start = paragraph.next;
    }
    if (endsOpen && linesLeft() > 0)
        layOutParagraph(paragraphAt(string.size()));
    if (!result_.lines.empty())
        result_.height = result_.lines.back().top + result_.lines.back().height;
}

Typesetter::Paragraph Typesetter::paragraphAt(qsizetype start) const
{
    const QString &string = text_.string();
    const TextBox &box = result_.box;
    qsizetype end = start;
    while (end < string.size() && !endsParagraph(string[end]))
        ++end;
    // Both characters make one break: "ab\r\ncd" ends its first paragraph at 2 and starts the next
    // at 4.
    const bool endsInTwo = end + 1 < string.size() && string[end] == u'\r' && string[end + 1] == u'\n';
    const ParagraphStyle standard{.alignment = box.alignment, .lineBreakMode = box.lineBreakMode};
    // The first character decides for the whole paragraph. The empty one after a final break takes
    // the style of that break.
    ParagraphStyle style = text_.attributesAt(std::min(start, string.size() - 1)).paragraphStyle.value_or(standard);
    const bool isGiven = style.baseWritingDirection != WritingDirection::Natural;
    const bool isGivenRightToLeft = style.baseWritingDirection == WritingDirection::RightToLeft;
    if (style.alignment == TextAlignment::Natural) {
        const bool startsRight = isGiven ? isGivenRightToLeft : box.isRightToLeft;
        style.alignment = startsRight ? TextAlignment::Right : TextAlignment::Left;
    }
    const QStringView paragraph = QStringView(string).mid(start, end - start);
    // This overrides readsRightToLeft(), so in a right-to-left box a label that mixes scripts runs
    // right to left whatever it starts with.
    const bool isNamedInLatin = box.isRightToLeft && !box.isEditable && hasRightToLeftLetters(paragraph);
    return {start, end, std::min(end + (endsInTwo ? 2 : 1), string.size()), style,
            isGiven ? isGivenRightToLeft : isNamedInLatin || readsRightToLeft(paragraph, box.isRightToLeft)};
}

void Typesetter::layOutParagraph(const Paragraph &paragraph)
{
    // Adds to the line and paragraph spacing of the paragraph before: 2, 6 and 4 points make a gap
    // of 12. The first line has no gap.
    if (!result_.lines.empty())
        spacing_ += paragraph.style.paragraphSpacingBefore;
    // Relies on the order of the enumerators: Clipping and those after it cut the last line, while
    // those before it wrap.
    const bool isCut = paragraph.style.lineBreakMode >= LineBreakMode::Clipping;
    if (isCut && linesLeft() == 1) {
        layOutLastLine(paragraph, paragraph.start);
        return;
    }
    const bool isJustified = paragraph.style.alignment == TextAlignment::Justified;
    // result_ owns the strip through a pointer, so the lines that refer to it stay valid when
    // strips grows.
    TextStrip &strip = *result_.strips.emplace_back(makeStrip());
    strip.add(paragraph.start, std::min(paragraph.end - paragraph.start, charactersFor(linesLeft())));
    strip.begin(paragraph.style.lineBreakMode == LineBreakMode::CharWrapping
                    ? QTextOption::WrapAnywhere
                    : QTextOption::WrapAtWordBoundaryOrAnywhere,
                paragraph.isRightToLeft, isJustified);
    int index = 0;
    // Qt needs the width of a line before it can create the next. An empty paragraph still gives
    // one line.
    for (QTextLine line = strip.nextLine(); line.isValid(); line = strip.nextLine(), ++index) {
        fill(line, strip, widthFor(paragraph, index == 0), isJustified);
        if (keepsPhrases_ && !isJustified && !paragraph.isRightToLeft)
            endAtPhrase(line, paragraph, strip);
        const qsizetype end = strip.textPosition(line.textStart() + line.textLength());
        const bool isWhole = end >= paragraph.end && paragraph.next >= text_.length();
        result_.endsAtWidth |= end < paragraph.end;
        // The wrapped line is laid out again as one strip from its start, because the text after
        // the break is needed to fill the line up to the cut.
        if (isCut && linesLeft() == 1 && !isWhole) {
            layOutLastLine(paragraph, strip.textPosition(line.textStart()));
            break;
        }
        addLine(paragraph, strip, index);
        if (linesLeft() == 0) {
            result_.isWhole = isWhole;
            break;
        }
    }
    strip.end();
    spacing_ += paragraph.style.paragraphSpacing;
}

// Qt reserves space for the last glyph's overhang, which our measured widths don't include.
void Typesetter::fill(QTextLine &line, TextStrip &strip, double width, bool isJustified) const
{
    const double room = (width + missingWidth) * FontBook::unitsPerPoint;
    // Tries with a tenth of the point size to spare, then without it if the text itself takes up
    // more than its room. A justified line gets no extra, because Qt stretches it to the width it
    // is given.
    const double reach = result_.font.pointSize() / 10 * FontBook::unitsPerPoint;
    strip.setWidth(line, isJustified ? room : room + reach);
    if (line.naturalTextWidth() > room)
        strip.setWidth(line, room);
}

void Typesetter::endAtPhrase(QTextLine &line, const Paragraph &paragraph, TextStrip &strip) const
{
    const int start = line.textStart();
    const QStringView string = QStringView(text_.string()).first(paragraph.end);
    const qsizetype end =
        phraseEndUpTo(strip.textPosition(start + line.textLength()), strip.textPosition(start), string);
    if (const int position = strip.position(end); position < start + line.textLength())
        fill(line, strip, (line.cursorToX(position) - line.cursorToX(start)) / FontBook::unitsPerPoint, false);
}

void Typesetter::layOutLastLine(const Paragraph &paragraph, qsizetype start)
{
    const LineBreakMode mode = paragraph.style.lineBreakMode;
    const bool needsItsEnd = mode == LineBreakMode::TruncatingHead || mode == LineBreakMode::TruncatingMiddle;
    const qsizetype length = paragraph.end - start;
    auto strip = makeStrip();
    strip->add(start, needsItsEnd ? length : std::min(length, charactersFor(1)));
    const QTextLine line = strip->layOutOneLine(paragraph.isRightToLeft);

    const double width = widthFor(paragraph, start == paragraph.start);
    const bool isTooWide = line.naturalTextWidth() > (width + missingWidth) * FontBook::unitsPerPoint;
    const bool hasMore = strip->textPosition(line.textLength()) < paragraph.end || paragraph.next < text_.length();
    result_.endsAtWidth |= isTooWide;
    result_.isWhole = !isTooWide && !hasMore;
    if (!result_.isWhole && mode != LineBreakMode::Clipping) {
        // If the line fits but more text follows, what is missing comes after it, so the ellipsis
        // goes to the end whatever the mode.
        layOutTruncatedLine(paragraph, *strip, width, isTooWide ? mode : LineBreakMode::TruncatingTail);
        return;
    }
    addLine(paragraph, *result_.strips.emplace_back(std::move(strip)), 0);
}

void Typesetter::layOutTruncatedLine(const Paragraph &paragraph, const TextStrip &whole, double width,
                                     LineBreakMode mode)
{
    const QTextLine line = whole.line(0);
    const qsizetype start = whole.textPosition(0);
    const qsizetype end = whole.textPosition(line.textLength());
    double room = width * FontBook::unitsPerPoint - whole.widthOf(ellipsis);
    std::unique_ptr<TextStrip> strip;
    // Each round cuts the whole line again, with less room by the amount that the last result was
    // too wide. It ends when the line fits or no room is left.
    for (double excess = 0; !strip || (excess > 0 && room > 0); room -= excess) {
        const auto [headEnd, tailStart] = whole.cut(room, mode);
        const qsizetype cutStart = whole.textPosition(headEnd);
        const qsizetype cutEnd = whole.textPosition(tailStart);
        strip = makeStrip();
        strip->add(start, cutStart - start);
        // Looks like the character before the cut, or the one after it if nothing is left of the
        // start.
        strip->insert(ellipsis, cutStart > start ? cutStart - 1 : cutEnd);
        strip->add(cutEnd, end - cutEnd);
        // Shaping may change the glyphs next to the cut.
        excess = strip->layOutOneLine(paragraph.isRightToLeft).naturalTextWidth()
            - (width + missingWidth) * FontBook::unitsPerPoint;
    }
    addLine(paragraph, *result_.strips.emplace_back(std::move(strip)), 0);
}

void Typesetter::addLine(const Paragraph &paragraph, const TextStrip &strip, int index)
{
    const QTextLine qtLine = strip.line(index);
    const ParagraphStyle &style = paragraph.style;
    TypesetText::Line line;
    line.strip = &strip;
    line.index = index;
    line.start = strip.textPosition(qtLine.textStart());
    line.end = strip.textPosition(qtLine.textStart() + qtLine.textLength());
    line.width = qtLine.naturalTextRect().width() / FontBook::unitsPerPoint;
    // A line may exceed its width by the tolerance that fill() allows. Without this, the text
    // could measure wider than its box.
    if (const double available = widthFor(paragraph, line.start == paragraph.start);
        line.width > available && line.width <= available + missingWidth)
        line.width = available;
    line.leftIndent = line.start == paragraph.start ? style.firstLineHeadIndent : style.headIndent;
    // A positive tail indent counts from the start of the line and a negative one from its end: in
    // a width of 300, both 280 and -20 leave 20.
    line.rightIndent = style.tailIndent > 0 ? std::max(width_ - style.tailIndent, 0.0) : -style.tailIndent;
    if (paragraph.isRightToLeft)
        std::swap(line.leftIndent, line.rightIndent);
    line.alignment = style.alignment;
    if (style.alignment == TextAlignment::Justified && paragraph.isRightToLeft)
        line.alignment = TextAlignment::Right;
    // Has to come before the line is added, since it takes the last one in result_ as the line
    // above.
    addHeight(paragraph, line);
    result_.width = std::max(result_.width, line.leftIndent + line.width + line.rightIndent);
    result_.lines.push_back(line);
}

void Typesetter::addHeight(const Paragraph &paragraph, TypesetText::Line &line)
{
    double ascent = 0;
    double descent = 0;
    double leading = 0;
    // Runs at least once, so an empty line gets the height of the character at its start or, at
    // the end of the text, of the last one.
    for (qsizetype at = line.start; at == line.start || at < line.end;) {
        const auto &run = text_.runAt(std::min(at, text_.length() - 1));
        const double raise = run.attributes.baselineOffset.value_or(0);
        if (const auto &attachment = run.attributes.attachment) {
            const double bottom = attachment->bounds.y() + raise;
            ascent = std::max(ascent, bottom + attachment->size().height());
            descent = std::max(descent, -bottom);
        } else {
            const UIFont font = run.attributes.font.value_or(result_.font);
            ascent = std::max(ascent, font.ascender() + raise);
            descent = std::max(descent, -font.descender() - raise);
            leading = std::max(leading, font.leading());
        }
        at = std::max(run.start + run.length, at + 1);
        if (!text_.hasAttributes())
            break;
    }
    const ParagraphStyle &style = paragraph.style;
    line.height = ascent + descent + leading;
    // The multiple comes first, then the minimum, and the maximum wins over both: 20 points times
    // 1.5 with a maximum of 24 give 24.
    if (style.lineHeightMultiple > 0)
        line.height *= style.lineHeightMultiple;
    line.height = std::max(line.height, style.minimumLineHeight);
    if (style.maximumLineHeight > 0)
        line.height = std::min(line.height, style.maximumLineHeight);
    line.top = result_.lines.empty() ? 0 : result_.lines.back().top + result_.lines.back().height + spacing_;
    // Counted from the bottom, so that extra height goes above the text. With a descent of 4, no
    // leading and a height of 24, the baseline is 20 below the top.
    line.baseline = line.top + line.height - descent - leading;
    // Replaces the gap just used; paragraph spacing is added to it later.
    spacing_ = style.lineSpacing;
}

double Typesetter::widthFor(const Paragraph &paragraph, bool isFirstLine) const
{
    const ParagraphStyle &style = paragraph.style;
    const double end = style.tailIndent > 0 ? std::min(style.tailIndent, width_) : width_ + style.tailIndent;
    return std::max(end - (isFirstLine ? style.firstLineHeadIndent : style.headIndent), 0.0);
}

// An upper bound on the characters that fit in this many lines, so that the rest of a long text can be skipped.
qsizetype Typesetter::charactersFor(int numberOfLines) const
{
    if (numberOfLines == anyNumber || text_.hasAttributes())
        return text_.length();
    // Takes an eighth of the point size as a character's average width, with 50 characters to
    // spare on each line: at 16 points, two lines of 200 make 2 * (100 + 50) = 300.
    const double narrowest = result_.font.pointSize() / 8;
    return qsizetype(std::min(numberOfLines * (width_ / narrowest + 50), double(text_.length())));
}

int Typesetter::linesLeft() const
{
    return numberOfLines_ > 0 ? numberOfLines_ - int(result_.lines.size()) : anyNumber;
}

/*
 * Answers questions about size, lines, carets and links, and paints, all from one shared
 * TypesetText. The constructor gets it from typeset(), which reuses a cached layout that fits the
 * box before it asks the Typesetter for a new one. Distances in a TypesetText are those before
 * shrinking, so results are multiplied by its scale and incoming points divided by it. The layout
 * may have been made for another box, so leftOf() places lines by the width this object was given.
 */
#include "Platform/Text/TextLayout.h"

#include "Platform/Text/FontBook.h"
#include "Platform/Text/LinePainter.h"
#include "Platform/Text/Typesetter.h"

#include <QCache>
#include <QPainter>

#include <cmath>

namespace {

// Points per unit of the Qt lines, which are laid out in finer units than points.
constexpr double unit = 1.0 / FontBook::unitsPerPoint;

struct TypesetKey
{
    AttributedString text;
    UIFont font;
    TextBox box; // with the size cleared
    const void *language;
    UIContentSizeCategory textSize;

    friend bool operator==(const TypesetKey &, const TypesetKey &) = default;
    // The hash leaves out the box, language and text size. Keys that differ just in these share a
    // hash and are told apart by the comparison.
    friend size_t qHash(const TypesetKey &key, size_t seed = 0) { return qHashMulti(seed, key.text, key.font); }
};

// Caches recent layouts. Text is usually measured in one box and painted in another that gives the same line breaks.
std::shared_ptr<const TypesetText> typeset(const AttributedString &text, const UIFont &font, const TextBox &box)
{
    // The cost of a text is its length plus 50, but at most 25,000: 10 characters cost 60, and
    // 80,000 cost 25,000, so four long texts fit together.
    constexpr int cachedCharacters = 100'000;
    constexpr int charactersOfEmptyText = 50;
    constexpr int longTexts = 4; // so many are kept, however long they are
    constexpr size_t layoutsOfOneText = 4;
    using Layouts = std::vector<std::shared_ptr<const TypesetText>>;
    static thread_local QCache<TypesetKey, Layouts> cache(cachedCharacters);

    TypesetKey key{text, font, box, FontBook::languageKey(), preferredContentSizeCategory()};
    // With the size cleared, layouts of one text for different boxes share an entry, and fits()
    // picks among them.
    key.box.width = key.box.height = 0;
    Layouts *layouts = cache.object(key);
    if (layouts) {
        for (const auto &layout : *layouts) {
            if (layout->fits(box.width, box.height))
                return layout;
        }
        // The oldest layout is at the front and makes room for the new one.
        if (layouts->size() == layoutsOfOneText)
            layouts->erase(layouts->begin());
    }
    auto layout = Typesetter::layOut(text, font, box);
    if (layouts)
        layouts->push_back(layout);
    else
        cache.insert(key, new Layouts{layout},
                     std::min(int(text.length()) + charactersOfEmptyText, cachedCharacters / longTexts));
    return layout;
}

// The left edge of a line's text in the box, in points after shrinking. In a box 200 wide at a
// scale of 0.5, a line has 400 to fill. If it is 300 wide and centred without indents, it starts
// at 50, which is 25 when painted. Alignments other than centre and right count as left.
double leftOf(const TypesetText::Line &line, const TypesetText &text, double boxWidth)
{
    // An unlimited box has no edge to align to, so the width of the text takes its place.
    const double width = boxWidth < TextBox::unlimited ? boxWidth / text.scale : text.width;
    const double spare = width - line.leftIndent - line.width - line.rightIndent;
    const double share = line.alignment == TextAlignment::Center ? 0.5 : line.alignment == TextAlignment::Right ? 1 : 0;
    return (line.leftIndent + spare * share) * text.scale;
}

// Turns an x of the Qt line into points from the left edge of the line's text, before shrinking.
// toStrip() is the inverse.
double fromStrip(const TypesetText::Line &line, double x)
{
    return (x - line.qtLine().naturalTextRect().left()) * unit;
}

double toStrip(const TypesetText::Line &line, double x)
{
    return x / unit + line.qtLine().naturalTextRect().left();
}

// Returns the nearest line if `y` is outside all lines.
auto lineAt(const TypesetText &text, double y)
{
    // Finds the first line that starts below `y` and steps back one. With tops at 0, 20 and 40, a
    // `y` of 25 gives the second line. The result is the end if there are no lines at all.
    const auto below = std::find_if(text.lines.begin(), text.lines.end(),
                                    [&](const TypesetText::Line &line) { return line.top * text.scale > y; });
    return below == text.lines.begin() ? below : below - 1;
}

} // namespace

TextLayout::TextLayout(const AttributedString &text, const UIFont &font, const TextBox &box)
    : text_(typeset(text, font, box)), width_(box.width)
{
}

const AttributedString &TextLayout::text() const
{
    return text_->text;
}

QSizeF TextLayout::size() const
{
    return {text_->width * text_->scale, text_->height * text_->scale};
}

QSizeF TextLayout::pixelAlignedSize(double screenScale) const
{
    // Forgives rounding errors that would add a pixel. At a scale of 2, 20.0001 points stay 20,
    // while 20.2 become 20.5.
    constexpr double nothing = 0.001;
    const auto roundedUp = [=](double length) { return std::ceil(length * screenScale - nothing) / screenScale; };
    return {roundedUp(size().width()), roundedUp(size().height())};
}

std::vector<TextLayout::Line> TextLayout::lines() const
{
    const double scale = text_->scale;
    std::vector<Line> lines;
    for (const TypesetText::Line &line : text_->lines) {
        lines.push_back(
            {line.start, line.end,
             QRectF(leftOf(line, *text_, width_), line.top * scale, line.width * scale, line.height * scale),
             line.baseline * scale});
    }
    return lines;
}

int TextLayout::numberOfLines() const
{
    return int(text_->lines.size());
}

double TextLayout::firstBaseline() const
{
    return text_->lines.empty() ? 0 : text_->lines.front().baseline * text_->scale;
}

double TextLayout::lastBaseline() const
{
    return text_->lines.empty() ? 0 : text_->lines.back().baseline * text_->scale;
}

bool TextLayout::isWhole() const
{
    return text_->isWhole;
}

double TextLayout::scaleFactor() const
{
    return text_->scale;
}

QRectF TextLayout::ink() const
{
    QRectF all;
    for (const TypesetText::Line &line : text_->lines) {
        // The ink is relative to the start of the line on its baseline, so it is scaled first and
        // then moved there.
        const QRectF ink = text_->ink(line);
        all |= QRectF(ink.topLeft() * text_->scale, ink.size() * text_->scale)
                   .translated(leftOf(line, *text_, width_), line.baseline * text_->scale);
    }
    return all;
}

void TextLayout::paint(QPainter &painter, const QPointF &origin, const QColor &color) const
{
    // Text more than a point wider than its box is clipped at the sides. The clip is practically
    // endless upwards and downwards, so that letters may still reach out of their lines.
    const bool runsOut = text_->width * text_->scale > width_ + 1;
    if (runsOut) {
        painter.save();
        const double endless = TextBox::unlimited;
        painter.setClipRect(QRectF(origin.x(), -endless, width_, 2 * endless), Qt::IntersectClip);
    }
    // Created after the clip is set, and used until the last line without a change to the
    // transform it has read.
    LinePainter lines(painter);
    const QPointF corner = lines.wholePixel(origin);
    for (size_t i = 0; i < text_->lines.size(); ++i) {
        const TypesetText::Line &line = text_->lines[i];
        const QPointF start(leftOf(line, *text_, width_), line.baseline * text_->scale);
        lines.paint(*text_, int(i), corner + start, color);
    }
    if (runsOut)
        painter.restore();
}

void TextLayout::preloadGlyphs(double screenScale) const
{
    constexpr int positionsInPixel = 4; // Qt renders a glyph for each
    // What is painted here is thrown away. One pixel is enough, as the aim is to have Qt render
    // the glyphs and keep them.
    QImage pixel(1, 1, QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&pixel);
    for (int position = 0; position < positionsInPixel; ++position) {
        painter.resetTransform();
        // The shift comes before the scaling, so the steps of 0, 0.25, 0.5 and 0.75 are fractions
        // of a device pixel.
        painter.translate(double(position) / positionsInPixel, 0);
        painter.scale(screenScale, screenScale);
        for (const TypesetText::Line &line : text_->lines)
            text_->paint(painter, line, Qt::black);
    }
}

std::optional<qsizetype> TextLayout::characterAt(const QPointF &point) const
{
    const auto line = lineAt(*text_, point.y());
    if (line == text_->lines.end())
        return std::nullopt;
    const double x = (point.x() - leftOf(*line, *text_, width_)) / text_->scale;
    const double y = point.y() / text_->scale;
    // lineAt() gives the nearest line even for a point outside the text, so the point has to be
    // checked against that line.
    if (x < 0 || x >= line->width || y < line->top || y >= line->top + line->height)
        return std::nullopt;
    const std::optional<int> character = line->strip->characterAt(line->index, toStrip(*line, x));
    return character ? std::optional(line->strip->textPosition(*character)) : std::nullopt;
}

std::optional<QString> TextLayout::linkAt(const QPointF &point) const
{
    const auto character = characterAt(point);
    return character ? text_->text.attributesAt(*character).link : std::nullopt;
}

qsizetype TextLayout::caretPositionAt(const QPointF &point) const
{
    const auto line = lineAt(*text_, point.y());
    if (line == text_->lines.end())
        return 0;
    const double x = (point.x() - leftOf(*line, *text_, width_)) / text_->scale;
    const qsizetype position = line->strip->textPosition(line->strip->gapAt(line->index, toStrip(*line, x)));
    // The end of a wrapped line is the start of the next one.
    const bool isWrapped = line + 1 != text_->lines.end() && (line + 1)->start == position;
    return isWrapped ? std::max(position - 1, line->start) : position;
}

QRectF TextLayout::caretRect(qsizetype position) const
{
    constexpr double caretWidth = 2;
    const auto &lines = text_->lines;
    if (lines.empty())
        return {};
    // Finds the last line that starts at or before the position. The search begins at the second
    // line, so there is a line to step back to even if the position is before the first.
    const auto next = std::find_if(lines.begin() + 1, lines.end(),
                                   [position](const TypesetText::Line &line) { return line.start > position; });
    const TypesetText::Line &line = *(next - 1);
    const double x = line.qtLine().cursorToX(line.strip->position(position));
    const double scale = text_->scale;
    return {leftOf(line, *text_, width_) + fromStrip(line, x) * scale - caretWidth / 2, line.top * scale, caretWidth,
            line.height * scale};
}

std::vector<QRectF> TextLayout::selectionRects(qsizetype start, qsizetype length) const
{
    std::vector<QRectF> rects;
    // For a line outside the selection `from` isn't less than `to`, so it has no spans. A line
    // with mixed directions can have several.
    for (const TypesetText::Line &line : text_->lines) {
        const int from = line.strip->position(std::max(start, line.start));
        const int to = line.strip->position(std::min(start + length, line.end));
        const double scale = text_->scale;
        const double left = leftOf(line, *text_, width_);
        for (const TextStrip::Span &span : line.strip->spans(line.index, from, to)) {
            rects.push_back({left + fromStrip(line, span.left) * scale, line.top * scale,
                             (span.right - span.left) * unit * scale, line.height * scale});
        }
    }
    return rects;
}

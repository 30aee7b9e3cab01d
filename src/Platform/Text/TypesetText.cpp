/*
 * Measures and paints the lines of a text that is already broken, with the start of the line's
 * baseline at (0, 0). ink() and paint() both go through styledRunsOf(), which splits a line into
 * ranges of equal attributes, so the measured area follows what is painted. Glyphs stay in Qt's
 * units until they are measured or drawn, while frames, spans and rules are in points. Scale,
 * indents and alignment aren't applied here, so the painter must already be set up for them.
 */
#include "Platform/Text/TypesetText.h"

#include "Platform/Text/FontBook.h"

#include <QGlyphRun>
#include <QPainter>

#include <cmath>

namespace {

constexpr double point = FontBook::unitsPerPoint;

// A range of the line with uniform attributes, and its glyphs.
struct StyledRun
{
    const TextAttributes &attributes;
    bool isAttachment;
    std::vector<TextStrip::Span> spans; // only for attributes that decorate the whole range
    QList<QGlyphRun> glyphs;
};

bool isRuled(const TextAttributes &attributes)
{
    return attributes.underline.value_or(false) || attributes.strikethrough.value_or(false);
}

std::vector<StyledRun> styledRunsOf(const TypesetText::Line &line)
{
    const QTextLine qtLine = line.qtLine();
    const int start = qtLine.textStart();
    const int end = start + qtLine.textLength();
    std::vector<StyledRun> runs;
    for (const auto &[from, length, attributes, isAttachment] : line.strip->segments(start, end)) {
        StyledRun &run = runs.emplace_back(attributes, isAttachment);
        if (attributes.backgroundColor || isAttachment || isRuled(attributes)) {
            run.spans = line.strip->spans(line.index, from, from + length);
            // Trailing spaces are not painted.
            const QRectF text = qtLine.naturalTextRect();
            // Moves the zero point to the left edge of the text and cuts off what lies outside.
            // With text from 20 to 120 units, a span from 100 to 140 becomes 80 to 100 units
            // before the division.
            for (auto &[left, right] : run.spans) {
                left = std::clamp(left - text.left(), 0.0, text.width()) / point;
                right = std::clamp(right - text.left(), 0.0, text.width()) / point;
            }
        }
        if (!isAttachment)
            run.glyphs = from == start && length == end - start ? qtLine.glyphRuns() : qtLine.glyphRuns(from, length);
    }
    return runs;
}

// The shift, in Qt's units, that takes glyph positions from the layout to the line's baseline. For
// a line at y = 30 with an ascent of 12, glyphs sit at y = 42 and move up by 42.
QPointF glyphOrigin(const TypesetText::Line &line)
{
    const QTextLine qtLine = line.qtLine();
    return {-qtLine.naturalTextRect().left(), -qtLine.y() - qtLine.ascent()};
}

QRectF inkOf(const QGlyphRun &run)
{
    const QRawFont font = run.rawFont();
    const QList<quint32> glyphs = run.glyphIndexes();
    const QList<QPointF> positions = run.positions();
    QRectF ink;
    for (qsizetype i = 0; i < glyphs.size(); ++i)
        ink |= font.boundingRect(glyphs[i]).translated(positions[i]);
    return ink;
}

// Bounds count upwards from the baseline but painting counts downwards, hence the signs. With y =
// -4 and a height of 20, the frame reaches from -16 to 4. The attributes must have an attachment.
QRectF attachmentFrame(const TextAttributes &attributes, const TextStrip::Span &span)
{
    const TextAttachment &attachment = *attributes.attachment;
    const QSizeF size = attachment.size();
    const double bottom = attachment.bounds.y() + attributes.baselineOffset.value_or(0);
    return {QPointF(span.left + attachment.bounds.x(), -bottom - size.height()), size};
}

// Atomic, so texts made on different threads at once still get different numbers.
std::atomic<quint64> numbersGiven = 0;

} // namespace

TypesetText::TypesetText(const AttributedString &text, const UIFont &font, const TextBox &box)
    : number(++numbersGiven), text(text), font(font), box(box)
{
}

QRectF TypesetText::ink(const Line &line) const
{
    const QPointF origin = glyphOrigin(line);
    const QRectF frame(0, line.top - line.baseline, line.width, line.height);
    QRectF ink;
    for (const auto &[attributes, isAttachment, spans, glyphs] : styledRunsOf(line)) {
        QRectF covered;
        for (const QGlyphRun &run : glyphs) {
            const QRectF units = inkOf(run).translated(origin);
            covered |= QRectF(units.topLeft() / point, units.size() / point);
        }
        covered.translate(0, -attributes.baselineOffset.value_or(0));
        if (attributes.shadow)
            covered |= covered.translated(attributes.shadow->offset);
        // A background or rule counts as the whole line's frame, even if its range is short.
        for (const TextStrip::Span &span : spans)
            covered |= isAttachment ? attachmentFrame(attributes, span) : frame;
        ink |= covered;
    }
    return ink;
}

// Paints the backgrounds first, so that none covers glyphs that reach over from a neighbouring
// range.
void TypesetText::paint(QPainter &painter, const Line &line, const QColor &color) const
{
    const std::vector<StyledRun> runs = styledRunsOf(line);
    for (const auto &[attributes, isAttachment, spans, glyphs] : runs) {
        if (!attributes.backgroundColor)
            continue;
        for (const auto &[left, right] : spans)
            painter.fillRect(QRectF(left, line.top - line.baseline, right - left, line.height),
                             *attributes.backgroundColor);
    }
    const QPointF origin = glyphOrigin(line);
    // The size of a device pixel in the painter's units: at a scale of 2 the determinant is 4 and
    // this is 0.5. No rule gets thinner than that.
    const double pixel = 1 / std::sqrt(std::abs(painter.deviceTransform().determinant()));
    for (const auto &[attributes, isAttachment, spans, glyphs] : runs) {
        const UIFont runFont = attributes.font.value_or(font);
        const QColor runColor = attributes.color.value_or(color);
        const double raise = attributes.baselineOffset.value_or(0);
        const auto rule = [&, &spans = spans](double middle, const QColor &ruleColor) {
            const double thickness = std::max({runFont.pointSize() / 15, 0.5, pixel});
            for (const auto &[left, right] : spans)
                painter.fillRect(QRectF(left, middle - raise - thickness / 2, right - left, thickness), ruleColor);
        };
        const auto write = [&, &glyphs = glyphs](const QPointF &offset, const QColor &glyphColor) {
            painter.save();
            // The offset is in points, so it comes before the scaling to Qt's units.
            painter.translate(offset - QPointF(0, raise));
            painter.scale(1 / point, 1 / point);
            painter.setPen(glyphColor);
            for (const QGlyphRun &run : glyphs)
                painter.drawGlyphRun(origin, run);
            painter.restore();
        };
        if (attributes.underline.value_or(false))
            rule(runFont.pointSize() * 0.15, attributes.underlineColor.value_or(runColor));
        if (attributes.shadow)
            write(attributes.shadow->offset, attributes.shadow->color);
        write({}, runColor);
        if (isAttachment) {
            for (const TextStrip::Span &span : spans)
                painter.drawImage(attachmentFrame(attributes, span), attributes.attachment->image);
        }
        if (attributes.strikethrough.value_or(false))
            rule(runFont.xHeight() / -2, attributes.strikethroughColor.value_or(runColor));
    }
}

// With another size, the layout holds if the text fits and the box doesn't grow in a direction
// that ended a line or the text. A text 80 wide from a box of 100 still fits 90, but 120 only if
// endsAtWidth is false. A shrunk text holds just for its own box size.
bool TypesetText::fits(double boxWidth, double boxHeight) const
{
    if (boxWidth == box.width && boxHeight == box.height)
        return true;
    constexpr double tolerance = 0.001;
    return scale == 1 && boxWidth >= width - tolerance && boxHeight >= height - tolerance
        && (boxWidth <= box.width || !endsAtWidth) && (boxHeight <= box.height || !endsAtHeight);
}

#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Text/TextBox.h"

class QPainter;
struct TypesetText;

// A text laid out in a box. What it measures is what it paints. Copies share the work, and so do layouts of equal
// texts; a layout belongs to the thread that made it. Distances are in points from the top left corner of the box.
class TextLayout
{
public:
    struct Line
    {
        qsizetype start;
        qsizetype end;
        QRectF frame; // as high as the line, as wide as its text
        double baseline;
    };

    TextLayout() : TextLayout({}, {}) {}
    // The font holds where the text has none of its own.
    TextLayout(const AttributedString &text, const UIFont &font, const TextBox &box = {});

    const AttributedString &text() const;
    QSizeF size() const;
    // Rounded up to whole pixels of a screen with that many a point, as labels give their size.
    QSizeF pixelAlignedSize(double screenScale) const;
    std::vector<Line> lines() const;
    int numberOfLines() const;
    double firstBaseline() const;
    double lastBaseline() const;
    // False when something was cut off.
    bool isWhole() const;
    // Less than 1 when the text shrank to fit.
    double scaleFactor() const;
    // What is covered with paint.
    QRectF ink() const;

    // The colour holds where the text has none of its own.
    void paint(QPainter &painter, const QPointF &origin, const QColor &color) const;

    // The character that stands at a point, and its link.
    std::optional<qsizetype> characterAt(const QPointF &point) const;
    std::optional<QString> linkAt(const QPointF &point) const;
    // Where a caret belongs that is set down at a point.
    qsizetype caretPositionAt(const QPointF &point) const;
    QRectF caretRect(qsizetype position) const;
    std::vector<QRectF> selectionRects(qsizetype start, qsizetype length) const;

private:
    std::shared_ptr<const TypesetText> text_;
    double width_;
};

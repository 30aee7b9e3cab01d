#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Text/TextBox.h"

class QPainter;
struct TypesetText;

// Text laid out in a box, used for both measuring and painting. Copies and layouts of equal text share their data. A
// layout belongs to the thread that created it. Distances are in points from the box's top left corner.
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
    // The font is the default for text without a font attribute.
    TextLayout(const AttributedString &text, const UIFont &font, const TextBox &box = {});

    const AttributedString &text() const;
    QSizeF size() const;
    // The size rounded up to whole pixels at the given scale, as labels report it.
    QSizeF pixelAlignedSize(double screenScale) const;
    std::vector<Line> lines() const;
    int numberOfLines() const;
    double firstBaseline() const;
    double lastBaseline() const;
    // False if the text was truncated.
    bool isWhole() const;
    // Less than 1 when the text shrank to fit.
    double scaleFactor() const;
    // The bounding box of the painted pixels.
    QRectF ink() const;

    // The colour is the default for text without a colour attribute.
    void paint(QPainter &painter, const QPointF &origin, const QColor &color) const;
    // Renders the glyphs, so that the first texts with the same characters and font are painted faster.
    void preloadGlyphs(double screenScale) const;

    // The character at a point, and its link.
    std::optional<qsizetype> characterAt(const QPointF &point) const;
    std::optional<QString> linkAt(const QPointF &point) const;
    // The caret position nearest to a point.
    qsizetype caretPositionAt(const QPointF &point) const;
    QRectF caretRect(qsizetype position) const;
    std::vector<QRectF> selectionRects(qsizetype start, qsizetype length) const;

private:
    std::shared_ptr<const TypesetText> text_;
    double width_;
};

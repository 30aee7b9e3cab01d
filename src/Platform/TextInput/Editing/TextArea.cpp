/*
 * Draws text with its selection highlight and keeps the caret in a layer of its own, so that
 * blinking doesn't repaint the text. Painting, hit testing and line movement share one layout,
 * which is built on demand, dropped when the content or text size changes, and rebuilt when the
 * width differs.
 */
#include "Platform/TextInput/Editing/TextArea.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/CATransaction.h"

#include <QPainter>

TextArea::TextArea() : caret_(std::make_shared<CALayer>())
{
    setUserInteractionEnabled(false);
    caret_->setHidden(true);
    caret_->setCornerRadius(1);
    layer()->addSublayer(caret_);
}

void TextArea::setContent(const Content &content)
{
    if (content == content_)
        return;
    content_ = content;
    layout_.reset();
    setNeedsDisplay();
}

void TextArea::setSelection(const TextRange &selection)
{
    if (std::exchange(selection_, selection) != selection)
        setNeedsDisplay();
}

void TextArea::setCaret(const QRectF &place)
{
    constexpr double blink = 0.5;
    // Placing the caret where it already is must not restart the blinking, or repeated layout
    // passes would keep it lit.
    if (place == caret_->frame() && place.isEmpty() == caret_->isHidden())
        return;
    const CATransaction still;
    blinking_.end();
    caret_->setHidden(place.isEmpty());
    caret_->setFrame(place);
    caret_->setOpacity(1);
    caret_->setBackgroundColor(tintColor());
    // The opacity flips between 1 and 0, so a full blink takes one second.
    if (!place.isEmpty())
        blinking_ = Clock::every(blink, [this] { caret_->setOpacity(1 - caret_->opacity()); });
}

void TextArea::tintColorDidChange()
{
    caret_->setBackgroundColor(tintColor());
}

TextLayout TextArea::layoutIn(double width) const
{
    return {content_.text,
            content_.font,
            {.width = width,
             .numberOfLines = content_.numberOfLines,
             .alignment = content_.alignment,
             .lineBreakMode = content_.lineBreakMode,
             .isRightToLeft = content_.isRightToLeft,
             .isEditable = true}};
}

const TextLayout &TextArea::layout() const
{
    // The width is checked on use, not on resizing. A rebuild invalidates references returned
    // earlier.
    if (!layout_ || layoutWidth_ != bounds().width()) {
        layoutWidth_ = bounds().width();
        layout_ = layoutIn(layoutWidth_);
    }
    return *layout_;
}

static size_t lineWith(const std::vector<TextLayout::Line> &lines, qsizetype position)
{
    const auto next = std::ranges::find_if(lines, [=](const TextLayout::Line &line) { return line.start > position; });
    return size_t(std::max<ptrdiff_t>(next - lines.begin() - 1, 0));
}

TextRange TextArea::lineAround(qsizetype position) const
{
    const auto lines = layout().lines();
    const size_t index = lineWith(lines, position);
    const bool wraps = index + 1 < lines.size() && lines[index + 1].start == lines[index].end;
    return TextRange::between(lines[index].start, lines[index].end - wraps);
}

qsizetype TextArea::positionOnLine(int linesAway, qsizetype position) const
{
    const auto lines = layout().lines();
    const auto index = ptrdiff_t(lineWith(lines, position)) + linesAway;
    if (index < 0 || index >= ptrdiff_t(lines.size()))
        return linesAway < 0 ? 0 : content_.text.length();
    // Keeps the caret's horizontal place and looks it up at the target line's middle.
    const double x = layout().caretRect(position).center().x();
    return layout().caretPositionAt({x, lines[size_t(index)].frame.center().y()});
}

void TextArea::drawRect(QPainter &painter, const QRectF &)
{
    QColor highlight = tintColor();
    highlight.setAlphaF(0.2f);
    // Filled first, so that the text is painted over the highlight.
    if (!selection_.isEmpty()) {
        for (const QRectF &rect : layout().selectionRects(selection_.start, selection_.length))
            painter.fillRect(rect, highlight);
    }
    layout().paint(painter, {}, content_.color);
}

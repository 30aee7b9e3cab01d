/*
 * Measures and paints text with one set of defaults for the whole label. Setters lead to
 * looksChanged(), which drops the cached layout and asks for a repaint, or to sizeChanged(), which
 * also invalidates the intrinsic size. Measuring and painting both build their layouts in
 * layoutIn(), so they follow the same rules for font, lines and direction. The size methods reach
 * it through textRectForBounds() and drawing through drawTextInRect(), which lets a subclass add
 * padding to both.
 */
#include "Platform/Controls/UILabel.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Text/SpokenText.h"
#include "Platform/Views/UIScreen.h"

UILabel::UILabel(const QRectF &frame) : UIView(frame)
{
    setUserInteractionEnabled(false);
}

const Fields &UILabel::fields() const
{
    static const Fields table = UIView::fields().with({
        property("text", &UILabel::text, &UILabel::setText),
        property("attributedText", &UILabel::attributedText, &UILabel::setAttributedText),
        property("font", &UILabel::font, &UILabel::setFont),
        property("textColor", &UILabel::textColor, &UILabel::setTextColor),
        property("textAlignment", &UILabel::textAlignment, &UILabel::setTextAlignment),
        property("numberOfLines", &UILabel::numberOfLines, &UILabel::setNumberOfLines),
        property("preferredMaxLayoutWidth", &UILabel::preferredMaxLayoutWidth, &UILabel::setPreferredMaxLayoutWidth),
        property("highlighted", &UILabel::isHighlighted, &UILabel::setHighlighted),
    });
    return table;
}

// Text and appearance

void UILabel::setText(const QString &text)
{
    // Goes through the virtual setter, so a subclass that overrides it sees plain text too.
    setAttributedText(text);
}

void UILabel::setAttributedText(const AttributedString &text)
{
    if (text == text_)
        return;
    // Both properties read text_, so observers of either one are told.
    willChange("text");
    willChange("attributedText");
    text_ = text;
    didChange("attributedText");
    didChange("text");
    sizeChanged();
}

// The setters use the result to refresh even if the label's own value stays the same. If the font
// is already the new one but part of the text had another, the text still changes.
bool UILabel::changeAttributes(const std::function<void(TextAttributes &)> &change)
{
    const bool hadAttributes = text_.hasAttributes();
    if (hadAttributes)
        text_.changeAttributes(0, text_.length(), change);
    return hadAttributes;
}

void UILabel::setFont(const UIFont &font)
{
    // A separate statement, so that the attributes are changed whatever the comparison below
    // gives.
    const bool hadOthers = changeAttributes([](TextAttributes &attributes) { attributes.font.reset(); });
    if (change("font", font_, font) || hadOthers)
        sizeChanged();
}

QString UILabel::defaultAccessibilityLabel() const
{
    return spokenText(attributedText(), font());
}

void UILabel::setTextColor(const QColor &color)
{
    const bool hadOthers = changeAttributes([](TextAttributes &attributes) { attributes.color.reset(); });
    if (change("textColor", textColor_, color) || hadOthers)
        looksChanged();
}

void UILabel::setTextAlignment(TextAlignment alignment)
{
    const bool hadOthers = changeAttributes([alignment](TextAttributes &attributes) {
        if (attributes.paragraphStyle)
            attributes.paragraphStyle->alignment = alignment;
    });
    if (change("textAlignment", textAlignment_, alignment) || hadOthers)
        looksChanged();
}

void UILabel::setLineBreakMode(LineBreakMode mode)
{
    const bool hadOthers = changeAttributes([mode](TextAttributes &attributes) {
        if (attributes.paragraphStyle)
            attributes.paragraphStyle->lineBreakMode = mode;
    });
    // The exchange stores the mode and yields the old one. It stands first because || would skip
    // it if hadOthers were true.
    if (std::exchange(lineBreakMode_, mode) != mode || hadOthers)
        sizeChanged();
}

void UILabel::setNumberOfLines(int number)
{
    if (change("numberOfLines", numberOfLines_, number))
        sizeChanged();
}

void UILabel::setMinimumScaleFactor(double factor)
{
    minimumScaleFactor_ = factor;
    looksChanged();
}

void UILabel::setPreferredMaxLayoutWidth(double width)
{
    if (change("preferredMaxLayoutWidth", preferredMaxLayoutWidth_, width))
        sizeChanged();
}

void UILabel::setHighlighted(bool highlighted)
{
    if (change("highlighted", highlighted_, highlighted))
        looksChanged();
}

void UILabel::setHighlightedTextColor(const QColor &color)
{
    highlightedTextColor_ = color;
    looksChanged();
}

void UILabel::setShadowColor(const QColor &color)
{
    shadowColor_ = color;
    looksChanged();
}

void UILabel::setShadowOffset(const QPointF &offset)
{
    shadowOffset_ = offset;
    looksChanged();
}

void UILabel::looksChanged()
{
    // Needed for colours too, because the cached layout holds the text from visibleText() with its
    // shadow and colour attributes.
    painted_.reset();
    setNeedsDisplay();
}

void UILabel::sizeChanged()
{
    looksChanged();
    invalidateIntrinsicContentSize();
}

// Size

TextLayout UILabel::layoutIn(const QSizeF &size, int numberOfLines) const
{
    return {visibleText(),
            font_,
            {.width = size.width(),
             .height = size.height(),
             .numberOfLines = numberOfLines,
             .alignment = textAlignment_,
             .lineBreakMode = lineBreakMode_,
             .isRightToLeft = isRightToLeft(),
             .minimumScaleFactor = minimumScaleFactor_}};
}

QRectF UILabel::textRectForBounds(const QRectF &bounds, int numberOfLines) const
{
    const QSizeF size = layoutIn(bounds.size(), numberOfLines).pixelAlignedSize(UIScreen::main().scale());
    // Takes the smaller width and height, so the aligned size can't exceed the bounds.
    return {bounds.topLeft(), size.boundedTo(bounds.size())};
}

QSizeF UILabel::sizeIn(const QSizeF &size) const
{
    // A width or height of 0 or less means no limit.
    const double width = size.width() > 0 ? size.width() : TextBox::unlimited;
    const double height = size.height() > 0 ? size.height() : std::numeric_limits<double>::infinity();
    return textRectForBounds({0, 0, width, height}, numberOfLines_).size();
}

QSizeF UILabel::sizeThatFits(const QSizeF &size) const
{
    // A single line ignores the offered width and reports its full length. The offered height is
    // ignored for any number of lines.
    return sizeIn({numberOfLines_ == 1 ? 0 : size.width(), 0});
}

QSizeF UILabel::intrinsicContentSize() const
{
    return sizeIn({preferredMaxLayoutWidth_, 0});
}

std::optional<double> UILabel::intrinsicHeightForWidth(double width) const
{
    // There is nothing to compute if the text is a single line or the preferred width already
    // determines the wrapping.
    if (numberOfLines_ == 1 || preferredMaxLayoutWidth_ > 0)
        return {};
    return sizeIn({width, 0}).height();
}

std::optional<double> UILabel::firstBaselineFromTop() const
{
    if (text().isEmpty())
        return {};
    // Laid out without limits, so the baseline doesn't depend on the label's current bounds.
    return layoutIn({TextBox::unlimited, TextBox::unlimited}, numberOfLines_).firstBaseline();
}

double UILabel::lastBaselineFromBottom() const
{
    const TextLayout text = layoutIn({TextBox::unlimited, TextBox::unlimited}, numberOfLines_);
    return text.size().height() - text.lastBaseline();
}

// Painting

AttributedString UILabel::visibleText() const
{
    const bool changesColor = highlighted_ && highlightedTextColor_.isValid();
    // Avoids a copy where the text needs no edits. Text without attributes gets the highlighted
    // colour from drawTextInRect(), as the default colour for painting.
    if (!shadowColor_.isValid() && !(changesColor && text_.hasAttributes()))
        return text_;
    AttributedString text = text_;
    text.changeAttributes(0, text.length(), [&](TextAttributes &attributes) {
        if (shadowColor_.isValid())
            attributes.shadow = TextShadow{shadowOffset_, shadowColor_};
        // With its own colours removed, the text takes the highlighted colour passed to paint().
        if (changesColor)
            attributes.color.reset();
    });
    return text;
}

void UILabel::drawRect(QPainter &painter, const QRectF &rect)
{
    if (!text().isEmpty())
        drawTextInRect(painter, rect);
}

void UILabel::drawTextInRect(QPainter &painter, const QRectF &rect)
{
    // Size and direction are compared here because they can change without a call to
    // looksChanged().
    if (!painted_ || painted_->size != rect.size() || painted_->isRightToLeft != isRightToLeft()) {
        painted_ = {rect.size(), isRightToLeft(), layoutIn(rect.size(), numberOfLines_)};
        if (!painted_->layout.isWhole()) {
            // Rounding the frame to whole pixels may have taken part of one from the text.
            const double pixel = 1 / UIScreen::main().scale();
            // At scale 2 a pixel is 0.5 points, so a width of 100 is tried again as 100.5. The
            // wider layout is kept only if the text is then whole, and it stays cached under the
            // original size.
            if (const TextLayout wider = layoutIn(rect.size() + QSizeF(pixel, 0), numberOfLines_); wider.isWhole())
                painted_->layout = wider;
        }
    }
    const TextLayout &text = painted_->layout;
    // Centres the text vertically. For a single line of height 10 with a scale factor of 0.5 and
    // its baseline at 8, in a height of 30, the full height is 20 and the top becomes 5 + 8 = 13.
    // The baseline is then at 21, just where the unscaled line has it: 5 + 16.
    double top = (rect.height() - text.size().height()) / 2;
    // A line that was scaled down keeps its baseline, so that it stays aligned with its neighbours.
    if (text.numberOfLines() == 1)
        top = (rect.height() - text.size().height() / text.scaleFactor()) / 2
            + text.firstBaseline() * (1 / text.scaleFactor() - 1);
    // Without a valid highlighted colour the label keeps its text colour.
    const bool isHighlighted = highlighted_ && highlightedTextColor_.isValid();
    text.paint(painter, {rect.left(), rect.top() + top}, isHighlighted ? highlightedTextColor_ : textColor_);
}

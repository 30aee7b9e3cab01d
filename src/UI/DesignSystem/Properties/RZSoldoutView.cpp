/*
 * Draws a bordered stamp with a bold message and an optional second text below it, both centred.
 * The setters for text, width and font go through sizeChanged(), since each can affect the
 * measured size. sizeOf() measures the texts for both sizeThatFits() and layoutSubviews(), which
 * keeps the reported height and the placement in step.
 */
#include "UI/DesignSystem/Properties/RZSoldoutView.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QPainter>

#include <cmath>

static std::shared_ptr<UILabel> makeLabel()
{
    auto label = std::make_shared<UILabel>();
    label->setTextColor(resvanaRedColor());
    label->setTextAlignment(TextAlignment::Center);
    label->setNumberOfLines(2);
    return label;
}

RZSoldoutView::RZSoldoutView() : soldoutLabel_(makeLabel()), latestResvanaLabel_(makeLabel())
{
    showTranslation(*soldoutLabel_, "soldout_message");
    addSubview(soldoutLabel_);
    addSubview(latestResvanaLabel_);
    setPreferredFontSize(15);
    // Measured after the fonts are set; the view starts at the default width of 300.
    setBounds({QPointF(), sizeThatFits({})});
}

void RZSoldoutView::setLastReservationText(const QString &text)
{
    latestResvanaLabel_->setText(text);
    sizeChanged();
}

void RZSoldoutView::setPreferredLayoutWidth(double width)
{
    preferredLayoutWidth_ = width;
    sizeChanged();
}

void RZSoldoutView::setPreferredFontSize(double size)
{
    soldoutLabel_->setFont(UIFont::boldSystemFont(size));
    latestResvanaLabel_->setFont(UIFont::systemFont(size));
    sizeChanged();
}

void RZSoldoutView::setBackgroundColor(const QColor &color)
{
    // Only stored here; drawRect() fills the rounded shape with it, so a redraw is needed but no
    // layout.
    viewBackgroundColor_ = color;
    setNeedsDisplay();
}

void RZSoldoutView::sizeChanged()
{
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

QSizeF RZSoldoutView::sizeOf(const UILabel &label) const
{
    // An empty text counts as no height, which centres the message alone. The 10 leaves at least 5
    // on each side of a wrapped text.
    return label.text().isEmpty() ? QSizeF(0, 0) : label.sizeThatFits({preferredLayoutWidth_ - 10, 0});
}

QSizeF RZSoldoutView::sizeThatFits(const QSizeF &) const
{
    constexpr double margin = 6, minHeight = 54;
    // Two lines of 18 make 36 + 12 = 48, so the minimum of 54 applies; four make 84.
    const double texts = sizeOf(*soldoutLabel_).height() + sizeOf(*latestResvanaLabel_).height();
    return {preferredLayoutWidth_, std::max(texts + 2 * margin, minHeight)};
}

void RZSoldoutView::layoutSubviews()
{
    const QSizeF size = bounds().size(), above = sizeOf(*soldoutLabel_), below = sizeOf(*latestResvanaLabel_);
    const double top = std::floor((size.height() - above.height() - below.height()) / 2);
    soldoutLabel_->setFrame({{std::floor((size.width() - above.width()) / 2), top}, above});
    latestResvanaLabel_->setFrame({{std::floor((size.width() - below.width()) / 2), top + above.height()}, below});
}

void RZSoldoutView::drawRect(QPainter &painter, const QRectF &rect)
{
    painter.setPen(QPen(resvanaRedColor(), 2));
    painter.setBrush(viewBackgroundColor_);
    painter.drawRoundedRect(inset(rect, 2, 2), 5, 5);
}

#pragma once

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIView.h"

// Shows text. The label's font, colour and alignment are the defaults for attributed text.
class UILabel : public UIView
{
public:
    explicit UILabel(const QRectF &frame = {});
    const Fields &fields() const override;

    const QString &text() const { return text_.string(); }
    // Discards the attributes of the previous text.
    virtual void setText(const QString &text);
    const AttributedString &attributedText() const { return text_; }
    virtual void setAttributedText(const AttributedString &text);

    // These four apply to the whole text and override its existing attributes.
    const UIFont &font() const { return font_; }
    virtual void setFont(const UIFont &font);
    const QColor &textColor() const { return textColor_; }
    virtual void setTextColor(const QColor &color);
    TextAlignment textAlignment() const { return textAlignment_; }
    void setTextAlignment(TextAlignment alignment);
    LineBreakMode lineBreakMode() const { return lineBreakMode_; }
    void setLineBreakMode(LineBreakMode mode);

    // 0 means unlimited.
    int numberOfLines() const { return numberOfLines_; }
    void setNumberOfLines(int number);
    // How far the text may shrink to fit. With 1 it is truncated instead.
    double minimumScaleFactor() const { return minimumScaleFactor_; }
    void setMinimumScaleFactor(double factor);
    // The wrapping width for the intrinsic size. With 0 the constraints determine it.
    double preferredMaxLayoutWidth() const { return preferredMaxLayoutWidth_; }
    void setPreferredMaxLayoutWidth(double width);

    bool isHighlighted() const { return highlighted_; }
    void setHighlighted(bool highlighted);
    void setHighlightedTextColor(const QColor &color);
    const QColor &shadowColor() const { return shadowColor_; }
    void setShadowColor(const QColor &color);
    const QPointF &shadowOffset() const { return shadowOffset_; }
    void setShadowOffset(const QPointF &offset);

    // Override these two to add padding.
    virtual QRectF textRectForBounds(const QRectF &bounds, int numberOfLines) const;
    virtual void drawTextInRect(QPainter &painter, const QRectF &rect);

    QSizeF intrinsicContentSize() const override;
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    std::optional<double> firstBaselineFromTop() const override;
    double lastBaselineFromBottom() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitStaticText; }
    void textSizeDidChange() override { looksChanged(); }
    void languageDidChange() override { looksChanged(); } // Chinese characters depend on it

private:
    TextLayout layoutIn(const QSizeF &size, int numberOfLines) const;
    QSizeF sizeIn(const QSizeF &size) const;
    AttributedString visibleText() const;
    // Returns false if the text has no attributes.
    bool changeAttributes(const std::function<void(TextAttributes &)> &change);
    void looksChanged();
    void sizeChanged();

    AttributedString text_;
    UIFont font_;
    QColor textColor_{Qt::black};
    QColor highlightedTextColor_;
    QColor shadowColor_;
    QPointF shadowOffset_{0, -1};
    TextAlignment textAlignment_ = TextAlignment::Natural;
    LineBreakMode lineBreakMode_ = LineBreakMode::TruncatingTail;
    int numberOfLines_ = 1;
    double minimumScaleFactor_ = 1;
    double preferredMaxLayoutWidth_ = 0;
    bool highlighted_ = false;

    struct Painted
    {
        QSizeF size;
        bool isRightToLeft;
        TextLayout layout;
    };
    std::optional<Painted> painted_; // cached until the label changes
};

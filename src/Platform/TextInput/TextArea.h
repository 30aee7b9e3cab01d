#pragma once

#include "Platform/Text/TextLayout.h"
#include "Platform/TextInput/TextRange.h"
#include "Platform/Views/UIView.h"

// A text with its caret, or with what is selected in it. It stands in a field or a text view, which does the writing.
class TextArea : public UIView
{
public:
    struct Content
    {
        AttributedString text;
        UIFont font;
        QColor color{Qt::black};
        TextAlignment alignment = TextAlignment::Natural;
        LineBreakMode lineBreakMode = LineBreakMode::WordWrapping;
        int numberOfLines = 0;
        bool isRightToLeft = false;

        friend bool operator==(const Content &, const Content &) = default;
    };

    TextArea();

    const Content &content() const { return content_; }
    void setContent(const Content &content);
    void setSelection(const TextRange &selection);
    // Blinks there; empty shows none.
    void setCaret(const QRectF &place);

    const TextLayout &layout() const;
    QSizeF sizeIn(double width) const { return layoutIn(width).size(); }
    // Where the line around a position begins, and where a caret can stand last on it.
    TextRange lineAround(qsizetype position) const;
    // The position above (-1) or below (1) another one; the text's beginning or end where there is no such line.
    qsizetype positionOnLine(int linesAway, qsizetype position) const;

    void drawRect(QPainter &painter, const QRectF &rect) override;
    void tintColorDidChange() override;

private:
    TextLayout layoutIn(double width) const;

    Content content_;
    TextRange selection_;
    std::shared_ptr<CALayer> caret_;
    Subscription blinking_;
    mutable std::optional<TextLayout> layout_; // in the present width
    mutable double layoutWidth_ = 0;
};

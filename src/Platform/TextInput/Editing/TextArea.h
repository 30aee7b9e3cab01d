#pragma once

#include "Platform/Text/TextLayout.h"
#include "Platform/TextInput/Editing/TextRange.h"
#include "Platform/Views/UIView.h"

// Draws text with its caret or selection. The enclosing text field or text view handles editing.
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
    // An empty rectangle hides the caret.
    void setCaret(const QRectF &place);

    const TextLayout &layout() const;
    QSizeF sizeIn(double width) const { return layoutIn(width).size(); }
    // The range from the start of the position's line to its last caret position.
    TextRange lineAround(qsizetype position) const;
    // The position one line above (-1) or below (1); the start or end of the text if there is no such line.
    qsizetype positionOnLine(int linesAway, qsizetype position) const;

    void drawRect(QPainter &painter, const QRectF &rect) override;
    void tintColorDidChange() override;

protected:
    void textSizeDidChange() override { layout_.reset(); }

private:
    TextLayout layoutIn(double width) const;

    Content content_;
    TextRange selection_;
    std::shared_ptr<CALayer> caret_;
    Subscription blinking_;
    mutable std::optional<TextLayout> layout_; // cached for the current width
    mutable double layoutWidth_ = 0;
};

#pragma once

#include "Platform/Text/ParagraphStyle.h"
#include "Platform/Text/UIFont.h"

#include <QColor>
#include <QImage>
#include <QPointF>
#include <QRectF>

struct TextShadow
{
    QPointF offset;
    QColor color = QColor(0, 0, 0, 85);

    friend bool operator==(const TextShadow &, const TextShadow &) = default;
};

// An image that stands in the text in place of a character.
struct TextAttachment
{
    QImage image;
    // The origin is the lower left corner, seen from the baseline. Empty: the image's own size.
    QRectF bounds = {};

    QSizeF size() const { return bounds.isEmpty() ? image.deviceIndependentSize() : bounds.size(); }

    friend bool operator==(const TextAttachment &, const TextAttachment &) = default;
};

// How a stretch of text looks. What is absent comes from whoever shows the text.
struct TextAttributes
{
    std::optional<UIFont> font = {};
    std::optional<QColor> color = {};
    std::optional<QColor> backgroundColor = {};
    std::optional<ParagraphStyle> paragraphStyle = {};
    std::optional<double> kerning = {};
    std::optional<double> baselineOffset = {};
    std::optional<bool> underline = {};
    std::optional<QColor> underlineColor = {};
    std::optional<bool> strikethrough = {};
    std::optional<QColor> strikethroughColor = {};
    std::optional<TextShadow> shadow = {};
    std::optional<QString> link = {};
    std::optional<TextAttachment> attachment = {};
    // Sets the characters in this direction, whatever their own is.
    std::optional<WritingDirection> writingDirection = {};

    // Takes over what the other ones say.
    void merge(const TextAttributes &others);

    friend bool operator==(const TextAttributes &, const TextAttributes &) = default;
};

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

// An inline image that replaces a character.
struct TextAttachment
{
    QImage image;
    // The origin is the lower left corner, relative to the baseline. If empty, the image's size is used.
    QRectF bounds = {};

    QSizeF size() const { return bounds.isEmpty() ? image.deviceIndependentSize() : bounds.size(); }

    friend bool operator==(const TextAttachment &, const TextAttachment &) = default;
};

// The attributes of a range of text. Unset attributes come from the view that shows it.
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
    // Overrides the characters' own direction.
    std::optional<WritingDirection> writingDirection = {};

    // Overwrites the attributes that are set in `others`.
    void merge(const TextAttributes &others);

    friend bool operator==(const TextAttributes &, const TextAttributes &) = default;
};

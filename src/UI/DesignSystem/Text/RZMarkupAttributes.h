#pragma once

#include "Platform/Text/TextAttributes.h"

// The text attributes inside one markup element. Bold and italic also apply to fonts set later.
class RZMarkupAttributes
{
public:
    explicit RZMarkupAttributes(const TextAttributes &attributes = {}) : attributes_(attributes) {}

    const TextAttributes &attributes() const { return attributes_; }
    void setForegroundColor(const std::optional<QColor> &color) { attributes_.color = color; }
    void setLink(const std::optional<QString> &link) { attributes_.link = link; }
    void setFont(const std::optional<UIFont> &font) { attributes_.font = font; }

    bool isBold() const { return isBold_; }
    void setBold(bool bold);
    bool isItalic() const { return isItalic_; }
    void setItalic(bool italic);
    // An empty name keeps the face and a zero size keeps the size. An unknown face clears the font.
    void setFontWithName(const QString &name, double size);

private:
    void applyTraits();

    TextAttributes attributes_;
    bool isBold_ = false;
    bool isItalic_ = false;
};

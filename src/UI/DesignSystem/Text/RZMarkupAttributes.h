#pragma once

#include "Platform/Text/TextAttributes.h"

// How a text looks within one element of markup. Its font follows bold and italic, whichever font is set later.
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
    // Without a name the face stays, without a size the size does. An unknown face leaves the text without a font.
    void setFontWithName(const QString &name, double size);

private:
    void applyTraits();

    TextAttributes attributes_;
    bool isBold_ = false;
    bool isItalic_ = false;
};

#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/AttributedString.h"

// A text on a small coloured pill, to stand in a line of text. It is drawn once.
class RZPopularDestinationBadgeProvider
{
public:
    // The background colour of the attributes is that of the pill.
    RZPopularDestinationBadgeProvider(const TextAttributes &attributes, double cornerRadius,
                                      const UIEdgeInsets &padding, const QString &text);

    const AttributedString &attributedString() const;

private:
    AttributedString generate() const;

    const TextAttributes attributes_;
    const double cornerRadius_;
    const UIEdgeInsets padding_;
    const QString text_;
    mutable AttributedString attributedString_; // made when asked for
};

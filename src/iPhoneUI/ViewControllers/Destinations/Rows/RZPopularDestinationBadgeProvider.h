#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/AttributedString.h"

// An inline badge: text on a small coloured pill, rendered once.
class RZPopularDestinationBadgeProvider
{
public:
    // The attributes' background colour fills the pill.
    RZPopularDestinationBadgeProvider(const TextAttributes &attributes, double cornerRadius,
                                      const UIEdgeInsets &padding, const QString &text);

    const AttributedString &attributedString() const;

private:
    AttributedString generate() const;

    const TextAttributes attributes_;
    const double cornerRadius_;
    const UIEdgeInsets padding_;
    const QString text_;
    mutable AttributedString attributedString_; // created lazily
};

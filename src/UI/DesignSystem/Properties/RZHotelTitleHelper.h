#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Writes a property's name with its stars and marks. Whoever uses it changes what differs from the usual:
//
//     RZHotelTitleHelper title(hotel, resvanaBody());
//     title.showHotelName = false;
//     label->setAttributedText(title.attributedString());
class RZHotelTitleHelper
{
public:
    // The property has to outlive it.
    RZHotelTitleHelper(const Hotel &hotel, const UIFont &font);

    AttributedString attributedString() const;

    enum class Prefix { Space, NoBreakSpace, LineBreak, None };
    enum class ElementsOrder { RatingFirst, BadgesFirst };

    UIFont font;
    QColor foregroundColor;
    bool showHotelName = true;
    bool showRating;   // when it has any stars
    bool showThumbsUp; // for preferred properties
    double ratingSize, thumbsUpSize = 16;
    double thumbsUpBaseLineOffset = 0, lumaroBaseLineOffset = 0, dealsBaseLineOffset = 0;
    QImage lumaroImage, dealsImage; // shown when there are any
    Prefix ratingPrefix = Prefix::Space, thumbsUpPrefix = Prefix::NoBreakSpace, lumaroPrefix = Prefix::NoBreakSpace;
    ElementsOrder elementsOrder = ElementsOrder::RatingFirst;

private:
    void appendRating(AttributedString &title) const;
    void appendBadges(AttributedString &title) const;

    const Hotel &hotel_;
};

// The stars alone; empty without any.
AttributedString ratingAttributedStringForHotel(const Hotel &hotel, double size);

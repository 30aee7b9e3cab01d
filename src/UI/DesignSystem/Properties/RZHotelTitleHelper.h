#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Formats a property name with its stars and icons. Override the defaults as needed:
//
//     RZHotelTitleHelper title(hotel, resvanaBody());
//     title.showHotelName = false;
//     label->setAttributedText(title.attributedString());
class RZHotelTitleHelper
{
public:
    // The hotel must outlive the helper.
    RZHotelTitleHelper(const Hotel &hotel, const UIFont &font);

    AttributedString attributedString() const;

    enum class Prefix { Space, NoBreakSpace, LineBreak, None };
    enum class ElementsOrder { RatingFirst, BadgesFirst };

    UIFont font;
    QColor foregroundColor;
    bool showHotelName = true;
    bool showRating;   // if it has a rating
    bool showThumbsUp; // for preferred properties
    double ratingSize, thumbsUpSize = 16;
    double thumbsUpBaseLineOffset = 0, lumaroBaseLineOffset = 0, dealsBaseLineOffset = 0;
    QImage lumaroImage, dealsImage; // shown if not null
    Prefix ratingPrefix = Prefix::Space, thumbsUpPrefix = Prefix::NoBreakSpace, lumaroPrefix = Prefix::NoBreakSpace;
    ElementsOrder elementsOrder = ElementsOrder::RatingFirst;

private:
    void appendRating(AttributedString &title) const;
    void appendBadges(AttributedString &title) const;

    const Hotel &hotel_;
};

// Only the stars; empty if there are none.
AttributedString ratingAttributedStringForHotel(const Hotel &hotel, double size);

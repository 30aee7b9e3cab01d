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
    bool showRating;                  // if it has a rating
    bool showThumbsUp;                // for preferred properties
    bool showStarRatingTitle = false; // words instead of stars, where the property's country allows it
    bool showBusinessBookersLogo = false, showLumaro = false, showDeals = false;
    double ratingSize, thumbsUpSize = 16, businessBookersLogoSize = 15, lumaroSize;
    double businessBookersLogoLineOffset;
    double thumbsUpBaseLineOffset = 0, lumaroBaseLineOffset = 0, dealsBaseLineOffset = 0;
    double lineSpacing = 0; // at least; shifted elements need more
    QImage lumaroImage;     // defaults to the programme's mark
    QImage dealsImage;
    Prefix ratingPrefix = Prefix::Space, thumbsUpPrefix = Prefix::NoBreakSpace, lumaroPrefix = Prefix::NoBreakSpace;
    ElementsOrder elementsOrder = ElementsOrder::RatingFirst;

private:
    AttributedString name() const;
    void appendRating(AttributedString &title) const;
    void appendBadges(AttributedString &title) const;
    bool showsRatingInWords() const;
    AttributedString ratingInWords() const;
    void correctStringHeight(AttributedString &title) const;

    const Hotel &hotel_;
};

// Only the stars; empty if there are none.
AttributedString ratingAttributedStringForHotel(const Hotel &hotel, double size);

// A rating out of five, built from the given parts. Without an empty part, the rest isn't filled.
AttributedString ratingStringWithValue(double value, const AttributedString &joiner, const AttributedString &full,
                                       const AttributedString &half, const AttributedString &empty = {});

#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;
class RZInsetLabel;
class UILabel;
class UIView;
class URLImageView;

// What the tablet's wide and narrow property cells have in common.

// Hides the label if the text is empty.
void showText(UILabel &label, AttributedString text, bool inWhite = false);
// "Check-in from 14:00 until 22:00" with bold times; empty if the property has no message or is sold out.
AttributedString attributedCheckInStringForHotel(const Hotel &hotel, double fontSize, const QColor &color);
// "3 nights from €210", in red when little time or few rooms are left. Empty without a price.
AttributedString cardPriceText(const Hotel &hotel);

std::shared_ptr<URLImageView> makeHotelPhotoView();
void showHotelPhoto(URLImageView &view, const Hotel &hotel);
std::shared_ptr<UIView> makeFavoriteRibbon();
// For the property's position in the results, which its pin on the map shows too.
std::shared_ptr<RZInsetLabel> makeRowCounterLabel();

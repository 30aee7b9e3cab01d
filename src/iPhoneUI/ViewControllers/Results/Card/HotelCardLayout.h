#pragma once

#include "iPhoneUI/ViewControllers/Results/Card/HotelCardContent.h"

// The frames on a result card, with left meaning leading. Used for both the row height and the card's layout. Text
// measurements are cached.
class HotelCardLayout
{
public:
    static constexpr double margin = 5, thumbnailSide = 90, distanceHeight = 25;

    HotelCardLayout(const HotelCardContent &content, double width);

    // Empty if there is no text.
    const QRectF &operator[](HotelCardText text) const { return texts_[size_t(text)]; }
    QRectF photo, favoriteCorner, noCreditCard, saleTag;
    double height;

    static void purge();

private:
    void placeColumn(const HotelCardContent &content);
    void placeBelow(const HotelCardContent &content);
    void placePhoto(const HotelCardContent &content);
    // Each returns the y position for the next element.
    double placeInColumn(const HotelCardContent &content, HotelCardText text, double top, double width);
    double placeAtEnd(const HotelCardContent &content, HotelCardText text, double top);

    QRectF &at(HotelCardText text) { return texts_[size_t(text)]; }

    std::array<QRectF, hotelCardTextCount> texts_;
    double width_;
    double columnEnd_ = 0;
};

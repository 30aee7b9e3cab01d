#pragma once

#include "Platform/Text/TextAttributes.h"

class RZRoomBlock;

// The text styles of an offer. Selected offers and flash deals are shown on a dark background.
class RZRoomBlockStringStyle
{
public:
    explicit RZRoomBlockStringStyle(bool isOnDarkBackground = false) : isDark_(isOnDarkBackground) {}
    static RZRoomBlockStringStyle forRoom(const RZRoomBlock &room);
    static bool showFlashDealStyleForRoom(const RZRoomBlock &room);

    bool usesAlternateStyle() const { return isDark_; }

    TextAttributes title() const;
    TextAttributes adultOccupancy() const { return occupancy(13); }
    TextAttributes childOccupancy() const { return occupancy(11); }
    TextAttributes alert() const;
    TextAttributes basic() const;    // unfavourable traits and discounts
    TextAttributes accented() const; // favourable traits and meals

private:
    TextAttributes occupancy(double size) const;
    QColor whiteOr(const QColor &color) const { return isDark_ ? Qt::white : color; }

    bool isDark_;
};

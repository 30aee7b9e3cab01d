/*
 * Picks a named image by testing the flags in order of precedence. Outside the results only
 * availability counts; within them a heart beats a number, and a number beats the plain dot.
 * Selection chooses the second name of each pair.
 */
#include "UI/Maps/Pins/RZSRMapIconsProvider.h"

UIImage RZSRMapIconsProvider::image() const
{
    const auto either = [this](const char *normalName, const char *selectedName) {
        return UIImage::named(selected ? selectedName : normalName);
    };
    if (!presentInSR && roomsAvailable)
        return either("pin_dot_empty", "pin_hotel_small_sel");
    if (!presentInSR)
        return either("pin_geo_unavailable", "pin_hotel_small_gray");
    if (heart)
        return either("pin_favorite", "pin_favorite_sel");
    if (numbered)
        return either("pin_hotel_empty", "pin_hotel_empty_sell");
    return either("pin_dot", "pin_hotel_small_sel");
}

/*
 * Turns a stay into styled text: its hotel's name in navy, or its nights and rooms from marked-up
 * text.
 */
#include "UI/DesignSystem/Properties/ResvanaAttributedTexts.h"

#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"

AttributedString hotelNameAndStarsStr(const Resvana &stay)
{
    return attributedHotelNameStringWithTextColor(orEmpty(stay.hotel()), resvanaNavyBlueColor(), resvanaTitle());
}

AttributedString nightsAndRoomsUpToGuestsAttributedString(const Resvana &stay, const TextAttributes &normal,
                                                          const TextAttributes &bold)
{
    // The empty tag styles the text outside any tag; the caller's bold style covers what stands
    // between b tags.
    return attributedStringWithString(nightsAndRoomsUpToGuestsMarkup(stay), {{"", normal}, {"b", bold}});
}

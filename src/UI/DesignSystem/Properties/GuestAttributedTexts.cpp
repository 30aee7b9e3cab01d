/*
 * Shows the numbers of adults and children by marking up two icons with tags and giving each tag
 * its own font.
 */
#include "UI/DesignSystem/Properties/GuestAttributedTexts.h"

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"

AttributedString numberOfGuestsAttributedIconsText(const RZGuestInfo &guests, const UIFont &font, const QColor &color)
{
    // Both tags hold the same icon name, so only the font size, 17 or 11, tells adults from
    // children.
    return attributedStringWithString(QString("<i>ricon-occupancy</i>x%1 <ii>ricon-occupancy</ii>x%2")
                                          .arg(guests.adultsCount())
                                          .arg(guests.childrenCount()),
                                      {
                                          {"", {.font = font, .color = color}},
                                          {"i", {.font = resvanaFontWithSize(17)}},
                                          {"ii", {.font = resvanaFontWithSize(11)}},
                                      });
}

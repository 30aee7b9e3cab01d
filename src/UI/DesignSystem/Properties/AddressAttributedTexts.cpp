/*
 * Pairs an address's name, or its town and country, with the font and colour for one place of use.
 * Titles are navy blue and separate subtitles grey. The town and country come from one helper, so
 * their wording is the same in cells and annotations.
 */
#include "UI/DesignSystem/Properties/AddressAttributedTexts.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Localization/Strings/LocationsStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static QString townAndCountry(const Address &address)
{
    return localizedIosBbAddressSearchLocationAddress(address.locality(), address.country());
}

AttributedString attributedCellTitle(const Address &address)
{
    return {address.name(), {.font = resvanaBoldParagraph(), .color = resvanaNavyBlueColor()}};
}

AttributedString attributedCellSubtitle(const Address &address)
{
    return {townAndCountry(address), {.font = resvanaBodySmallerLight(), .color = resvanaGrayColor()}};
}

AttributedString attributedAnnotationTitle(const Address &address)
{
    return {address.name(), {.font = resvanaBody(), .color = resvanaNavyBlueColor()}};
}

AttributedString attributedAnnotationSubtitle(const Address &address)
{
    return {townAndCountry(address), {.font = resvanaBodySmallLight(), .color = resvanaGrayColor()}};
}

AttributedString attributedLocationCellTitle(const Address &address)
{
    // Both lines share one style, so the town and country are navy blue here and not grey as in
    // the separate subtitles.
    return {address.name() + '\n' + townAndCountry(address), {.font = resvanaBody(), .color = resvanaNavyBlueColor()}};
}

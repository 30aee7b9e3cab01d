/*
 * Turns a recent search into the two texts of its row and chooses their fonts and colours. The
 * texts are built once in the constructor, while the static style functions ask the experiment on
 * each call.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchViewModel.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearch.h"

// The search's location must not be null, as it is read without a check.
RZDisambiguationRecentSearchViewModel::RZDisambiguationRecentSearchViewModel(const RZDisambiguationRecentSearch &search)
    : formattedTitle_(search.location->string())
{
    const auto &options = search.searchOptions;
    // Leaves the subtitle at its initial value from the class definition.
    if (!options)
        return;
    const RZGuestInfo &guests = options->guestInfo();
    formattedSubtitle_ = datesInDisplayFormat(options->checkin(), options->checkout()) + listSeparator()
        + pluralizedStringForTag("ios_sr_group_plurals_adults", guests.adultsCount());
    // Zero children add nothing. Otherwise their text follows the adults after a space, not after
    // a list separator.
    if (const int children = guests.childrenCount())
        formattedSubtitle_ += ' ' + pluralizedStringForTag("ios_group_search_recommended_children", children);
}

static bool consistencyExperimentEnabled()
{
    // Variant 2 alone changes the styles; other values keep the usual ones.
    return mergeWithRecentSearchExperiment().trackVariant() == 2;
}

UIFont RZDisambiguationRecentSearchViewModel::titleFont()
{
    return consistencyExperimentEnabled() ? resvanaSubtitleLight() : resvanaBoldParagraph();
}

QColor RZDisambiguationRecentSearchViewModel::titleColor()
{
    return consistencyExperimentEnabled() ? resvanaGrayColor01() : resvanaNavyBlueColor();
}

UIFont RZDisambiguationRecentSearchViewModel::subtitleFont()
{
    return consistencyExperimentEnabled() ? resvanaBody() : resvanaBodySmallerLight();
}

QColor RZDisambiguationRecentSearchViewModel::subtitleColor()
{
    return resvanaGrayColor();
}

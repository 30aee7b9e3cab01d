#include "iPhoneUI/ViewControllers/Destinations/DestinationSuggestions.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/RZKReverseGeocoderCache.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "FoundationExtensions/Sequences.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"

using Locations = DestinationSuggestions::Locations;

// What can be seen already keeps its place, so that no finger meets another destination than the one it went for.
static Locations following(const Locations &shown, Locations found)
{
    Locations places;
    for (const auto &place : shown) {
        const auto same = std::ranges::find(found, place->ufiWithType(), &Location::ufiWithType);
        if (same != found.end()) {
            places.push_back(*same);
            found.erase(same);
        }
    }
    places.insert(places.end(), found.begin(), found.end());
    return places;
}

int DestinationSuggestions::minimumLength()
{
    return RZCJKMarketsHelper::CJKSearchShowResults() ? 1 : 2;
}

bool DestinationSuggestions::isForProperty() const
{
    return text_.contains(translatedStringForTag("hotel"), Qt::CaseInsensitive);
}

void DestinationSuggestions::find(const QString &text)
{
    constexpr size_t mostKnown = 5;
    cancel();
    text_ = text;
    search_.setSearchString(removeLowercaseExperiment().trackVariant() == 0 ? text.toLower() : text);
    const auto answer = answers_.constFind(search_.searchString());
    if (answer != answers_.cend()) {
        destinations_ = *answer;
        return;
    }
    const auto known = KnownCities::instance().beginningWith(text, mostKnown);
    destinations_.assign(known.begin(), known.end());
    isSearching_ = true;
    search_.start();
}

void DestinationSuggestions::cancel()
{
    search_.cancel();
    isSearching_ = false;
    text_.clear();
}

void DestinationSuggestions::searchLocationReturnedWithResults(LocationSearch &search, const Locations &results)
{
    const Locations places = following(destinations_, results);
    if (places.empty())
        findAddresses();
    else
        answers_.insert(search.searchString(), places);
    finish(places);
}

// What the device knows is better than nothing.
void DestinationSuggestions::searchLocationFailedWithError(LocationSearch &, const Error &)
{
    if (destinations_.empty())
        findAddresses();
    finish(destinations_);
}

void DestinationSuggestions::finish(const Locations &destinations)
{
    isSearching_ = false;
    destinations_ = destinations;
    changed_();
}

void DestinationSuggestions::findAddresses()
{
    RZKReverseGeocoderCache::sharedInstance().reverseGeocodeAddressString(
        text_,
        [self = Weak<DestinationSuggestions>(this), text = text_](const std::vector<CLPlacemark> &placemarks,
                                                                  const Error &) {
            if (!self || self->text_ != text || placemarks.empty())
                return;
            const auto addresses = mapped(placemarks, Address::withPlacemark);
            self->finish({addresses.begin(), addresses.end()});
        });
}

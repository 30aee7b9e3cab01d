#include "iPhoneUI/ViewControllers/Destinations/DestinationSuggestions.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/RZKReverseGeocoderCache.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Tracking/RKKPITimer.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"

using Locations = DestinationSuggestions::Locations;

static const QString suggestionsTimer = QStringLiteral("timer_disambiguation_search_loading");

static Locations knownCitiesBeginningWith(const QString &text)
{
    constexpr size_t mostKnown = 5;
    const auto known = KnownCities::instance().beginningWith(text, mostKnown);
    return {known.begin(), known.end()};
}

int DestinationSuggestions::minimumLength()
{
    return RZCJKMarketsHelper::CJKSearchShowResults() ? 1 : 2;
}

// The row suggests other spellings of a place, which doesn't help in a list of hotels with that name.
bool DestinationSuggestions::showsNotFoundRow() const
{
    return !isSearching_
        && (hasFoundNothing_ || !search_.searchString().contains(translatedStringForTag("hotel").toLower()));
}

void DestinationSuggestions::find(const QString &text)
{
    cancel();
    text_ = text;
    search_.setSearchString(removeLowercaseExperiment().trackVariant() == 0 ? text.toLower() : text);
    const auto answer = answers_.constFind(search_.searchString());
    if (answer != answers_.cend()) {
        destinations_ = *answer;
        return;
    }
    destinations_ = knownCitiesBeginningWith(text);
    isSearching_ = true;
    RKKPITimer::sharedKPITimer().startTimingKPI(suggestionsTimer);
    search_.start();
}

void DestinationSuggestions::cancel()
{
    search_.cancel();
    isSearching_ = false;
    hasFoundNothing_ = false;
    text_.clear();
}

void DestinationSuggestions::searchLocationReturnedWithResults(LocationSearch &search, const Locations &results)
{
    RKKPITimer::sharedKPITimer().stopTimingKPI(suggestionsTimer);
    hasFoundNothing_ = results.empty();
    finish(results);
    if (results.empty())
        findAddresses();
    else
        answers_.insert(search.searchString(), results);
}

// Falls back to the locally known cities, which may have finished loading since the text was typed.
void DestinationSuggestions::searchLocationFailedWithError(LocationSearch &, const Error &)
{
    RKKPITimer::sharedKPITimer().stopTimingKPI(suggestionsTimer);
    hasFoundNothing_ = true;
    finish(knownCitiesBeginningWith(text_));
    findAddresses();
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
        text_, guarded(this, [this, text = text_](const std::vector<CLPlacemark> &placemarks, const Error &) {
            if (text_ != text || placemarks.empty())
                return;
            Locations places = destinations_;
            std::ranges::transform(placemarks, std::back_inserter(places), Address::withPlacemark);
            std::erase(places, nullptr); // placemarks that make no address
            finish(places);
        }));
}

/*
 * Filters a guide's places by the selected options and sorts them by distance from the preferred
 * origin. Changes of the selection or the origin end in apply, which builds filteredPlaces_ anew
 * from the constant places_ and announces it to observers. The preferred origin lies in the user
 * defaults, so a choice made in one list reaches the others too. landmarksFilter and
 * restaurantsFilter supply the places and options for two kinds of list.
 */
#include "Core/Guides/Lists/GuidePlaceFilter.h"

#include "Core/Guides/Places/GuidePrices.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Platform/Foundation/Fields.h"

#include <algorithm>

GuidePlaceFilter::GuidePlaceFilter(const CityGuide &guide, Places places, std::vector<Option> options, Order order)
    : guide_(guide), places_(std::move(places)), options_(std::move(options)), order_(order),
      selected_(options_.size(), true)
{
    // The stored choice may stem from another city. If the user's position can't serve here, the
    // choice goes back to the stay, so that isSortedFromOwnPosition agrees with the order shown.
    // This comes before the subscription, so the one apply below is enough.
    if (!ownOrigin(guide_))
        setPrefersOwnOrigin(false);
    apply();
    originChanges_ = observePreferredOrigin([this] { apply(); });
}

const Fields &GuidePlaceFilter::fields() const
{
    static const Fields table = Object::fields().with({observable("filteredPlaces")});
    return table;
}

void GuidePlaceFilter::setSelected(size_t option, bool isSelected)
{
    // The index must be less than options().size(); it isn't checked.
    selected_[option] = isSelected;
    apply();
}

bool GuidePlaceFilter::isEverythingSelected() const
{
    // Also true if there are no options, as none is then deselected.
    return std::ranges::find(selected_, false) == selected_.end();
}

void GuidePlaceFilter::setEverythingSelected(bool isSelected)
{
    selected_.assign(selected_.size(), isSelected);
    apply();
}

bool GuidePlaceFilter::sortFromOwnPosition()
{
    if (!ownOrigin(guide_))
        return false;
    setPrefersOwnOrigin(true);
    // Called directly as well, because the choice may already have been the user's position, and
    // the user may have moved since.
    apply();
    return true;
}

bool GuidePlaceFilter::passes(const RZGuideLocation &place) const
{
    for (size_t option = 0; option < options_.size(); ++option) {
        // One selected match is enough: a landmark with the themes "food" and "shopping" stays
        // while either option is selected. With nothing selected, nothing passes.
        if (selected_[option] && options_[option].matches(place))
            return true;
    }
    return false;
}

void GuidePlaceFilter::apply()
{
    // Taken once, so that all places are measured from the same point.
    const GuideOrigin from = origin();
    // Opening hours count only during the stay. Otherwise isClosed is false for every place and
    // distance alone decides.
    const bool comparesHours = order_ == Order::OpenPlacesThenDistance && guide_.resvana && guide_.resvana->isCurrent();
    struct Ranked
    {
        bool isClosed;
        int metres;
        Places::value_type place;
    };
    std::vector<Ranked> ranked;
    for (const auto &place : places_) {
        if (passes(*place))
            ranked.push_back(
                {comparesHours && !checkIsOpen(place->denormalizedOpeningHours), from.metresTo(*place), place});
    }
    // Pairs compare isClosed first, and false precedes true: an open place at 900 m, (false, 900),
    // comes before a closed one at 100 m, (true, 100). Equal pairs keep the order of places_.
    std::ranges::stable_sort(ranked, {}, [](const Ranked &each) { return std::pair(each.isClosed, each.metres); });

    // Observers are told before and after, so the list must change only between these two calls.
    willChange("filteredPlaces");
    filteredPlaces_.clear();
    for (const Ranked &each : ranked)
        filteredPlaces_.push_back(each.place);
    didChange("filteredPlaces");
}

static GuidePlaceFilter::Option themesOption(TranslationTag title, const QStringList &themes)
{
    return {title, [themes](const RZGuideLocation &place) {
                // The cast is unchecked, so these options fit only a list of landmarks. The themes
                // are captured by value because the option outlives this call.
                return std::ranges::any_of(static_cast<const RZGuideLandmark &>(place).themes,
                                           [&](const GuideTheme &theme) { return themes.contains(theme.id); });
            }};
}

std::shared_ptr<GuidePlaceFilter> landmarksFilter(const CityGuide &guide)
{
    const auto &landmarks = guide.content->landmarks;
    return std::make_shared<GuidePlaceFilter>(
        guide, GuidePlaceFilter::Places(landmarks.begin(), landmarks.end()),
        std::vector{
            themesOption("ios_explorer_attractions_museums"_tag, {"arts_and_museum", "historic", "culture"}),
            themesOption("ios_explorer_attractions_sights"_tag, {"sightseeing"}),
            themesOption("ios_explorer_attractions_romantic"_tag, {"outdoor_or_nature", "romance"}),
            themesOption("ios_explorer_attractions_entertainment"_tag,
                         {"bar_life", "cafe_culture", "food", "nightlife"}),
            themesOption("ios_explorer_attractions_other"_tag, {"alternative_culture", "shopping"}),
        });
}

std::shared_ptr<GuidePlaceFilter> restaurantsFilter(const CityGuide &guide)
{
    // Asked once, so that the price levels, their titles and the list of places belong to the same
    // source.
    const bool isFoursquare = hasFoursquareRestaurants(guide);
    std::vector<GuidePlaceFilter::Option> options;
    for (const GuidePriceRange range : {GuidePriceRange::CheapEat, GuidePriceRange::MidRange,
                                        GuidePriceRange::MidRangeHigh, GuidePriceRange::Pricey}) {
        // Without Foursquare's restaurants there are three options instead of four.
        if (range != GuidePriceRange::MidRangeHigh || isFoursquare)
            options.push_back({titleOfPriceRange(range, isFoursquare), [range](const RZGuideLocation &place) {
                                   return static_cast<const RZGuideRestaurant &>(place).priceRange == range;
                               }});
    }
    const GuideContent &content = *guide.content;
    const auto places = [](const auto &list) { return GuidePlaceFilter::Places(list.begin(), list.end()); };
    return std::make_shared<GuidePlaceFilter>(
        guide, isFoursquare ? places(content.foursquareRestaurants) : places(content.restaurants), std::move(options),
        GuidePlaceFilter::Order::OpenPlacesThenDistance);
}

bool hasFoursquareRestaurants(const CityGuide &guide)
{
    // Having the restaurants isn't enough: if Foursquare's content shouldn't be shown, the filter
    // takes the guide's other restaurants.
    return !guide.content->foursquareRestaurants.empty() && shouldShowFoursquareContent();
}

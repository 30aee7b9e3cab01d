#pragma once

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Localization/TranslationTag.h"

// Which places of a list are shown, and in which order: the nearest first. Main thread only.
class GuidePlaceFilter : public Object
{
public:
    using Places = GuidePlaces<RZGuideLocation>;
    struct Option
    {
        TranslationTag title;
        std::function<bool(const RZGuideLocation &place)> matches;
    };
    enum class Order { Distance, OpenPlacesThenDistance };

    // All options are selected at first. A place that matches none of them is never shown.
    GuidePlaceFilter(const CityGuide &guide, Places places, std::vector<Option> options, Order order = Order::Distance);
    const Fields &fields() const override;

    // Observable as "filteredPlaces".
    const Places &filteredPlaces() const { return filteredPlaces_; }

    const std::vector<Option> &options() const { return options_; }
    bool isSelected(size_t option) const { return selected_[option]; }
    void setSelected(size_t option, bool isSelected);
    bool isEverythingSelected() const;
    void setEverythingSelected(bool isSelected);

    bool isSortedFromOwnPosition() const { return prefersOwnOrigin(); }
    // False if the user's position isn't known or lies outside the city.
    bool sortFromOwnPosition();
    void sortFromStay() { setPrefersOwnOrigin(false); }
    GuideOrigin origin() const { return preferredOrigin(guide_); }
    GuideOrigin::Kind stayOriginKind() const { return stayOrigin(guide_).kind; }
    // Again, when the user may have moved.
    void apply();

private:
    bool passes(const RZGuideLocation &place) const;

    const CityGuide guide_;
    const Places places_;
    const std::vector<Option> options_;
    const Order order_;
    std::vector<bool> selected_;
    Places filteredPlaces_;
    Subscription originChanges_;
};

std::shared_ptr<GuidePlaceFilter> landmarksFilter(const CityGuide &guide);
std::shared_ptr<GuidePlaceFilter> restaurantsFilter(const CityGuide &guide);

// Whether the guide's restaurants come from Foursquare, which has one more price level.
bool hasFoursquareRestaurants(const CityGuide &guide);

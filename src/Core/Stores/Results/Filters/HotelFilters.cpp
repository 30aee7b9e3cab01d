/*
 * Combines the single filters into one decision for a property and one notification for an
 * operation. The filters report changes through their observable fields to filterDidChange(),
 * which calls the owner at once or, within changeTogether(), only notes that something changed.
 * relevant() asks the active filters one by one but keeps the price apart, because a price only
 * counts for a room that meets the terms of all groups together.
 */
#include "Core/Stores/Results/Filters/HotelFilters.h"

#include "Core/DataModel/Locations/Location.h"
#include "FoundationExtensions/Sequences.h"

// The results show these elsewhere, each with its own way to remove it.
static bool isKeptOnReset(const HotelLocalFilter *filter)
{
    return filter->filterType() == HotelFilterType::HotelID || filter->filterType() == HotelFilterType::Name;
}

// all_ points into filters_, which is declared before it and therefore exists already.
HotelFilters::HotelFilters(std::function<void()> changed)
    : all_(std::apply([](auto &...filters) { return std::vector<HotelLocalFilter *>{&filters...}; }, filters_)),
      changed_(std::move(changed))
{
    for (const HotelLocalFilter *filter : all_) {
        // Changes during editing aren't passed on. The end of editing changes "isEditing", which
        // then applies them all at once.
        const auto applyUnlessEditing = [this, filter] {
            if (!filter->isEditing())
                filterDidChange();
        };
        observations_ += filter->observe("isFiltering", applyUnlessEditing);
        observations_ += filter->observe("isEditing", applyUnlessEditing);
    }
}

HotelLocalFilter &HotelFilters::filterForType(HotelFilterType type) const
{
    // The result is dereferenced without a check, so the tuple needs a filter for every type in
    // the enum.
    return **std::ranges::find(all_, type, &HotelLocalFilter::filterType);
}

std::vector<const HotelLocalFilter *> HotelFilters::active() const
{
    std::vector<const HotelLocalFilter *> active;
    for (const HotelLocalFilter *filter : all_) {
        if (filter->isFiltering() && !filter->isEditing())
            active.push_back(filter);
    }
    return active;
}

std::vector<std::shared_ptr<Hotel>> HotelFilters::relevant(const std::vector<std::shared_ptr<Hotel>> &hotels,
                                                           std::optional<HotelFilterType> ignored) const
{
    // The price filter is left out here because hasRoom() judges it together with the wanted
    // terms.
    const auto filters =
        filtered(active(), [&](auto *filter) { return filter != &price && filter->filterType() != ignored; });
    const OfferTerms wanted = wantedTerms();
    const auto isRelevant = [&](const Hotel &hotel) {
        return std::ranges::all_of(filters, [&](auto *filter) { return filter->hotelIsRelevant(hotel); })
            && (ignored == HotelFilterType::Price ? mayHaveRoomOnTerms(hotel, wanted) : hasRoom(hotel, wanted));
    };
    return filtered(hotels, [&](const auto &hotel) { return isRelevant(*hotel); });
}

OfferTerms HotelFilters::wantedTerms(const HotelGroupFilter *ignored) const
{
    OfferTerms terms;
    for (const HotelLocalFilter *filter : all_) {
        if (const auto group = dynamic_cast<const HotelGroupFilter *>(filter); group && group != ignored)
            terms |= group->wantedTerms();
    }
    return terms;
}

// Breakfast in one room and free cancellation of another aren't enough.
bool HotelFilters::hasRoom(const Hotel &hotel, OfferTerms wanted) const
{
    // With a limit of 100, a room for 80 without breakfast and one for 110 with it, the property
    // is hidden once breakfast is wanted.
    return mayHaveRoomOnTerms(hotel, wanted) && (price.isEditing() || price.hotelIsRelevant(hotel, wanted));
}

void HotelFilters::reset()
{
    changeTogether([this] {
        for (HotelLocalFilter *filter : all_) {
            if (!isKeptOnReset(filter))
                filter->reset();
        }
    });
}

bool HotelFilters::canReset() const
{
    // all_of() is true for an empty list, so without active filters there is nothing to reset.
    return !std::ranges::all_of(active(), isKeptOnReset);
}

void HotelFilters::resetPlaceCriteria()
{
    changeTogether([this] {
        distance.reset();
        district.reset();
        mapArea.reset();
    });
}

void HotelFilters::endSession()
{
    changeTogether([this] {
        filterForType(HotelFilterType::Budget).reset();
        auto &deals = static_cast<HotelGroupFilter &>(filterForType(HotelFilterType::Deals));
        // toggleObject() would select the choice if it weren't selected yet. Other selected deals
        // stay.
        if (constexpr auto members = qint64(DealType::Lumaro); deals.isSelected(members))
            deals.toggleObject(members);
    });
}

void HotelFilters::moveTo(const Location &destination)
{
    changeTogether([&] {
        district.reset();
        distance.reset();
        // Drawing an area searches the region around it.
        if (destination.ID() != Location::regionOnMap && destination.ID() != Location::pointOnMap)
            mapArea.reset();
    });
}

QVariantMap HotelFilters::serialized() const
{
    QVariantMap values;
    // A filter that is being edited isn't active and so isn't stored.
    for (const HotelLocalFilter *filter : active())
        values[storageKey(filter->filterType())] = filter->serialized();
    return values;
}

void HotelFilters::restore(const QVariantMap &serialized)
{
    changeTogether([&] {
        // Filters without a stored value get an invalid one, which empties the selection of a
        // group. Restoring thus replaces the selections instead of adding to them.
        for (HotelLocalFilter *filter : all_)
            filter->restore(serialized.value(storageKey(filter->filterType())));
    });
}

QVariantMap HotelFilters::reusable(const QVariantMap &serialized)
{
    QVariantMap filters = serialized;
    for (const HotelFilterType type : {HotelFilterType::HotelID, HotelFilterType::Name, HotelFilterType::Distance,
                                       HotelFilterType::District, HotelFilterType::MapArea})
        filters.remove(storageKey(type));
    return filters;
}

void HotelFilters::filterDidChange()
{
    if (isCollectingChanges_)
        hasChanges_ = true;
    else
        changed_();
}

void HotelFilters::changeTogether(const std::function<void()> &changes)
{
    // This is a flag, not a counter: a nested call would end the collecting for the outer one too.
    // The changes must therefore not call reset(), moveTo() or other methods here that use
    // changeTogether().
    isCollectingChanges_ = true;
    changes();
    isCollectingChanges_ = false;
    // Cleared before the call, so that a change made by the callback counts as a new one.
    if (std::exchange(hasChanges_, false))
        changed_();
}

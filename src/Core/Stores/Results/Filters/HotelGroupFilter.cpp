/*
 * Judges properties by a set of selected IDs, to which the subclasses give a meaning. Toggling,
 * resetting and restoring all go through select(), whose change of "selection" also notifies the
 * observers of "isFiltering".
 */
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Fields.h"

const Fields &HotelGroupFilter::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        observable("selection"),
        derived("isFiltering", &HotelGroupFilter::isFiltering, {"selection"}),
    });
    return table;
}

bool HotelGroupFilter::hotelIsRelevant(const Hotel &hotel) const
{
    const auto isOffered = [&](qint64 choice) { return hotelHasChoice(hotel, choice); };
    // Without this check any_of() would be false for an empty selection and hide every property.
    return !isFiltering()
        || (needsAllChoices() ? std::ranges::all_of(selection_, isOffered)
                              : std::ranges::any_of(selection_, isOffered));
}

OfferTerms HotelGroupFilter::wantedTerms() const
{
    OfferTerms terms;
    for (const qint64 choice : selection_)
        terms |= termsFor(choice);
    return terms;
}

void HotelGroupFilter::toggleObject(qint64 choice)
{
    // Works on a copy, so that select() still has the old selection to compare with.
    std::set<qint64> selection = selection_;
    if (!selection.erase(choice))
        selection.insert(choice);
    select(selection);
}

std::vector<HotelGroupFilter::Choice> HotelGroupFilter::withTitles(const std::vector<qint64> &choices) const
{
    return mapped(choices, [this](qint64 choice) { return Choice{choice, titleOf(choice)}; });
}

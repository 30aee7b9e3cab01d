/*
 * Sorts stays into four groups and turns each group that isn't empty into a titled section. A
 * StayGroup holds what differs between them: the two titles and the sort order. The sections come
 * out as current, upcoming, past and cancelled.
 */
#include "Core/Trips/ResvanasListSection.h"

#include "Core/Localization/TranslatedStrings.h"

namespace {

using Stay = std::shared_ptr<RZCompletedResvana>;

bool checksInEarlier(const Stay &a, const Stay &b)
{
    return std::tie(a->checkin, a->hotelName) < std::tie(b->checkin, b->hotelName);
}

// The dates are swapped between the sides and the names aren't, so a check-out on 12 May goes
// before one on 3 May, while equal dates are ordered by ascending name.
bool checksOutLater(const Stay &a, const Stay &b)
{
    return std::tie(b->checkout, a->hotelName) < std::tie(a->checkout, b->hotelName);
}

struct StayGroup
{
    TranslationTag singularTitle, pluralTitle;
    bool (*isBefore)(const Stay &, const Stay &);
    CompletedResvanas stays = {};
};

} // namespace

std::vector<ResvanasListSection> sectionsForResvanas(const CompletedResvanas &resvanas)
{
    StayGroup current{"ios_pb_current_resvana"_tag, "ios_pb_current_resvanas"_tag, checksOutLater};
    StayGroup upcoming{"ios_pb_upcoming_resvana"_tag, "ios_pb_upcoming_resvanas"_tag, checksInEarlier};
    StayGroup past{"ios_pb_past_resvana"_tag, "ios_pb_past_resvanas"_tag, checksOutLater};
    StayGroup cancelled{"ios_pb_cancelled_resvana"_tag, "ios_pb_cancelled_resvanas"_tag, checksOutLater};
    for (const Stay &stay : resvanas) {
        // Tested first, so that a cancelled stay is listed as such whatever its dates. A stay that
        // passes none of the four tests is in no section.
        if (stay->cancelled)
            cancelled.stays.push_back(stay);
        else if (stay->isCurrent())
            current.stays.push_back(stay);
        else if (stay->isUpcoming())
            upcoming.stays.push_back(stay);
        else if (stay->isPast())
            past.stays.push_back(stay);
    }

    std::vector<ResvanasListSection> sections;
    for (StayGroup *group : {&current, &upcoming, &past, &cancelled}) {
        if (group->stays.empty())
            continue;
        std::ranges::stable_sort(group->stays, group->isBefore);
        // Must be chosen before the stays are moved out below.
        const TranslationTag title = group->stays.size() == 1 ? group->singularTitle : group->pluralTitle;
        sections.push_back({translatedStringForTag(title), std::move(group->stays)});
    }
    return sections;
}

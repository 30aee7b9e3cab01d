/*
 * Holds the logic of a review being written: the reviewer's name, the ratings of the single
 * aspects and their average. A rating of 0 marks an aspect as unrated, which is what the counting
 * and the search for the next open question rely on.
 */
#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"

#include "Core/Localization/TranslatedStrings.h"

QString RZRReviewScoreComponent::title() const
{
    switch (identifier) {
    case Identifier::Facilities: return translatedStringForTag("ios_pb_rc_facilities");
    case Identifier::Comfort: return translatedStringForTag("ios_pb_rc_comfort");
    case Identifier::Location: return translatedStringForTag("ios_pb_rc_location");
    case Identifier::Cleanliness: return translatedStringForTag("ios_pb_rc_cleanliness");
    case Identifier::ValueForMoney: return translatedStringForTag("ios_pb_rc_monies");
    case Identifier::Staff: return translatedStringForTag("ios_pb_rc_staff");
    }
    // The switch has no default, so compilers can warn about a new identifier without a title.
    // Getting here is undefined behaviour.
    Q_UNREACHABLE();
}

void RZRUserReviewDraft::setTypedName(const QString &name, const QString &profileName)
{
    // An empty name is stored even if the profile's name is empty too, since it is an explicit
    // wish to stay anonymous.
    customName = name.isEmpty() || name != profileName ? std::optional(name) : std::nullopt;
}

bool RZRUserReviewDraft::isAnonymous() const
{
    // A custom name overrides nameType, whether it is empty or not.
    return customName ? customName->isEmpty() : nameType == RZRUserReviewNameType::Anonymous;
}

double RZRUserReviewDraft::averageScore() const
{
    // Maps the top rating of 4 to 10. Ratings of 4 and 3 give 10 and 7.5, so the average is 8.75.
    constexpr double pointsPerStep = 2.5;
    double sum = 0;
    int count = 0;
    for (const RZRReviewScoreComponent &component : scoreComponents) {
        if (component.hasValidRating()) {
            sum += component.rating * pointsPerStep;
            ++count;
        }
    }
    return count > 0 ? sum / count : 0;
}

int RZRUserReviewDraft::numberOfRatedScoreComponents() const
{
    return int(std::ranges::count_if(scoreComponents, [](const auto &component) { return component.rating != 0; }));
}

std::optional<size_t> RZRUserReviewDraft::indexOfFirstUnratedScoreComponentAfterIndex(size_t index) const
{
    // Starts behind the given index and wraps around: from 4 of 6 it looks at 5, 0, 1, 2, 3 and
    // finally at 4 itself. Nothing is returned once every component is rated.
    for (size_t step = 1; step <= scoreComponents.size(); ++step) {
        const size_t next = (index + step) % scoreComponents.size();
        if (scoreComponents[next].rating == 0)
            return next;
    }
    return std::nullopt;
}

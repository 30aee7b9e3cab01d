#pragma once

#include <QString>

#include <array>

enum class RZRUserReviewNameType { NotChosen, Anonymous, DisplayName, RealName = 4 };
enum class RZRUserReviewTripPurpose { NotChosen, Leisure, Business, Other };
enum class RZRUserReviewTravellerType {
    NotChosen,
    SoloTraveller,
    YoungCouple,
    MatureCouple,
    FamilyWithYoungChildren,
    FamilyWithOlderChildren,
    WithFriends,
    Group,
};

// One rated aspect of a stay.
struct RZRReviewScoreComponent
{
    enum class Identifier { Facilities, Comfort, Location, Cleanliness, ValueForMoney, Staff };

    Identifier identifier;
    int rating = 0; // from 1 (poor) to 4 (great); 0 until rated

    bool hasValidRating() const { return rating >= 1 && rating <= 4; }
};

// The review that the user is writing. It is never stored.
// TODO(review writing): add the components' titles, the average score and the next unrated component.
struct RZRUserReviewDraft
{
    using Aspect = RZRReviewScoreComponent::Identifier;

    QString resvanaID;
    QString reviewInvitationID;
    QString title, positiveComment, negativeComment;
    QString customName; // published in place of the profile's name
    RZRUserReviewNameType nameType = RZRUserReviewNameType::NotChosen;
    RZRUserReviewTripPurpose tripPurpose = RZRUserReviewTripPurpose::NotChosen;
    RZRUserReviewTravellerType travellerType = RZRUserReviewTravellerType::NotChosen;
    // In the order of the form's questions.
    std::array<RZRReviewScoreComponent, 6> scoreComponents{{{Aspect::Facilities},
                                                            {Aspect::Comfort},
                                                            {Aspect::Location},
                                                            {Aspect::Cleanliness},
                                                            {Aspect::ValueForMoney},
                                                            {Aspect::Staff}}};
};

#pragma once

#include <QString>

#include <array>
#include <optional>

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
    QString title() const;
};

// The review that the user is writing. It is never stored on the device.
struct RZRUserReviewDraft
{
    using Aspect = RZRReviewScoreComponent::Identifier;

    QString resvanaID;
    QString reviewInvitationID;
    QString title, positiveComment, negativeComment;
    std::optional<QString> customName; // published in place of the profile's name; an empty one hides the name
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

    // The profile's own name needs no custom one. An empty name makes the review anonymous.
    void setTypedName(const QString &name, const QString &profileName);
    bool isAnonymous() const;

    // Out of ten, over the rated components; 0 without one.
    double averageScore() const;
    int numberOfRatedScoreComponents() const;
    // Starts again at the front after the last one.
    std::optional<size_t> indexOfFirstUnratedScoreComponentAfterIndex(size_t index) const;
};

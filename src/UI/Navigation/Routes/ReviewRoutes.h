#pragma once

#include "UI/Navigation/Router.h"

#include <QUrl>

class Hotel;
class RZCompletedResvana;
struct RZRUserReview;

// The web form for a review, presented with a cancel button. It closes when it is submitted or cancelled.
struct ReviewFormRoute
{
    QString invitationID;
    QUrl url = {}; // if the reservation has one; else it follows from the invitation
    std::function<void(bool submitted)> completion = {};
};

// The phone's own review form, presented with a cancel button. It closes before the completion runs.
struct ReviewComposeRoute
{
    QString resvanaID, reviewInvitationID;
    std::function<void()> completion = {};
};

// Pushes the list of what the user wrote, or can still write.
struct MyReviewsRoute
{
};

// A review that the user has submitted.
struct UserReviewRoute
{
    QString resvanaID, reviewInvitationID;
};

// The same, for notifications, which know only the review.
struct UserReviewWithIDRoute
{
    QString reviewID;
};

// Presents a review that has been loaded, with a close button.
struct LoadedUserReviewRoute
{
    std::shared_ptr<const RZRUserReview> review;
};

// All ways of giving feedback on a stay.
struct ReviewLaunchpadRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    bool canRateCheckIn = false, canAddPhotos = false, canWriteReview = false;
};

// Pushes the rating of a stay so far.
struct InStayRatingRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// Presents the rating of a check-in or, on a tablet, of the stay so far. It closes itself.
struct CheckInRatingRoute
{
    QString resvanaID;
};

// Presents the photos that the user takes of a stay. It closes before the completion, which runs if they are submitted.
struct AddPhotosRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::function<void()> completion = {};
};

// Presents the camera for the photos of a current stay. It closes before the completion, which tells whether the user
// submitted photos.
struct PhotoReviewComposeRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::function<void(bool isFinished)> completion = {};
};

// Presents the camera for the photos of a review or, once it is submitted, a thank-you.
struct PhotoReviewRoute
{
    QString resvanaID;
};

// What a traveller can post about a property without a reservation. Nothing is sent before the user confirms.
struct HotelPostRoute
{
    enum class Kind { Picture, Review, CheckIn };

    std::shared_ptr<Hotel> hotel;
    Kind kind = Kind::Picture;
};

#pragma once

#include <QString>

class RZCompletedResvana;

// Which kinds of feedback a reservation allows.
bool isDuringOrAfterStay(const RZCompletedResvana &resvana);
bool resvanaEligibleForWritingReview(const RZCompletedResvana &resvana);
bool resvanaEligibleForViewingReview(const RZCompletedResvana &resvana);
bool resvanaEligibleForCheckinReview(const RZCompletedResvana &resvana);
bool resvanaEligibleForPhotoUpload(const RZCompletedResvana &resvana);

// What the rules need to know about the photos that the user took of a stay.
class PhotoReviewStore
{
public:
    virtual ~PhotoReviewStore() = default;

    virtual bool hasSubmittedPhotos(const QString & /*resvanaNumber*/) const { return false; }
};

#pragma once

// One step of reviewing a stay.
struct RZReviewAction
{
    enum class Identifier { RateCheckin, AddPhotos, WriteReview };

    Identifier identifier;
    bool isEnabled = false; // the guest may take it now
    bool isCompleted = false;

    bool opensScreen() const { return isEnabled || isCompleted; }
};

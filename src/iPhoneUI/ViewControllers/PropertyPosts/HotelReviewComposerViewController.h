/*
 * Declares the review form, which takes its text, callback and view handling from the check-in
 * form. It adds a score and fills the two places that the base class leaves open for subclasses.
 */
#pragma once

#include "iPhoneUI/ViewControllers/PropertyPosts/HotelCheckinComposerViewController.h"

#include <optional>

class RZRatingControl;

// A short review with an optional score.
class HotelReviewComposerViewController : public HotelCheckinComposerViewController
{
public:
    explicit HotelReviewComposerViewController(std::shared_ptr<const Hotel> hotel);

    // From 0 to 4.
    std::optional<int> rating() const;
    void setRating(std::optional<int> rating);

private:
    std::vector<std::shared_ptr<UIView>> makeQuestions() override;
    std::shared_ptr<UIView> makeFootnote() override;

    const std::shared_ptr<RZRatingControl> ratingControl_;
};

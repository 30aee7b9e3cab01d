/*
 * Declares a title above a star control, with one method for each direction between the control
 * and the profile.
 */
#pragma once

#include "Platform/Views/UIView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class StarRatingControl;
class UILabel;

// The newer choice of the fewest stars.
class RKCStarRatingView : public UIView, public RZUserUpdater
{
public:
    RKCStarRatingView();

private:
    void userChanged() override;
    void starsChanged();

    const std::shared_ptr<UILabel> labelTitle_;
    const std::shared_ptr<StarRatingControl> viewStarRating_;
};

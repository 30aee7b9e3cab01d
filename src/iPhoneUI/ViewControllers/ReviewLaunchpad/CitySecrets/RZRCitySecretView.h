#pragma once

#include "Core/Reviews/OnTheGo/RZRCitySecret.h"
#include "Platform/Controls/UIButton.h"

// A local's tip, with its photo and the way there.
class RZRCitySecretView : public UIView
{
public:
    // In a popup, the title bar thanks for the rating; a card has room for that beside its close button.
    RZRCitySecretView(const RZRCitySecret &secret, bool isInPopup);

    const std::shared_ptr<UIButton> &exploreButton() const { return exploreButton_; }
    const std::shared_ptr<UIButton> &noThanksButton() const { return noThanksButton_; }

private:
    const std::shared_ptr<UIButton> exploreButton_, noThanksButton_;
};

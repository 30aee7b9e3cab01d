#pragma once

#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"

// One button that says the purpose. Its owner offers the choice.
class TravelPurposeChoice : public RZTravelPurposeView
{
public:
    explicit TravelPurposeChoice(Weak<RZTravelPurposeViewDelegate> delegate);

    void update() override;
    void reloadLabels() override;

private:
    void selectTravelPurposeButtonTapped();

    const std::shared_ptr<UIButton> selectTravelPurposeButton_;
};

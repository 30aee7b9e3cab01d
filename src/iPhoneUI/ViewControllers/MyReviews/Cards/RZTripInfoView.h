#pragma once

#include "Platform/Views/UIStackView.h"

class UILabel;
struct RZRUserReview;

// The city and the dates of a stay, at the two ends of a line, or on two lines.
class RZTripInfoView : public UIStackView
{
public:
    RZTripInfoView();

    void setTrip(const RZRUserReview &review);

private:
    const std::shared_ptr<UILabel> cityLabel_, datesLabel_;
};

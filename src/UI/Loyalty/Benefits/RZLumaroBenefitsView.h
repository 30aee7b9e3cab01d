#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class RZGInfoBubbleView;

// The legend of a property's member perks, on a bubble that can point at a badge above it. It doesn't check
// membership. Sizes itself.
class RZLumaroBenefitsView : public UIView
{
public:
    RZLumaroBenefitsView();

    // Call these two before setHotel().
    void setBackgroundVisible(bool isVisible);
    void setPinPositionX(double x);
    void setHotel(const Hotel &hotel, bool showsDiscount);

private:
    const std::shared_ptr<RZGInfoBubbleView> bubble_;
    std::shared_ptr<UIView> rows_;
};

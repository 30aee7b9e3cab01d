#pragma once

#include "Platform/Views/UIStackView.h"

class RZCompletedResvana;

// The member badge of the reserved property above the legend of its perks. It doesn't check membership.
class RZConfirmationLumaroBenefitsView : public UIStackView
{
public:
    explicit RZConfirmationLumaroBenefitsView(const RZCompletedResvana &resvana);
};

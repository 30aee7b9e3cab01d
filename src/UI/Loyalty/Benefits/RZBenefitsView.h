#pragma once

#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Platform/Views/UIStackView.h"

// The programme's mark, a title and a list of a member's benefits. Sizes itself.
class RZBenefitsView : public UIView
{
public:
    RZBenefitsView();

    void setBenefitItemViewTypes(const std::vector<LumaroBenefit> &benefits);

private:
    const std::shared_ptr<UIStackView> listView_;
};

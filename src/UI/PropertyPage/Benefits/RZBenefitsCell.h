#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Loyalty/Benefits/RZBenefitsView.h"

// A row with the list of a member's benefits. Sizes itself.
class RZBenefitsCell : public UITableViewCell
{
public:
    RZBenefitsCell();

    void setBenefitsViewInsets(const UIEdgeInsets &insets);
    void setBenefitItemViewTypes(const std::vector<LumaroBenefit> &types)
    {
        benefitsView_->setBenefitItemViewTypes(types);
    }

private:
    const std::shared_ptr<RZBenefitsView> benefitsView_ = std::make_shared<RZBenefitsView>();
};

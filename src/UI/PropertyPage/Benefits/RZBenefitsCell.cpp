/*
 * Fills the row with one benefits view, which is taken out and added again so that new insets
 * replace the old.
 */
#include "UI/PropertyPage/Benefits/RZBenefitsCell.h"

#include "Platform/Views/Arrangement.h"

RZBenefitsCell::RZBenefitsCell()
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBenefitsViewInsets({10, 10, 10, 10});
}

void RZBenefitsCell::setBenefitsViewInsets(const UIEdgeInsets &insets)
{
    benefitsView_->removeFromSuperview();
    addFillingSubview(*contentView(), benefitsView_, insets);
}

/*
 * Nests the inherited views in two columns: the title and badge align at the leading edge, and the
 * legend follows below them.
 */
#include "UI/PropertyPage/Benefits/RZHotelLumaroBenefitsCell.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/PropertyPage/PageLayout.h"

RZHotelLumaroBenefitsCell::RZHotelLumaroBenefitsCell()
{
    const auto heading = columnOf({titleLabel_, badgeView_}, 8, UIStackViewAlignment::Leading);
    addFillingSubview(*contentView(), columnOf({heading, legendView_}), pageRowInsets);
}

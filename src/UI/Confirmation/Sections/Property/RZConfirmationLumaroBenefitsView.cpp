/*
 * Stacks the hotel's badge above the legend of benefits, with the legend's pin placed to match the
 * badge.
 */
#include "UI/Confirmation/Sections/Property/RZConfirmationLumaroBenefitsView.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

RZConfirmationLumaroBenefitsView::RZConfirmationLumaroBenefitsView(const RZCompletedResvana &resvana)
{
    constexpr double iconHeight = 24;
    const auto icon = std::make_shared<UIImageView>(teaserIconForHotel(*resvana.hotel, iconHeight));
    const auto legend = std::make_shared<RZLumaroBenefitsView>();
    // The offset is measured on the finished image, so the icon has to be made first.
    legend->setPinPositionX(lumaroPlateOffset(icon->image()));
    legend->setHotel(*resvana.hotel, hasMemberDiscount(resvana));

    setAxis(UILayoutConstraintAxis::Vertical);
    // The inner column aligns the badge to the leading edge, so the stack doesn't stretch it to
    // the full width.
    addArrangedSubview(columnOf({icon}, 0, UIStackViewAlignment::Leading));
    addArrangedSubview(legend);
}

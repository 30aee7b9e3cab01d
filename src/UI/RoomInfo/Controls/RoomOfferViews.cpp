/*
 * Builds the price row and the deal badges that the offer cells share. The functions read the room
 * once and return finished views that do not follow later changes. The price also depends on the
 * current reservation, through pricePerRoom.
 */
#include "UI/RoomInfo/Controls/RoomOfferViews.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Rooms/RoomDeals.h"
#include "Core/Rooms/RoomSelection.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"

std::shared_ptr<UIView> priceAndOccupancyOf(const RZRoomBlock &room)
{
    const bool isDiscounted = !room.isDeal() && room.rackRatePresentAndLargerThanPrice();
    const auto price = std::make_shared<UILabel>(), rackRate = std::make_shared<UILabel>();
    // Without a price for this room the label stays blank, but the row keeps its occupancy.
    if (const std::optional<double> amount = pricePerRoom(*Resvana::currentResvana(), room))
        price->setAttributedText(
            attributedPriceStringForString(formatPriceConverted(room.currencyCode, *amount), isDiscounted));
    if (isDiscounted && !room.isLumaroDeal)
        rackRate->setAttributedText({formatPriceConverted(room.currencyCode, room.rackRate()), defaultRackRateStyle()});

    const auto occupancy = std::make_shared<RZOccupancyWithChildrenView>();
    occupancy->setOccupancy(room.maxPersons, room.maxChildren, false);
    // Price and occupancy hold their natural widths, so the rack rate label between them takes up
    // the spare width, even when blank, and pushes the occupancy to the trailing edge.
    keepNaturalWidth(*price);
    keepNaturalWidth(*occupancy);
    return rowOf({price, rackRate, occupancy}, 10, UIStackViewAlignment::Center);
}

std::shared_ptr<UIView> dealBadgesOf(const RZRoomBlock &room)
{
    const auto badges = rowOf({}, 10, UIStackViewAlignment::Center);
    const std::vector<DealType> deals = dealsArray(room);
    // Hidden when there are no deals, so an enclosing stack reserves no space for it.
    badges->setHidden(deals.empty());
    for (const DealType deal : deals) {
        if (deal == DealType::Lumaro) {
            badges->addArrangedSubview(std::make_shared<UIImageView>(RZDotLumaroIcon().image()));
            continue;
        }
        const auto badge = DealDiscountView::discountView();
        badge->setDealType(deal);
        badges->addArrangedSubview(badge);
    }
    return badges;
}

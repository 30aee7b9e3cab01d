#include "iPadUI/Results/Cells/TopFacilitiesView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

TopFacilitiesView::TopFacilitiesView()
{
    setFont(resvanaBodySmallerLight());
    setInvertColors(false);
}

void TopFacilitiesView::setHotel(const Hotel &hotel)
{
    setText(hotel.topFacilities.join(" · "));
    setHidden(hotel.topFacilities.isEmpty() || hotel.soldout);
}

void TopFacilitiesView::setInvertColors(bool inverts)
{
    setTextColor(inverts ? Qt::white : resvanaGreenColor());
}

/*
 * Shows the benefit views with a made-up property that is a deal and has three freebies. The list
 * gets benefit types derived from the property, while the legend reads the property itself.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Loyalty/Benefits/RZBenefitsView.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/Catalogue/Pages.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Loyalty/RZHorizontalDistributionView.h"

void showLoyaltyBenefits(CatalogueSheet &sheet)
{
    Hotel hotel;
    hotel.isLumaroDeal = true;
    hotel.lumaroFreebies = {
        {"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_early", "b_lumaro_perks_widget_bike"}};

    const auto list = std::make_shared<RZBenefitsView>();
    list->setBenefitItemViewTypes(benefitTypes(hotel));
    sheet.card("List");
    sheet.add(list);

    const auto legend = std::make_shared<RZLumaroBenefitsView>();
    // Gives four rows, the discount and the three freebies.
    legend->setHotel(hotel, true);
    sheet.card("Legend");
    sheet.add(legend);

    std::vector<std::shared_ptr<UIView>> squares(5);
    // Each square needs an image view of its own, as a view can have only one parent.
    std::ranges::generate(squares, [] { return std::make_shared<UIImageView>(RZDotLumaroIcon(60).image()); });
    sheet.card("Equal squares");
    // Five squares and four gaps take 5 + 4 * 0.06 = 5.24 sides, so a width of 320 gives sides of
    // about 61.
    sheet.add(std::make_shared<RZHorizontalDistributionView>(squares, 0.06));
}

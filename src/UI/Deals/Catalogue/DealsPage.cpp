/*
 * Fills the catalogue sheet with samples of the deal views: badges in three styles, a block of
 * tags and the start screen's banner. The badges are constructed directly, so each keeps the style
 * it is named after.
 */
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Deals/Catalogue/Pages.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/Deals/DealsView.h"
#include "UI/Deals/RZStartupDealBannerView.h"

void showDeals(CatalogueSheet &sheet)
{
    const auto addBadge = [&](const QString &name, DealDiscountView::Style style, DealType type) {
        const auto badge = std::make_shared<DealDiscountView>(style);
        badge->setDealType(type);
        sheet.addNamed(name, badge);
    };
    sheet.card("Badges");
    addBadge("Default", DealDiscountView::Style::Default, DealType::Flash);
    addBadge("Expanded", DealDiscountView::Style::Expanded, DealType::LastMinute);
    addBadge("Pill", DealDiscountView::Style::Tube, DealType::Smart);

    sheet.card("Tags");
    const auto tags = std::make_shared<DealsView>();
    tags->configure({DealType::Lumaro, DealType::Smart, DealType::Flash}, 35, TextAlignment::Natural, 260);
    // configure() sets the height through the frame. The constraint reads that number once, so it
    // must come afterwards.
    activate({tags->height() == tags->frame().height()});
    sheet.add(tags);

    sheet.card("Start screen");
    sheet.add(std::make_shared<RZStartupDealBannerView>());
}

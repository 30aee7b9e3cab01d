/*
 * Fills a catalogue page with two heart buttons on a navy bar, one unselected and one selected,
 * each of which toggles when tapped.
 */
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Wishlists/Catalogue/Pages.h"

void showHearts(CatalogueSheet &sheet)
{
    sheet.card("In a navigation bar");
    const auto bar = std::make_shared<UIView>();
    bar->setBackgroundColor(resvanaNavyBlueColor());
    for (const bool isLoved : {false, true}) {
        const auto heart = std::make_shared<RZFavoritesButton>();
        heart->setSelected(isLoved);
        // Captures a plain pointer: a shared one would let the button's own action keep it alive.
        heart->onTap([heart = heart.get()] { heart->setSelected(!heart->isSelected()); });
        addConstrainedSubviews(*bar, {heart});
        activate({heart->centerY() == bar->centerY(), heart->centerX() == bar->centerX() + (isLoved ? 30 : -30)});
    }
    sheet.add(bar, 44);
}

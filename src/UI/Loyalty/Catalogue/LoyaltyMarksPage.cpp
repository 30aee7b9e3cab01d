/*
 * Shows the programme's marks as named images, from the plain icon to the badges with discount and
 * freebies, and then the check-in note in two of its states.
 */
#include "Platform/Controls/UIImageView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Loyalty/Catalogue/Pages.h"
#include "UI/Loyalty/RZLumaroCheckinCheckoutView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

void showLoyaltyMarks(CatalogueSheet &sheet)
{
    const auto add = [&](const QString &name, const UIImage &image) {
        sheet.addNamed(name, std::make_shared<UIImageView>(image));
    };
    sheet.card("Marks");
    add("Plain", RZDotLumaroIcon().image());
    add("Large", RZDotLumaroIcon(44).image());
    add("Discount", RZLumaroTubeIcon({.discount = true}).image());
    add("Discount and freebies", RZLumaroTubeIcon({.discount = true, .freebies = true}).image());
    // The null image brings up the default avatar.
    add("On an avatar", RZDotLumaroIcon(30).userProfileIconForAvatar({}));

    sheet.card("Check-in note");
    const auto checkinOnly = std::make_shared<RZLumaroCheckinCheckoutView>();
    // Both flags start as true, so turning one off is enough to leave check-in alone.
    checkinOnly->setHasCheckout(false);
    sheet.add(std::make_shared<RZLumaroCheckinCheckoutView>());
    sheet.add(checkinOnly);
}

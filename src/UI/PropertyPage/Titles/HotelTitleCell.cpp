/*
 * Shows the name, the address and the map link through bindings, without keeping pointers to the
 * labels. makeLayout() declares which key each label reads, the constructor supplies "style", and
 * setHotel() supplies "hotel" and binds again.
 */
#include "UI/PropertyPage/Titles/HotelTitleCell.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

// The constructor passes the same name to the base class, so change both together.
const SSVShippedLayout HotelTitleCell::shippedLayout("HotelTitleCell", &HotelTitleCell::makeLayout);

HotelTitleCell::HotelTitleCell() : SSVTableViewCell("HotelTitleCell", UITableViewCellStyle::Default, {})
{
    const UIFont font = trackVariant("hp_improve_labels_consistency_iphone") == 0 ? resvanaBodyMedium() : resvanaBody();
    boundObjects()->set("style", QVariantMap{{"showOnMapFont", QVariant::fromValue(font)}});
}

std::shared_ptr<UIView> HotelTitleCell::makeLayout()
{
    const auto name = styledLabel(resvanaHeading1Medium(), resvanaNavyBlueColor(), 0);
    const auto address = styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0);
    const auto showOnMap = styledLabel("show_on_map"_tag, resvanaBody(), resvanaBrightBlueColor());
    // Key paths are plain strings that the compiler can't check. A key renamed here has to be
    // renamed in the constructor's or setHotel()'s map too.
    declareBinding(*name, "attributedTextKeypath", "hotel.nameWithIcons");
    declareBinding(*address, "textKeypath", "hotel.localizedFullAddress");
    // Replaces the font given at creation with the one the experiment chose in the constructor.
    declareBinding(*showOnMap, "fontKeypath", "style.showOnMapFont");

    return withMargins(columnOf({name, address, showOnMap}, 4), pageRowInsets);
}

void HotelTitleCell::setHotel(const Hotel &hotel)
{
    boundObjects()->set("hotel",
                        QVariantMap{{"nameWithIcons", QVariant::fromValue(nameWithIcons(hotel))},
                                    {"localizedFullAddress", localizedFullAddress(hotel)}});
    // Has to follow set(), so that the labels pick up the new values.
    rebindProperties();
}

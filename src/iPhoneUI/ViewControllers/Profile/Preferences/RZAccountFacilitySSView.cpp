/*
 * Builds the tag of one facility, a centred name on a background image, and the collection view
 * cell that wraps it. The views in the layout hold no values of their own: they name keys, and the
 * setters of the tag put the values under those keys.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountFacilitySSView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout RZAccountFacilitySSView::shippedLayout("RZAccountFacilitySSView",
                                                              &RZAccountFacilitySSView::makeLayout);

RZAccountFacilitySSView::RZAccountFacilitySSView() : SSVContainerView("RZAccountFacilitySSView")
{
    loadServerSideView();
}

std::shared_ptr<UIView> RZAccountFacilitySSView::makeLayout()
{
    const auto background = std::make_shared<UIImageView>();
    declareBinding(*background, "imageKeypath", "backgroundImage");
    const auto name = styledLabel(resvanaSubtitle(), Qt::black);
    name->setTextAlignment(TextAlignment::Center);
    declareBinding(*name, "textKeypath", "name");
    declareBinding(*name, "textColorKeypath", "textColor");
    const auto root = std::make_shared<UIView>();
    // Added before the name, so that the image lies behind the text.
    addFillingSubview(*root, background);
    addFillingSubview(*root, name, {0, 8, 0, 8});
    return root;
}

RZAccountFacilityCollectionViewCell::RZAccountFacilityCollectionViewCell()
{
    // The tag fills the cell, so the cell's size is also that of the background.
    addFillingSubview(*contentView(), facilityView);
}

/*
 * Offers business and leisure as two image buttons, of which at most one is chosen. The buttons of
 * the built layout and the named actions both call toggle, which changes travellerType_ and lets
 * showType derive the images and the description from it. The choice lives in this view alone and
 * isn't written to a profile.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZAccountTravellerTypeView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"

using Type = RZAccountTravellerTypeView::TravellerType;

const SSVShippedLayout RZAccountTravellerTypeView::shippedLayout("RZAccountTravellerTypeView",
                                                                 &RZAccountTravellerTypeView::makeLayout);

RZAccountTravellerTypeView::RZAccountTravellerTypeView() : SSVContainerView("RZAccountTravellerTypeView")
{
    // Registered before the layout is loaded, so that a layout can refer to the actions by name.
    addAction("toggleBusinessType", [this] { toggle(Type::Business); });
    addAction("toggleLeisureType", [this] { toggle(Type::Leisure); });
    bindPreferenceStyles(*boundObjects());
    loadServerSideView();
    // Sets the first images and text, as the buttons get their images only through bound keys.
    showType();
}

std::shared_ptr<UIView> RZAccountTravellerTypeView::makeLayout()
{
    const auto makeButton = [this](Type type, const QString &image, const QString &name) {
        const auto button = std::make_shared<UIButton>();
        button->setAccessibilityLabel(name);
        // The button is bound to a key and not to an image, so showType can swap the picture
        // without holding on to the button.
        declareBinding(*button, "imageKeypath", image);
        button->onTap([this, type] { toggle(type); });
        return button;
    };
    const auto row =
        rowOf({makeButton(Type::Business, "businessImage", "ios_profile_type_of_traveller_description_business"),
               makeButton(Type::Leisure, "leisureImage", "ios_profile_type_of_traveller_description_leisure")},
              32);
    return makePreferenceLayout({columnOf({row}, 0, UIStackViewAlignment::Center)});
}

void RZAccountTravellerTypeView::toggle(Type type)
{
    // A tap on the chosen type clears it, and a tap on the other replaces it: Business then
    // Business ends in None, Business then Leisure in Leisure.
    travellerType_ = type == travellerType_ ? Type::None : type;
    showType();
}

void RZAccountTravellerTypeView::showType()
{
    const bool isBusiness = travellerType_ == Type::Business, isLeisure = travellerType_ == Type::Leisure;
    // Both images are set every time, so the button that lost the choice also returns to its
    // unselected look.
    boundObjects()->set("businessImage", UIImage::named(isBusiness ? "BusinessSelected" : "BusinessUnselected"));
    boundObjects()->set("leisureImage", UIImage::named(isLeisure ? "LeisureSelected" : "LeisureUnselected"));
    boundObjects()->set("detail",
                        isBusiness      ? translatedStringForTag("ios_profile_type_of_traveller_description_business")
                            : isLeisure ? translatedStringForTag("ios_profile_type_of_traveller_description_leisure")
                                        : translatedStringForTag("ios_profile_type_of_traveller_description"));
    rebindProperties();
}

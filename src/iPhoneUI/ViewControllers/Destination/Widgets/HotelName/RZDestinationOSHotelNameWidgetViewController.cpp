/*
 * Shows the name and address of a stay's property, location lines from the extras, and a button
 * for the version in the local language. The constructor builds the row once; extrasDidLoad fills
 * in the location lines at the start and can be called again when extras arrive. Taps on the two
 * labels are tracked under their own names, while taps elsewhere in the row go to the experiment
 * whose variant was stored at construction.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/HotelName/RZDestinationOSHotelNameWidgetViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DestinationExtras/RZDestinationOSExtras.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/Popups/RZPopupController.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/HotelName/RZHotelAddressInLocalLanguagePopupViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

static constexpr std::string_view tapExperiment = "destos_hotel_name_widget_tap_iphone";

// An empty local text counts as no difference, so missing data never brings up the button by
// itself. Both sides are folded first, so a difference that is lost in folding doesn't count
// either.
static bool differs(const QString &local, const QString &ordinary)
{
    return !local.isEmpty() && folded(local) != folded(ordinary);
}

static std::shared_ptr<UIView> locationRow(const RZDestinationOSLocationExtraInfo &info)
{
    const auto icon = labelWithCustomFont(resvanaIconFontOfScaledSize(10), info.iconString, resvanaGrayColor02());
    // The icon keeps its own width, so the text gets the rest and wraps there.
    icon->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto text = styledLabel(prefixBidiForString(info.text), resvanaBodySmall(), resvanaGrayColor02(), 0);
    return rowOf({icon, text}, 4, UIStackViewAlignment::Top);
}

// The variant is stored before the labels are made, because makeLabel reads it. The location
// column starts empty and gets its lines from extrasDidLoad.
RZDestinationOSHotelNameWidgetViewController::RZDestinationOSHotelNameWidgetViewController(
    std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay)), tapVariant_(trackVariant(tapExperiment)),
      locationRows_(columnOf({}, 6))
{
    const auto name = makeLabel(resvana()->hotelName, "property_name");
    name->setFont(resvanaHeading1());
    name->setTextColor(resvanaGrayColor01());
    name->setAccessibilityTraits(TraitHeader);
    const auto address = makeLabel(resvana()->hotelFullAddress, "property_address");
    address->setFont(resvanaSubtitleLight());
    address->setTextColor(resvanaGrayColor());

    const auto column =
        columnOf({name, address, locationRows_, makeTaxiModeButton()}, 6, UIStackViewAlignment::Leading);
    setCells({makeWidgetRow(column, {16, 20, 12, 20})});
    // Extras that were loaded earlier are shown at once; this call also hides the location column
    // if there are none.
    extrasDidLoad();
}

std::shared_ptr<UIButton> RZDestinationOSHotelNameWidgetViewController::makeTaxiModeButton()
{
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, "ios_pb_myres_show_taxi_mode");
    button->titleLabel()->setFont(resvanaSubtitle());
    button->titleLabel()->setMinimumScaleFactor(0.7);
    button->setTitleColor(resvanaBrightBlueColor());
    // One difference is enough: with the same name but an address in another script, the button is
    // shown.
    button->setHidden(!differs(resvana()->hotelLocalizedName, resvana()->hotelName)
                      && !differs(resvana()->hotelLocalizedFullAddress, resvana()->hotelFullAddress));
    button->onTap([this] { showAddressInLocalLanguage(); });
    activate({button->height() >= 32});
    return button;
}

std::shared_ptr<CopyLabel> RZDestinationOSHotelNameWidgetViewController::makeLabel(const QString &text,
                                                                                   const QString &entryPoint) const
{
    const auto label = std::make_shared<CopyLabel>(QRectF(), tapVariant_ == 0);
    label->setNumberOfLines(0);
    label->setText(text);
    label->setTapHandler([this, entryPoint] { trackTap(entryPoint); });
    label->setLongTapHandler([this, entryPoint] {
        RZDestinationOSAnalytics::trackEvent("destination_os_view_long_tapped", *resvana(), entryPoint);
    });
    return label;
}

void RZDestinationOSHotelNameWidgetViewController::extrasDidLoad()
{
    // Old lines go first, or a second load would show them twice.
    removeArrangedSubviews(*locationRows_);
    const bool showsLocation = trackVariant("pb_destination_os_nearest_station_iphone") != 0;
    if (showsLocation && resvana()->destinationOSExtras) {
        for (const auto &info : resvana()->destinationOSExtras->locationExtraInfos)
            locationRows_->addArrangedSubview(locationRow(info));
    }
    // A hidden column takes no spacing in the stack around it, so an empty one leaves no double
    // gap between the address and the button.
    locationRows_->setHidden(locationRows_->arrangedSubviews().empty());
    rowsDidChange();
}

// The rest of the row, beside its labels and its button.
void RZDestinationOSHotelNameWidgetViewController::didSelectActionAtIndexPath(const IndexPath &)
{
    // Stage and goal are tracked whatever the variant is, so that the variants can be compared;
    // variant 1 alone goes on to the property.
    trackStage(1, tapExperiment);
    trackCustomGoal(1, tapExperiment);
    if (tapVariant_ == 1)
        goToPropertyDetails();
}

void RZDestinationOSHotelNameWidgetViewController::goToPropertyDetails()
{
    RZResvanaActionsFactory(resvana(), this).viewPropertyAction()->executeHandlerBlock();
}

// The same content goes into one of two containers, as the experiment decides. Both are presented
// by the parent, so the widget must have one when its button is tapped.
void RZDestinationOSHotelNameWidgetViewController::showAddressInLocalLanguage()
{
    const auto address = std::make_shared<RZHotelAddressInLocalLanguagePopupViewController>(resvana());
    if (trackVariant("ios_shared_popup_component_destination_os") != 0) {
        RZCrashlyticsWrapper::setSelector("showAddressInLocalLanguage", *this);
        parentViewController()->presentViewController(std::make_shared<RZPopupController>(address), true);
    } else {
        const RZCardContainerOptions options{.showCloseButton = true};
        parentViewController()->presentViewController(std::make_shared<RZCardContainerViewController>(address, options),
                                                      true);
    }
}

/*
 * Shows one property on a map with a card, a booking bar and a map type button, each of which can
 * be absent or hidden. The map manager owns both the map and the hotel, and the rest of the screen
 * reads them from there. The constructor prepares the manager, and loading the view then builds
 * the layout and centers the map. A separate path handles zooming back: setCollapseFrame prepares
 * an animator, the Done button starts the pop, and the navigation controller collects the animator
 * through the delegate call.
 */
#include "UI/PropertyMap/HotelMapViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Maps/StoredMapType.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/CustomActionSheet.h"
#include "UI/Presentation/Transitions/RZZoomAnimatedTransition.h"
#include "UI/PropertyMap/HotelMapPropertyView.h"

// Variants other than 0 hide the map type button.
static constexpr std::string_view noSatelliteExperiment = "hp_map_remove_switch_to_satellite_option";

// The hotel must not be null, because its soldout flag is read here. A sold-out hotel starts with
// the bottom bar hidden, and hideBottomBar can hide it for others, but nothing shows it again.
HotelMapViewController::HotelMapViewController(const std::shared_ptr<Hotel> &hotel,
                                               std::shared_ptr<const RZSearchOptions> searchOptions)
    : searchOptions_(std::move(searchOptions)), bottomBarHidden_(hotel->soldout)
{
    MKMapView &map = *mapManager_.mapView();
    map.setShowsUserLocation(true);
    map.setShowsPointsOfInterest(true);
    map.setShowsScale(true);
    map.setScaleUsesMiles(RZSettings::shared()->useMiles());
    map.setShowsCompass(true);
    map.setMapType(storedMapType());
    mapManager_.setMapInteractionAllowed(true);
    // The hotel has to be set before the view loads, since makePropertyCard dereferences the
    // manager's hotel.
    mapManager_.setHotel(hotel);
}

void HotelMapViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    showTranslation(*this, "ios_hp_show_on_map");
    navigationItem(*this).setBackBarButtonItem(barButton("map_title"));
    // Without extended edges the content stays clear of the navigation bar.
    setEdgesForExtendedLayout({});
    buildLayout();
    // No animation is used, because the screen is not visible yet at this point.
    mapManager_.centerMapOnHotelCoordinate(0.025, false);
}

void HotelMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Map View");
}

void HotelMapViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // The search comes from the current Resvana and not from searchOptions_, which may be null on
    // this screen.
    RZUFFunnelTrafficTracking::trackUserArriveToMap(*Resvana::currentResvana()->searchOptions());
    mapManager_.viewDidAppear(animated);
}

// Layout

void HotelMapViewController::buildLayout()
{
    // The column runs from top to bottom: map, card, bar. The bar is white below a card, so that
    // both look like one surface, and gray when it stands alone.
    const std::shared_ptr<UIView> map = mapManager_.mapView();
    const auto column = columnOf({map});
    const auto card = makePropertyCard();
    if (card)
        column->addArrangedSubview(card);
    if (!bottomBarHidden_)
        column->addArrangedSubview(makeBottomBar(card ? QColor(Qt::white) : resvanaGrayColor05()));
    addFillingSubview(*view(), column);

    // The button goes in after the column so that it lies above the map. Its constraints refer to
    // the map's edges, so the map must already be inside the view when they are activated.
    calloutView_ = makeMapTypeButton();
    // The variant hides the button but does not leave it out, so calloutView_ is set in either
    // case once the layout is built.
    calloutView_->setHidden(trackVariant(noSatelliteExperiment) != 0);
    addConstrainedSubviews(*view(), {calloutView_});
    activate({calloutView_->trailing() == map->trailing() - 10, calloutView_->bottom() == map->bottom() - 10});
}

// Null if the screen has no card.
std::shared_ptr<UIView> HotelMapViewController::makePropertyCard()
{
    const Hotel &hotel = *mapManager_.hotel();
    // The order decides when the variant is asked for: not for a sold-out hotel, but still for a
    // screen that has no search.
    if (hotel.soldout || trackVariant(HotelMapPropertyView::experiment) == 0 || !searchOptions_)
        return nullptr;
    return std::make_shared<HotelMapPropertyView>(hotel, *searchOptions_);
}

std::shared_ptr<UIView> HotelMapViewController::makeBottomBar(const QColor &color)
{
    const auto button = std::make_shared<RZCallToActionButton>();
    showTranslation(*button, "book_now");
    button->titleLabel()->setFont(resvanaBoldParagraph());
    button->setAccessibilityIdentifier("book_now");
    button->onTap(guarded(this, [this] { actionBook(); }));
    activate({button->height() == 44});

    const auto bar = withMargins(button, {5, 8, 5, 8});
    bar->setBackgroundColor(color);
    return bar;
}

std::shared_ptr<UIButton> HotelMapViewController::makeMapTypeButton()
{
    constexpr double diameter = 44;
    const auto button = std::make_shared<UIButton>();
    button->setImage(UIImage::named("mapTypeIcon"));
    button->setBackgroundColor(Qt::white);
    // Half of the side turns the square into a circle: 44 / 2 gives a radius of 22.
    button->layer()->setCornerRadius(diameter / 2);
    button->layer()->setBorderColor(resvanaGrayColor03());
    button->layer()->setBorderWidth(0.5);
    setAccessibilityText(*button, "property_map_type");
    button->onTap(guarded(this, [this] { actionShowActionSheet(); }));
    activate({button->width() == diameter, button->height() == diameter});
    return button;
}

// Actions

void HotelMapViewController::actionBook()
{
    // Booking counts toward both experiments, whichever variants are shown. The goal numbers are
    // separate for each experiment: for the card, 1 is a touch on it, 2 is booking and 3 is the
    // map type button.
    trackCustomGoal(2, HotelMapPropertyView::experiment);
    trackCustomGoal(1, noSatelliteExperiment);
    open(*this, AvailabilityRoute{mapManager_.hotel()});
}

void HotelMapViewController::actionShowActionSheet()
{
    trackCustomGoal(3, HotelMapPropertyView::experiment);
    GoogleAnalyticsHelper::trackEvent("Map Type Button Pressed", "Property Map");
    // The sheet offers the opposite of the current type. Any type other than Standard counts as
    // satellite and leads back to the plain map.
    const bool isStandard = mapManager_.mapView()->mapType() == MKMapType::Standard;
    const auto sheet = std::make_shared<CustomActionSheet>();
    addButtons(*sheet,
               {{translatedStringForTag(isStandard ? "switch_to_satellite"_tag : "switch_to_map"_tag),
                 guarded(this, [this] { switchMapType(); })},
                {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel}});
    // The button is a direct subview of view(), so its frame is already in the coordinates that
    // the sheet is given.
    if (showActionSheetFromCalloutRect_)
        sheet->showFromRect(calloutView_->frame(), *view(), true);
    else
        sheet->showInView(*view());
}

void HotelMapViewController::switchMapType()
{
    // The old type is remembered before the map changes, because both tracking calls below still
    // depend on it. What the texts call satellite is the Hybrid type.
    const bool wasStandard = mapManager_.mapView()->mapType() == MKMapType::Standard;
    const MKMapType type = wasStandard ? MKMapType::Hybrid : MKMapType::Standard;
    mapManager_.mapView()->setMapType(type);
    // The choice is stored for later screens, whose constructor starts from storedMapType.
    setStoredMapType(type);
    GoogleAnalyticsHelper::trackEvent("Map Type Changed", "Property Map",
                                      wasStandard ? "Set to Satellite" : "Set to Standard");
    EventLog::skrell(wasStandard ? "map_mode_set_to_satellite" : "map_mode_set_to_standard");
}

// Zooming back

void HotelMapViewController::setCollapseFrame(const QRectF &frame)
{
    // The Done button is installed only here, together with the animator, so doneTapped can rely
    // on zoomAnimator_ being set. A second call replaces both.
    zoomAnimator_ = std::make_shared<RZZoomAnimatedTransition>();
    zoomAnimator_->setIsPop(true);
    zoomAnimator_->setEndFrame(frame);
    navigationItem(*this).setLeftBarButtonItem(barButton("done", guarded(this, [this] { doneTapped(); })));
}

void HotelMapViewController::doneTapped()
{
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation)
        return;
    // The start frame is taken at the tap, when the view has its final size. The delegate must be
    // in place before the pop, because the navigation controller asks it for the animator during
    // that call.
    zoomAnimator_->setStartFrame(view()->frame());
    navigation->setDelegate(this);
    navigation->popViewController(true);
}

HotelMapViewController::Animator
HotelMapViewController::animationControllerForOperation(UINavigationController &navigation,
                                                        UINavigationControllerOperation operation, const Controller &,
                                                        const Controller &)
{
    // Null leaves other operations with the standard animation.
    if (operation != UINavigationControllerOperation::Pop)
        return nullptr;
    // The delegate serves for one pop only. This screen is leaving the stack, so later transitions
    // must not come to it.
    navigation.setDelegate({});
    return zoomAnimator_;
}

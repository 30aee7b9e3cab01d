/*
 * Lists the ways to reach a hotel, one group at a time, with a table section for each departure
 * point. showGroup rebuilds departures_, which the table methods read, and requests ride estimates
 * where a ride can be offered. Answers are stored in their departure and the table is reloaded.
 * Tapping a ride row requests fresh estimates, and a successful answer opens a card of rides;
 * choosing one hands the journey to Uber and closes the card.
 */
#include "iPhoneUI/ViewControllers/TransportInfo/RZHotelTransportInfoViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Transport/RZHotelTransportInfoRouteCell.h"
#include "iPhoneUI/ViewControllers/TransportInfo/RZHotelTransportInfoSectionHeaderView.h"
#include "iPhoneUI/ViewControllers/TransportInfo/Rides/RZUberEstimateViewController.h"
#include "iPhoneUI/ViewControllers/TransportInfo/Rides/RZUberGetThereTableViewCell.h"

static const QString transportCategory = QStringLiteral("Hotel Transport Options");

static QString titleOfGroup(RZHotelTransportOptions::GroupKind kind)
{
    using enum RZHotelTransportOptions::GroupKind;
    switch (kind) {
    case Airport: return translatedStringForTag("ios_pb_transport_option_from_airport");
    case TrainStation: return translatedStringForTag("ios_pb_transport_option_from_train_station");
    case Taxi: return translatedStringForTag("ios_pb_transport_option_by_taxi");
    }
    // Reached only by a value outside the enumeration. Without a default case, compilers can warn
    // when a new kind has no title.
    return {};
}

// groups_ is computed from hotel_, so hotel_ must be declared before it in the class. A hotel
// without transport options gives no groups.
RZHotelTransportInfoViewController::RZHotelTransportInfoViewController(const RZCompletedResvana &resvana)
    : UITableViewController(UITableViewStyle::Grouped), StayScreen(resvana.resvana_id), hotel_(resvana.hotel),
      groups_(orEmpty(hotel_->transportOptions).availableTransportOptions()),
      uberManager_(ResvanaI18N::instance()->currentLanguageCode().code())
{
}

void RZHotelTransportInfoViewController::viewDidLoad()
{
    UITableViewController::viewDidLoad();
    showTranslation(*this, "ios_pb_transport_info");
    tableView()->setEstimatedRowHeight(130);
    tableView()->setRowHeight(UITableViewAutomaticDimension);
    tableView()->registerCellReuseIdentifier(RZHotelTransportInfoRouteCell::identifier,
                                             [] { return std::make_shared<RZHotelTransportInfoRouteCell>(); });
    tableView()->registerCellReuseIdentifier(RZUberGetThereTableViewCell::identifier,
                                             [] { return std::make_shared<RZUberGetThereTableViewCell>(); });
    addTransportOptionChooser();

    const UINavigationController *const navigation = navigationController(*this);
    // Only the first screen of a presented stack needs a button to close it; a pushed one can go
    // back.
    if (presentingViewController() && navigation && navigation->viewControllers().front().get() == this)
        addDismissButton(*this);

    // Must be set before showGroup, which asks uberIsEnabled whether to offer rides.
    uberExperimentVariant_ = trackVariant("ios_show_uber_transport_option");
    GoogleAnalyticsHelper::trackEvent("Uber App is installed", transportCategory,
                                      RZUberManager::uberAppInstalled() ? "Uber Installed" : "Uber Not Installed");
    // Without groups, departures_ is not filled and showGroup, which indexes groups_, must not
    // run.
    if (!groups_.empty())
        showGroup(0);
}

void RZHotelTransportInfoViewController::viewDidAppear(bool animated)
{
    UITableViewController::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Local Transportation Info");
}

void RZHotelTransportInfoViewController::addTransportOptionChooser()
{
    // With fewer than two groups there is nothing to choose.
    if (groups_.size() < 2)
        return;
    QStringList titles;
    // Segment numbers are used as indexes into groups_, so the titles must keep its order.
    for (const RZHotelTransportOptions::Group &group : groups_)
        titles += titleOfGroup(group.kind);
    const auto chooser = std::make_shared<UISegmentedControl>(titles);
    chooser->setSelectedSegmentIndex(int(shownGroup_));
    // A plain pointer, because a control that holds a shared pointer to itself in its own handler
    // is never freed.
    chooser->on(ValueChanged, [this, chooser = chooser.get()] { showGroup(size_t(chooser->selectedSegmentIndex())); });

    // The height of 56 less margins of 13 above and below leaves 30 for the control.
    const auto header = std::make_shared<UIView>(QRectF(0, 0, view()->bounds().width(), 56));
    addFillingSubview(*header, chooser, {13, 15, 13, 15});
    tableView()->setTableHeaderView(header);
}

// The index must be within groups_.
void RZHotelTransportInfoViewController::showGroup(size_t index)
{
    shownGroup_ = index;
    departures_.clear();
    // A ride needs both ends of the journey, so the point and the hotel must have a location.
    // Points without any routes get no ride row either.
    for (const RZHotelTransportOption &point : groups_[index].departurePoints) {
        const bool offersRide =
            uberIsEnabled() && point.locationOfDeparturePoint && hasLocation(*hotel_) && !point.transportRoutes.empty();
        departures_.push_back({point, offersRide});
    }
    tableView()->reloadData();
    tableView()->flashScrollIndicators();
    // Requests start only when the list is complete: loadEstimates keeps a reference to its
    // departure, which a further push_back could move.
    for (size_t section = 0; section < departures_.size(); ++section) {
        if (departures_[section].offersRide)
            loadEstimates(section, false);
    }
}

// Variant 2 offers rides to everyone, variant 1 only where the Uber app is installed, and other
// values to no one.
bool RZHotelTransportInfoViewController::uberIsEnabled() const
{
    return uberExperimentVariant_ == 2 || (uberExperimentVariant_ == 1 && RZUberManager::uberAppInstalled());
}

// The ride row follows the routes. With three routes, rows 0 to 2 are routes and row 3 is the
// ride; without a ride the table has no row 3 to ask about.
bool RZHotelTransportInfoViewController::isRideRow(const IndexPath &path) const
{
    return size_t(path.row) == departures_[size_t(path.section)].point.transportRoutes.size();
}

int RZHotelTransportInfoViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    const Departure &departure = departures_[size_t(section)];
    return int(departure.point.transportRoutes.size()) + (departure.offersRide ? 1 : 0);
}

std::shared_ptr<UITableViewCell>
RZHotelTransportInfoViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const Departure &departure = departures_[size_t(path.section)];
    if (isRideRow(path)) {
        const auto cell = table.dequeueReusableCellWithIdentifier<RZUberGetThereTableViewCell>(
            RZUberGetThereTableViewCell::identifier);
        // Also runs before an answer has arrived, with whatever the departure holds then; the
        // reload on completion configures the cell again.
        cell->configure(departure.estimates, departure.error);
        return cell;
    }
    const auto cell = table.dequeueReusableCellWithIdentifier<RZHotelTransportInfoRouteCell>(
        RZHotelTransportInfoRouteCell::identifier);
    cell->configure(departure.point.transportRoutes[size_t(path.row)]);
    return cell;
}

// Uses the same test as the header view below, so a section without a name has neither a view nor
// a height.
double RZHotelTransportInfoViewController::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    return departures_[size_t(section)].point.localizedNameOfDeparturePoint.isEmpty() ? 0
                                                                                      : UITableViewAutomaticDimension;
}

std::shared_ptr<UIView> RZHotelTransportInfoViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    const QString &start = departures_[size_t(section)].point.localizedNameOfDeparturePoint;
    if (start.isEmpty())
        return nullptr;
    return std::make_shared<RZHotelTransportInfoSectionHeaderView>(start, hotel_->localizedName());
}

bool RZHotelTransportInfoViewController::tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return isRideRow(path);
}

// Route rows are for reading only. A ride row asks for prices again instead of using those on
// display, so the card shows current ones.
void RZHotelTransportInfoViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (!isRideRow(path))
        return;
    GoogleAnalyticsHelper::trackEvent("Get there with uber tapped", transportCategory,
                                      RZUberManager::uberAppInstalled() ? "uber installed" : "uber not installed");
    loadEstimates(size_t(path.section), true);
}

void RZHotelTransportInfoViewController::loadEstimates(size_t section, bool thenOffersChoice)
{
    // The departure owns the request, so it outlives the completion.
    Departure &departure = departures_[section];
    // The result is stored before the reload, which reads it. If there are no estimates, no card
    // opens and the row shows the stored outcome.
    const auto show = [this, &departure, thenOffersChoice](const RideEstimates &estimates, const Error &error) {
        departure.estimates = estimates;
        departure.error = error;
        tableView()->reloadData();
        if (thenOffersChoice && !estimates.empty())
            offerRides(departure.point, estimates);
    };
    // The location can be dereferenced because only departures with offersRide get here, and
    // showGroup has checked it for them.
    departure.request = uberManager_.getPrice(*departure.point.locationOfDeparturePoint, hotel_->location, show);
}

void RZHotelTransportInfoViewController::offerRides(const RZHotelTransportOption &point, const RideEstimates &estimates)
{
    const auto rides = std::make_shared<RZUberEstimateViewController>(estimates);
    // The point is captured by value, as switching groups would destroy the departure it comes
    // from.
    rides->didSelectEstimate = guarded(this, [this, point](const RideEstimate &ride) { orderRide(point, ride); });
    presentScreen(*this, [&] {
        const RZCardContainerOptions options{.cardHeight = rides->calculatedHeight(), .showCloseButton = true};
        const auto card = std::make_shared<RZCardContainerViewController>(rides, options);
        // Kept so that orderRide can close the card.
        cardController_ = card;
        return card;
    });
}

// The pickup and product are added to parameters that already lead to the hotel, so all of them
// must be set before the handoff.
void RZHotelTransportInfoViewController::orderRide(const RZHotelTransportOption &point, const RideEstimate &estimate)
{
    GoogleAnalyticsHelper::trackEvent("Uber product chosen", transportCategory, estimate.localizedDisplayName);
    RideParameters parameters = rideParametersTo(*hotel_);
    setRidePickup(parameters, point.localizedNameOfDeparturePoint, *point.locationOfDeparturePoint);
    parameters["product_id"] = estimate.productID;
    RZUberManager::handOff(parameters);
    if (cardController_)
        cardController_->dismiss();
}

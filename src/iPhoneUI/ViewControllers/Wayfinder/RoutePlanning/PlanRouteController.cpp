/*
 * Opens a hotel's location, or a route to it, in Apple's or Google's maps application. The public
 * methods build a link for each application and pass both to chooseApplication(), which asks the
 * user if there is a choice; openIn() then opens the link and reports the result. Completions
 * receive the application that was opened, or nothing if the user cancelled or opening failed.
 * Since answers can arrive after the call has returned, the callbacks hold copies of the
 * controller rather than pointers to it.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/PlanRouteController.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/URLOpener.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/LocationPickerViewController.h"

namespace {

// The address of a place or a route in each application.
struct MapLinks
{
    // The Google link has the application's own scheme and can't be opened without it.
    QUrl apple, google;
    QString postalAddress; // to copy if neither can be opened
};

QString textOf(const CLLocationCoordinate2D &place)
{
    // Latitude first, with six decimals, as in "52.370216,4.895168". asprintf() ignores the
    // locale, so a decimal comma can't be confused with the separator.
    return QString::asprintf("%f,%f", place.latitude, place.longitude);
}

// Arguments of the directions page.
QList<std::pair<QString, QString>> argumentsFor(const Hotel &hotel)
{
    QList<std::pair<QString, QString>> arguments{{"q", hotel.name}, {"addr", withoutIsolates(fullAddress(hotel))}};
    if (hasLocation(hotel))
        arguments.push_back({"ll", textOf(hotel.location)});
    return arguments;
}

QString positionOrAddress(const Hotel &hotel)
{
    // The address is encoded here because it is pasted into a query as it is. "A & B" becomes
    // "A%20%26%20B"; otherwise the ampersand would end the argument.
    return hasLocation(hotel) ? textOf(hotel.location) : QUrl::toPercentEncoding(withoutIsolates(fullAddress(hotel)));
}

QUrl googleMapsLink(const QString &query)
{
    return QUrl("comgooglemaps://?" + query);
}

void openIn(MapsApplication application, const MapLinks &links, const PlanRouteController::Completion &completion)
{
    const bool isApple = application == MapsApplication::Apple;
    const QString name = isApple ? "apple" : "google";
    // Logged before the link is opened, so attempts that fail are counted too.
    EventLog::skrell("map_chooser_selection",
                     {{"selected_map", name},
                      {"resulted_map", name},
                      {"has_google_maps", PlanRouteController::isGoogleMapsInstalled()}});
    // The parameters are references, so the callback takes copies of the address and the
    // completion in case it runs later.
    openURL(isApple ? links.apple : links.google, [=, address = links.postalAddress](bool isOpened) {
        if (!isOpened)
            showMessageOfferingCopy(translatedStringForTag("no_browser_message", address),
                                    translatedStringForTag("no_browser_title"),
                                    translatedStringForTag("copy_street_address"), address);
        // A failure looks the same to the receiver as cancelling. The user has already been
        // offered the address to copy.
        if (completion)
            completion(isOpened ? std::optional(application) : std::nullopt);
    });
}

void chooseApplication(const MapLinks &links, const PlanRouteController::Completion &completion)
{
    const auto open = [links, completion](std::optional<MapsApplication> chosen) {
        if (chosen)
            openIn(*chosen, links, completion);
        else if (completion)
            completion({});
    };
    const auto screen = currentlyVisibleViewController();
    // With only one application, or no screen to ask on, there is no question and Apple's is used.
    if (!PlanRouteController::isGoogleMapsInstalled() || !screen)
        return open(MapsApplication::Apple);
    const auto clicked = [open](const RKActionSheet &sheet, int button) {
        // The other buttons are numbered in the order of the names below, 0 for Apple and 1 for
        // Google. A change to that list has to be made here as well.
        if (button == sheet.cancelButtonIndex())
            open({});
        else
            open(button == 0 ? MapsApplication::Apple : MapsApplication::Google);
    };
    std::make_shared<RKActionSheet>(
        translatedStringForTag("plan_route_choose_app_message"), translatedStringForTag("cancel"), QString(),
        QStringList{translatedStringForTag("apple_maps_app"), translatedStringForTag("google_maps_app")}, clicked)
        ->showInView(*screen->view());
}

} // namespace

PlanRouteController::PlanRouteController(std::shared_ptr<Hotel> hotel, UIViewController &source,
                                         const QString &eventLogKey)
    : hotel_(std::move(hotel)), source_(&source), eventLogKey_(eventLogKey)
{
}

bool PlanRouteController::isGoogleMapsInstalled()
{
    // iOS answers this only for schemes that are listed in the application's Info.plist. Without
    // the entry the result is false even if Google Maps is installed.
    return UIApplication::shared().canOpenURL(QUrl("comgooglemaps://"));
}

void PlanRouteController::showLocationWithCompletion(const Completion &completion) const
{
    QList<std::pair<QString, QString>> arguments = argumentsFor(*hotel_);
    // Without a direction mode or a starting point, the links show the place and not a route.
    arguments += {{"cp", "com.resvana"}, {"cpid", QString::number(hotel_->hotel_id)}};
    chooseApplication({ServerURLFunctions::directionsPageURL(arguments),
                       googleMapsLink("q=" + positionOrAddress(*hotel_)), fullAddress(*hotel_)},
                      completion);
}

void PlanRouteController::planRouteFrom(const std::optional<CLLocationCoordinate2D> &start,
                                        const Completion &completion) const
{
    QList<std::pair<QString, QString>> arguments = argumentsFor(*hotel_);
    arguments.push_back({"directionsmode", "driving"});
    QString query = "daddr=" + positionOrAddress(*hotel_) + "&directionsmode=driving";
    // Without a start, both links leave out "saddr" and name only the destination. With one, the
    // query reads "saddr=52.370216,4.895168&daddr=...&directionsmode=driving".
    if (start) {
        arguments.push_back({"saddr", textOf(*start)});
        query = "saddr=" + textOf(*start) + '&' + query;
    }
    chooseApplication({ServerURLFunctions::directionsPageURL(arguments), googleMapsLink(query), fullAddress(*hotel_)},
                      completion);
    // Doesn't wait for the user's choice, so a route counts as planned even if the sheet is
    // cancelled afterwards.
    trackRoutePlanning(start, *hotel_);
}

void PlanRouteController::planRouteFromCurrentLocationWithRealCompletion(const Completion &completion) const
{
    const auto &location = ResvanaLocationManager::sharedLocationManager()->currentLocation();
    const auto planned = [planner = *this, completion](std::optional<MapsApplication> opened) {
        // Tracked only once an application has really opened, unlike the event in
        // planRouteWithCompletion().
        if (opened)
            planner.trackPlannedRoute("plan_route_from_here", *opened);
        if (completion)
            completion(opened);
    };
    // An unknown location isn't an error. The route is then requested without a start.
    planRouteFrom(location ? std::optional(location->coordinate) : std::nullopt, planned);
}

void PlanRouteController::planRouteWithCompletion(const Completion &completion) const
{
    planRouteFromCurrentLocationWithRealCompletion(completion);
    GoogleAnalyticsHelper::trackEvent("tap", "plan_route_from_here_no_other", eventLogKey_);
}

// Leaves out trackPlannedRoute(), so the event log key plays no part here.
void PlanRouteController::planRouteFromLocationCoordinate(const CLLocationCoordinate2D &start,
                                                          const Completion &completion) const
{
    planRouteFrom(start, completion);
}

// The completion must be callable, since this method doesn't check it as the others do.
void PlanRouteController::planRouteFromOtherLocationWithCompletion(const Completion &completion) const
{
    // The screen may be gone by now, and then there is nothing to show the picker on.
    if (!source_)
        return completion({});
    const auto picked = [planner = *this, completion](LocationPickerViewController &picker,
                                                      const std::optional<CLLocationCoordinate2D> &start) {
        // Holds the picker weakly, as it may have been closed before the maps application answers.
        const auto planned = [planner, completion, picker = Weak<LocationPickerViewController>(&picker)](
                                 std::optional<MapsApplication> opened) {
            if (opened)
                planner.trackPlannedRoute("plan_route", *opened);
            // Closes the picker whatever the outcome, and before the completion runs, so the
            // receiver can show something else.
            if (picker)
                popOrDismiss(*picker.get());
            completion(opened);
        };
        // Cancelling in the picker takes the same path without an application: nothing is tracked,
        // but the picker closes and the completion is called.
        start ? planner.planRouteFrom(start, planned) : planned({});
    };
    const auto make = [&] { return std::make_shared<LocationPickerViewController>(picked); };
    // On a phone the picker is presented and needs a navigation controller of its own for its
    // title and Cancel button. On a tablet it joins the existing stack. popOrDismiss() above has
    // to cover both.
    if (Device::isTablet())
        pushScreen(*source_.get(), make);
    else
        presentScreen(*source_.get(), [&] { return std::make_shared<ResvanaNavigationController>(make()); });
}

void PlanRouteController::trackPlannedRoute(const QString &from, MapsApplication application) const
{
    // Without a key there is no name to log under, so neither service gets an event.
    if (eventLogKey_.isEmpty())
        return;
    const bool isGoogle = application == MapsApplication::Google;
    EventLog::skrell(eventLogKey_ + '_' + from, {{"maps_app", isGoogle ? "google_maps" : "maps"}});
    GoogleAnalyticsHelper::trackEvent("tap", from, eventLogKey_, isGoogle ? 1 : 0);
}

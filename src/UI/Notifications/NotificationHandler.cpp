/*
 * Carries out a notification's action by looking up its identifier in a table of handlers, which
 * read their arguments and open a screen. Handlers that need a whole reservation share
 * getResvanaFromNotification(), which finds it first and calls back, possibly later. Those for
 * ratings and photos pass on the number alone. Import failures are shown to the user as well as
 * tracked.
 */
#include "UI/Notifications/NotificationHandler.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Notifications/Center/NotificationsTracking.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Trips/ResvanaImport.h"
#include "Platform/Foundation/Device.h"
#include "UI/Links/OpenReservation.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Web/WebPages.h"

namespace {

// The action's identifier replaces "%1".
void trackError(const QString &description, const NotificationRecord &notification)
{
    NotificationsTracking::trackError(description.arg(notification.actionIdentifier));
}

// Tracks a missing number itself, so callers need only stop when the result is empty.
QString resvanaIdentifierFromNotification(const NotificationRecord &notification)
{
    const QString number = notification.resvanaIdentifier();
    if (number.isEmpty())
        trackError("No resvana identifier received for notification '%1'", notification);
    return number;
}

// Reservations

void showImportError(const QString &number, const Error &error)
{
    ResvanaImport::trackFailure(number, error, "Notification Center");
    // A wrong number or PIN gets its own title and, where there is one, the error's own message;
    // other errors get the general alert.
    if (!ResvanaImport::isWrongNumberOrPin(error))
        return showError(error);
    const QString reason = error.message();
    showMessage(reason.isEmpty() ? translatedStringForTag("get_myresvanas_error_message") : reason,
                translatedStringForTag("get_myresvanas_error_title"));
}

using ResvanaHandler = std::function<void(const std::shared_ptr<RZCompletedResvana> &)>;

// Imports a reservation that isn't stored. Shows and tracks failures, after which `found` isn't called.
void getResvanaFromNotification(const NotificationRecord &notification, ResvanaHandler found)
{
    // Tracked in addition to the specific cause, so each failing path below calls it once.
    const auto fail = [] { NotificationsTracking::trackError("Failed to import resvana"); };
    const QString number = resvanaIdentifierFromNotification(notification), pin = notification.pincode();
    if (number.isEmpty())
        return fail();
    // A PIN is needed only for a reservation that isn't stored; a stored one continues with an
    // empty PIN.
    if (pin.isEmpty() && !AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number)) {
        trackError("No pincode received for notification '%1'", notification);
        return fail();
    }
    // Copies what it needs, as it may run after this function has returned and the notification is
    // gone.
    const auto finish = [=, found = std::move(found)](const auto &resvana, const Error &error) {
        if (resvana)
            return found(resvana);
        showImportError(number, error);
        fail();
    };
    findReservation(number, pin, finish);
}

void confirmationHandler(const NotificationRecord &notification)
{
    getResvanaFromNotification(notification, [](const auto &resvana) {
        RZUIOpener::openFromVisibleScreen(ConfirmationRoute{resvana, ConfirmationRoute::Origin::NotificationCenter});
    });
}

void actionsListHandler(const NotificationRecord &notification)
{
    getResvanaFromNotification(
        notification, [](const auto &resvana) { RZUIOpener::openFromVisibleScreen(SingleResvanaRoute{resvana}); });
}

void openCheckInOutTimes(const std::shared_ptr<RZCompletedResvana> &resvana, const QString &roomReservationId)
{
    // Shared by the cancel callback and the one for the answer, which can both outlive this
    // function. Cancelling doesn't stop the request; it makes the answer go unused.
    const auto isCancelled = std::make_shared<bool>(false);
    const auto loading = std::make_shared<LoadingToken>(ApplicationServices::shared().showLoading(
        translatedStringForTag("loading"), [isCancelled] { *isCancelled = true; }));
    // The callback's copy keeps the manager alive until the answer arrives, and then hands it on
    // to the screen.
    const auto manager = std::make_shared<RZRemoteResvanaManager>(resvana);
    manager->getHotelReservationChangeInfo(
        [=, session = AccountSession::current()](const ReservationChangeInfo &info, const Error &error) {
            // Hidden before the checks, so that a failed answer removes it too.
            loading->hide();
            // The session was captured when the request began, so the reservation isn't opened for
            // a user who has signed in since.
            if (!error && !*isCancelled && session.isCurrent())
                RZUIOpener::openFromVisibleScreen(CheckInOutTimesRoute{manager, roomReservationId, info});
        });
}

void checkinCheckoutHandler(const NotificationRecord &notification)
{
    // Tracked before the tablet check, so opened notifications count on tablets too.
    GoogleAnalyticsHelper::trackEvent("Open CICO in Notification", "Resvana Home");
    EventLog::skrell("cico_notification_opened", QVariantMap{{"source", "notification"}});
    if (Device::isTablet()) // which has no such screen
        return;
    const QString roomReservationId = stringForKey(notification.actionArguments, "rres_id");
    if (roomReservationId.isEmpty())
        trackError("No room reservation id received for notification '%1'", notification);
    getResvanaFromNotification(notification,
                               [=](const auto &resvana) { openCheckInOutTimes(resvana, roomReservationId); });
}

// Reviews

void reviewPostedHandler(const NotificationRecord &notification)
{
    const qint64 identifier = longLongForKey(notification.actionArguments, "hotel_id");
    if (identifier == 0)
        return trackError("No hotel identifier received for notification '%1'", notification);
    // The route needs the hotel itself, not just its number, so a hotel that the cloud doesn't
    // return is tracked and nothing opens.
    if (const auto hotel = HotelCloud::instance()->hotelForID(identifier))
        RZUIOpener::openFromVisibleScreen(HotelReviewsRoute{.hotel = hotel, .isModal = true});
    else
        trackError("Hotel was missing in hotel cloud notification '%1'", notification);
}

// Needs no PIN, since the screen opens by number without importing the reservation first.
void rateCheckInHandler(const NotificationRecord &notification)
{
    if (const QString number = resvanaIdentifierFromNotification(notification); !number.isEmpty())
        RZUIOpener::openFromVisibleScreen(CheckInRatingRoute{number});
}

void uploadPhotosHandler(const NotificationRecord &notification)
{
    if (const QString number = resvanaIdentifierFromNotification(notification); !number.isEmpty())
        RZUIOpener::openFromVisibleScreen(PhotoReviewRoute{number});
}

void openUserReviewFromNotification(const NotificationRecord &notification)
{
    RZUIOpener::openFromVisibleScreen(
        UserReviewWithIDRoute{stringRepresentationForKey(notification.actionArguments, "review_id")});
}

// Travel

void trackGuideOpened()
{
    GoogleAnalyticsHelper::trackEvent("Open City Guide Detail V3 in Notification", "Cityguide List");
    EventLog::skrell("city_guides_opened", QVariantMap{{"source", "notification"}, {"new_landing", 1}});
}

// Tries the city's guide first. If the number is missing or the guide can't be opened, it falls
// back to the list, which gets the city to scroll to, or 0 without a number. Tracking is passed to
// the guide's route alone, so falling back to the list doesn't count as opening a guide.
void travelGuidesListHandler(const NotificationRecord &notification)
{
    const auto city = longLongNumberForKey(notification.actionArguments, "ufi");
    // Until the catalogue is loaded, the guide is unknown. The list loads it.
    if (!city
        || !RZUIOpener::openFromVisibleScreen(
            CityGuideRoute{.cityUFI = *city, .isModal = true, .opened = trackGuideOpened}))
        RZUIOpener::openFromVisibleScreen(CityGuidesListRoute{.isModal = true, .scrollToUfi = city.value_or(0)});
}

void attractionRecommendationHandler(const NotificationRecord &notification)
{
    constexpr auto experiment = "pb_attraction_weather_notification";
    // Variant 0 drops the action before a reservation is looked for or an error could be shown.
    if (RZFlatExperimentsController::sharedController().trackVariantByDeviceType(experiment) == 0)
        return;
    // The arguments are copied because the import may finish after the notification is gone.
    getResvanaFromNotification(notification, [arguments = notification.actionArguments](const auto &resvana) {
        // Title, text and landmarks must each be present, though the icon needn't be; otherwise
        // nothing opens.
        const auto title = objectForKey<QString>(arguments, "title"), text = objectForKey<QString>(arguments, "text");
        const auto landmarks = objectForKey<QVariantList>(arguments, "landmarks");
        if (title && text && landmarks
            && RZUIOpener::openFromVisibleScreen(
                AttractionRecommendationsRoute{resvana, *title, *text, stringForKey(arguments, "icon"), *landmarks}))
            trackGuideOpened();
    });
}

// Web

void openURLHandler(const NotificationRecord &notification)
{
    // Strict mode makes a malformed address invalid instead of repairing it, as QUrl's tolerant
    // mode would try to. The host is checked separately, since a URL can parse without one.
    const QUrl url(stringForKey(notification.actionArguments, "url"), QUrl::StrictMode);
    if (!isWebURL(url) || url.host().isEmpty())
        return NotificationsTracking::trackError("Failed to create URL from notification");
    // Without a visible screen there is nothing to present from, so the page is dropped.
    if (const auto from = RZUI::shared().visibleScreen())
        presentScreen(*from, [&] { return makeWebPage(url); });
}

} // namespace

void NotificationHandler::handleNotification(const NotificationRecord &notification)
{
    // Built once, at the first call. A new action needs an entry here, or it's tracked as
    // unrecognized.
    static const std::map<QString, void (*)(const NotificationRecord &)> handlers{
        {"open-confirmation", confirmationHandler}, {"open-resvana-actions", actionsListHandler},
        {"review-posted", reviewPostedHandler},     {"rate-checkin", rateCheckInHandler},
        {"upload-photos", uploadPhotosHandler},     {"open-url", openURLHandler},
        {"travel-guide", travelGuidesListHandler},  {"recommendation", attractionRecommendationHandler},
        {"cico-action", checkinCheckoutHandler},    {"helpful-vote", openUserReviewFromNotification},
    };
    const auto handler = handlers.find(notification.actionIdentifier);
    if (handler == handlers.end())
        return trackError("Unrecognized notification action: '%1'", notification);
    // Set before the handler runs, so that a crash report from within it can name the action.
    RZCrashlyticsWrapper::setSelector(notification.actionIdentifier, *this);
    handler->second(notification);
}

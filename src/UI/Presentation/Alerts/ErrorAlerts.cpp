/*
 * Turns errors into texts for the user, logs them and shows them in alerts. textFor() picks the
 * text, logForUser() logs it, and showError() or retryAlert() displays it. Two kinds of error are
 * kept out of this path: a refused token brings up no alert here, and a search without results has
 * its own message and log event. Callers can rely on their callback in the silent cases too, but
 * it then runs before the function returns.
 */
#include "UI/Presentation/Alerts/ErrorAlerts.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/DataModel/Locations/Location.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Strings/SearchStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RetryAlert.h"

ErrorText textFor(const Error &error)
{
    // Has to come before the check of the domain: a failed write during a download belongs to the
    // URL domain too and would otherwise be shown as a network error.
    if (error.is(URLError::domain(), URLError::CannotWriteToFile)
        || error.is(fileErrorDomain, int(FileError::CannotWrite)))
        return {"data_not_saved_title"_tag, "generic_error_message"_tag};
    if (error.domain() == URLError::domain()) {
        switch (error.code()) {
        case URLError::TimedOut: return {"timed_out"_tag, "timed_out_message"_tag};
        case URLError::ConnectionLost: return {"connection_lost"_tag, "no_internet_message"_tag};
        case URLError::NotConnectedToInternet: return {"no_internet"_tag, "no_internet_message"_tag};
        default: return {"network_error"_tag, "network_error_message"_tag};
        }
    }
    if (error.is(ResvanaErrorDomain, kURLAuthenticationError))
        return {"authentication_error"_tag, "authentication_error_message"_tag};
    return {"generic_error"_tag, "generic_error_message"_tag};
}

static void logNoHotelsFound(const Location &place)
{
    const ReservationInProgress &reservation = ReservationInProgress::current();
    QVariantMap data;
    // Empty texts are left out, so an invalid date, which Qt turns into an empty string, adds no
    // key to the event.
    const auto add = [&](const char *key, const QString &text) {
        if (!text.isEmpty())
            data.insert(key, text);
    };
    add("destination name", place.string());
    // Coordinates are logged for cities only, latitude first and with six decimals: 52.5 and 13.4
    // become "52.500000,13.400000".
    if (place.locationType() == LocationType::City)
        add("location", QString("%1,%2").arg(place.latitude(), 0, 'f').arg(place.longitude(), 0, 'f'));
    add("checkin", reservation.checkin().toString(Qt::ISODate));
    add("checkout", reservation.checkout().toString(Qt::ISODate));
    EventLog::skrell("no_hotels_found", data);
}

static void showClosable(const QString &message, const QString &title, std::function<void()> closed)
{
    // Without other titles, the alert has a single button, so the index doesn't matter. The
    // callback may be empty.
    showMessage(message, title, translatedStringForTag("OK"), {}, [closed = std::move(closed)](int) {
        if (closed)
            closed();
    });
}

static void showNoHotelsFound(std::function<void()> closed)
{
    // Kept in a variable because the place below is only a reference.
    const auto destination = ReservationInProgress::current().destination();
    const Location &place = orEmpty(destination);
    logNoHotelsFound(place);

    // For a search around the current location, the country isn't known yet.
    const CountryCode &country = place.countryCode();
    // An unknown country counts as offered, so the message about a whole country without hotels
    // appears only if the database confirms it.
    const bool isOffered = !country || CountriesDB::instance().countryHasHotels(country);
    showClosable(isOffered ? localizedNoHotelsMessage2(place.displayName())
                           : translatedStringForTag("no_hotels_in_country"),
                 translatedStringForTag("no_hotels_title"), std::move(closed));
}

static ErrorText logForUser(const Error &error)
{
    // Returned to the caller, so that the title in the log and the one in the alert come from the
    // same choice.
    const ErrorText text = textFor(error);
    // The error's details may contain a URL with all request parameters.
    EventLog::skrell(text.title.text(), Error(error.domain(), error.code()));
    return text;
}

void showError(const Error &error, std::function<void()> closed)
{
    // Nothing is logged or shown in these cases, but the caller still gets its callback, as if an
    // alert had been closed.
    if (error.is(URLError::domain(), URLError::Cancelled) || isRefusedToken(error)) {
        if (closed)
            closed();
        return;
    }
    // Must precede logForUser(), which would log this as a general error.
    if (error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
        return showNoHotelsFound(std::move(closed));
    const auto [title, message] = logForUser(error);
    showClosable(translatedStringForTag(message), translatedStringForTag(title), std::move(closed));
}

std::shared_ptr<UIAlertController> retryAlert(const Error &error, std::function<void()> retry,
                                              std::function<void()> declined)
{
    // The error is logged when the alert is built, whether or not the caller then shows it.
    const auto [title, message] = logForUser(error);
    const auto choose = [=](int button) {
        // alertWithMessage() numbers the cancel button 0 and the first other button 1, so 1 means
        // "try again". Either action may be empty.
        if (const auto &action = button == 1 ? retry : declined)
            action();
    };
    return alertWithMessage(translatedStringForTag(message), translatedStringForTag(title),
                            translatedStringForTag("cancel"), {translatedStringForTag("try_again")}, choose);
}

void showErrorWithRetry(const Error &error, std::function<void()> retry, std::function<void()> declined)
{
    // The refused token is checked before retryAlert() is called, because that would already log
    // the error.
    if (!isRefusedToken(error))
        show(retryAlert(error, std::move(retry), std::move(declined)));
    else if (declined)
        declined();
}

void showNoInternetMessage()
{
    showMessage(translatedStringForTag("no_internet_message"), translatedStringForTag("no_internet"));
}

/*
 * Finds a reservation by number and PIN and opens a screen for it. findReservation() answers from
 * the store or imports; findReservationOrShowError() adds the messages for failures, and the three
 * functions that open a screen are built on it. They close or open screens only once the
 * reservation is there, so a failure leaves the user where they were. The state of an import lives
 * in closures, apart from the message about a wrong PIN, which the next attempt has to find again.
 */
#include "UI/Links/OpenReservation.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Trips/ResvanaImport.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

void findReservation(const QString &number, const QString &pin, const ReservationFound &found)
{
    AggregateResvanaCloud &reservations = *AggregateResvanaCloud::instance();
    if (const auto stored = reservations.storedResvanaWithIdentifier(number))
        return found(stored, {});
    // Shared by the sheet's cancel callback and `finish`. Cancelling doesn't stop the import, but
    // only keeps its result from `found`.
    const auto isCancelled = std::make_shared<bool>(false);
    const auto loading = std::make_shared<LoadingToken>(ApplicationServices::shared().showLoading(
        translatedStringForTag("import_myresvana"), [isCancelled] { *isCancelled = true; }));
    // The session is noted before the import starts, to be compared when it ends. `found` is
    // copied too, as the caller's reference may be gone by then.
    const auto finish = [=, wasSignedIn = RequestIdentity::current().isSignedIn(),
                         session = AccountSession::current()](const auto &imported, const Error &error) {
        loading->hide();
        // A guest has no session to lose: wasSignedIn is false, so they get the result even if
        // they sign in meanwhile.
        const bool isOfFormerUser = wasSignedIn && !session.isCurrent();
        if (!*isCancelled && !isOfFormerUser)
            found(imported, error);
    };
    // Into the device's store: the account's would lose it with the next refresh, unless the reservation is on its
    // first pages. It isn't linked to the account, because any web page can hold a link to another traveller's
    // reservation.
    reservations.addNotifiedResvana(number, pin, finish);
}

// Weak, so that lock() gives null once the message is gone, and no message is kept alive from
// here.
static std::weak_ptr<UIAlertController> &messageAboutPin()
{
    return singleton([] { return std::weak_ptr<UIAlertController>(); });
}

static void showMessageAboutPin()
{
    const auto message =
        alertWithMessage(translatedStringForTag("invalid_booknumber_or_pincode"), {}, translatedStringForTag("OK"), {});
    messageAboutPin() = message;
    show(message);
}

// Shows failures, after which `found` isn't called.
static void findReservationOrShowError(const QString &number, const QString &pin,
                                       const std::function<void(const std::shared_ptr<RZCompletedResvana> &)> &found)
{
    findReservation(number, pin, [found](const auto &resvana, const Error &error) {
        if (const auto former = messageAboutPin().lock())
            former->accessibilityPerformEscape(); // or it would be above the stay that was found
        if (resvana)
            return found(resvana);
        ResvanaImport::isWrongNumberOrPin(error) ? showMessageAboutPin() : showError(error);
    });
}

template <class Route>
static void openFromReservationsList(const QString &number, const QString &pin,
                                     Route (*makeRoute)(const std::shared_ptr<RZCompletedResvana> &resvana))
{
    findReservationOrShowError(number, pin, [makeRoute](const auto &resvana) {
        RZUI::shared().closeScreens([makeRoute, resvana] {
            // The list has to be open first, since the route opens from the screen that is
            // visible.
            RZUI::shared().openScreen("my-resvanas");
            RZUIOpener::openFromVisibleScreen(makeRoute(resvana));
        });
    });
}

// Links get this origin as well as notifications, since both functions that open a confirmation
// use it.
static ConfirmationRoute confirmationRoute(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    return {resvana, ConfirmationRoute::Origin::PushNotification};
}

void openResvanaConfirmation(const QString &number, const QString &pin)
{
    openFromReservationsList(number, pin, confirmationRoute);
}

void openConfirmationAboveVisibleScreen(const QString &number, const QString &pin)
{
    findReservationOrShowError(
        number, pin, [](const auto &resvana) { RZUIOpener::openFromVisibleScreen(confirmationRoute(resvana)); });
}

void openManageReservation(const QString &number, const QString &pin)
{
    // The route's type is named because it can't be deduced from a lambda. The lambda captures
    // nothing, so it converts to the function pointer.
    openFromReservationsList<ManageReservationRoute>(
        number, pin, [](const auto &resvana) { return ManageReservationRoute{resvana}; });
}

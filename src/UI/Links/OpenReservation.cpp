#include "UI/Links/OpenReservation.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Trips/ResvanaImport.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

void findReservation(const QString &number, const QString &pin, ReservationSource source, const ReservationFound &found)
{
    AggregateResvanaCloud &reservations = *AggregateResvanaCloud::instance();
    if (const auto stored = reservations.storedResvanaWithIdentifier(number))
        return found(stored, {});
    const auto isCancelled = std::make_shared<bool>(false);
    const auto loading = std::make_shared<LoadingToken>(ApplicationServices::shared().showLoading(
        translatedStringForTag("import_myresvana"), [isCancelled] { *isCancelled = true; }));
    const auto finish = [=, session = AccountSession::current()](const auto &imported, const Error &error) {
        loading->hide();
        const bool isOfFormerUser = source == ReservationSource::Notification && !session.isCurrent();
        if (!*isCancelled && !isOfFormerUser)
            found(imported, error);
    };
    // Into the device's store: the account's would lose it with the next refresh, unless the reservation is on its
    // first pages.
    if (source == ReservationSource::Notification)
        reservations.addNotifiedResvana(number, pin, finish);
    else
        reservations.addDeviceResvana(number, pin, finish);
}

template <class Route>
static void openFromReservationsList(const QString &number, const QString &pin, ReservationSource source,
                                     Route (*makeRoute)(const std::shared_ptr<RZCompletedResvana> &resvana))
{
    findReservation(number, pin, source, [makeRoute](const auto &resvana, const Error &error) {
        if (!resvana) {
            return ResvanaImport::isWrongNumberOrPin(error)
                ? showMessage(translatedStringForTag("invalid_booknumber_or_pincode"))
                : showError(error);
        }
        RZUI::shared().closeScreens([makeRoute, resvana] {
            RZUI::shared().openScreen("my-resvanas");
            RZUIOpener::openFromVisibleScreen(makeRoute(resvana));
        });
    });
}

void openResvanaConfirmation(const QString &number, const QString &pin, ReservationSource source)
{
    openFromReservationsList<ConfirmationRoute>(number, pin, source, [](const auto &resvana) {
        return ConfirmationRoute{resvana, ConfirmationRoute::Origin::PushNotification};
    });
}

void openManageReservation(const QString &number, const QString &pin)
{
    openFromReservationsList<ManageReservationRoute>(
        number, pin, ReservationSource::Link, [](const auto &resvana) { return ManageReservationRoute{resvana}; });
}

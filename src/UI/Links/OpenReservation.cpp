#include "UI/Links/OpenReservation.h"

#include "Core/Account/AccountError.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

using ReservationFound = std::function<void(const std::shared_ptr<RZCompletedResvana> &)>;

static void findReservation(const QString &number, const QString &pin, const ReservationFound &found)
{
    AggregateResvanaCloud &reservations = *AggregateResvanaCloud::instance();
    if (const auto stored = reservations.storedResvanaWithIdentifier(number))
        return found(stored);
    const auto isCancelled = std::make_shared<bool>(false);
    const auto loading = std::make_shared<LoadingToken>(ApplicationServices::shared().showLoading(
        translatedStringForTag("import_myresvana"), [isCancelled] { *isCancelled = true; }));
    reservations.addResvana(number, pin, {}, [=](const auto &imported, const Error &error) {
        loading->hide();
        if (*isCancelled)
            return;
        if (imported)
            found(imported);
        else if (isConnectionProblem(error))
            showError(error);
        else
            showMessage(translatedStringForTag("invalid_booknumber_or_pincode"));
    });
}

template <class Route>
static void openFromReservationsList(const Route &route)
{
    RZUI::shared().openScreen("my-resvanas");
    RZUIOpener::openFromVisibleScreen(route);
}

void openResvanaConfirmation(const QString &number, const QString &pin)
{
    findReservation(number, pin, [](const auto &resvana) {
        openFromReservationsList(ConfirmationRoute{resvana, ConfirmationRoute::Origin::PushNotification});
    });
}

void openManageReservation(const QString &number, const QString &pin)
{
    findReservation(number, pin,
                    [](const auto &resvana) { openFromReservationsList(ManageReservationRoute{resvana}); });
}

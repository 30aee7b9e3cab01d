#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// The pass is a plain JSON document, because there is no wallet that could check a signature.
static QVariant getWalletPass(const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(call.text("bn"), call.text("pincode"));
    if (!reservation)
        return wrongPinFault(call);
    const QVariantMap entry = reservationResponse(*reservation, call, world);
    QVariantMap pass;
    for (const char *key :
         {"id", "pincode", "hotel_name", "hotel_full_address", "hotel_telephone", "checkin", "checkout"})
        pass.insert(key, entry[key]);
    return QVariantMap{{"pass", pass}};
}
SERVER_METHOD("mobile.getWalletPass", getWalletPass);

// No mail is sent; the reservation's "pretrip_emails" counts the requests.
static QVariant requestPretripEmail(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    auto reservation = Reservations(world).findOwned(call.text("bn"), account->id);
    if (!reservation)
        return QVariantMap{{"status", "failed"}};
    reservation->values["pretrip_emails"] = reservation->values["pretrip_emails"].toInt() + 1;
    Reservations(world).save(*reservation);
    return QVariantMap{{"status", "success"}};
}
SERVER_METHOD("mobile.requestPretripEmail", requestPretripEmail);

/*
 * Keeps the travel purpose and the survey answers as single values of a reservation. Each method
 * judges its own value and hands the verdict to storeAnswer, which finds the reservation, refuses
 * or saves, and echoes the stored value.
 */
#include "servers/Methods/Changes/ManagedReservation.h"
#include "servers/Methods/ServerMethods.h"

// Stores one value with the reservation, also with a cancelled one. "nps" and "nps_text" are the survey's answers.
static QVariant storeAnswer(const ServerCall &call, World &world, const QString &key, const QVariant &value,
                            bool isValid)
{
    Reservations reservations(world);
    auto reservation = reservations.find(call.text("bn"), call.text("pincode"));
    if (!reservation)
        return wrongPinFault(call);
    // The PIN is checked first, so an invalid answer with a wrong PIN gets the fault, not the
    // refusal.
    if (!isValid || reservation->values["refuses_changes"].toBool())
        return refusedChange;
    reservation->values.insert(key, value);
    reservations.save(*reservation);
    return QVariantMap{{"status", "success"}, {"data", QVariantMap{{key, value}}}};
}

static QVariant updateReservationTravelPurpose(const ServerCall &call, World &world)
{
    const QString purpose = call.text("travel_purpose");
    return storeAnswer(call, world, "travel_purpose", purpose, purpose == u"business" || purpose == u"leisure");
}
SERVER_METHOD("mobile.updateReservationTravelPurpose", updateReservationTravelPurpose);

static QVariant netPromoterScore(const ServerCall &call, World &world)
{
    // The score and the text are stored by separate calls; a call with both keeps only the score.
    if (!call.has("nps"))
        return storeAnswer(call, world, "nps_text", call.text("free_text"), true);
    const qint64 score = call.integer("nps", -1);
    return storeAnswer(call, world, "nps", score, score >= 0 && score <= 10);
}
SERVER_METHOD("mobile.NPS", netPromoterScore);

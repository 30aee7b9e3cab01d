#pragma once

#include <QStringList>

class ServerCall;
class World;

enum class Refusal {
    CardNumber,
    StoredCard,
    CardExpiry,
    CardCVC,
    CardType,
    Combination,
    InternalError,
    RoomFull,
    Fraud,
    FraudWithoutLink,
    Captcha,
    SessionExpired,
    PriceChanged,
    AlreadyProcessed, // the reservation is made, but two responses say that it is still being processed
    Unnumbered,       // succeeds with the number and the PIN "0"
    OtherCardType,    // the number belongs to another type of card
};

QVariant refusalFault(Refusal refusal, const ServerCall &call);
// The refusal that a test card or the control command "refuseReservation" asks for.
std::optional<Refusal> takeRequestedRefusal(const ServerCall &call, World &world);
// A line for each test card.
QStringList testCardHints();

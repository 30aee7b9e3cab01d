/*
 * Describes the refusals that a reservation can meet, and lets a tester provoke each of them. A
 * refusal is requested either by the control command, which sets a number of times in the world's
 * state, or by a card number derived from its place in the table. takeRequestedRefusal looks at
 * the state first and then at the card, while refusalFault turns any refusal, real or requested,
 * into the response. The table is indexed by the enumeration, so both must change together.
 */
#include "servers/Methods/Reserving/Refusals.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

struct RefusalFacts
{
    const char *name;
    int code;
    const char *message;
};

// In the order of the enumeration.
constexpr RefusalFacts refusals[] = {
    {"cc_number", 1101, "cc_number is invalid"},
    {"cc_id", 1101, "cc_id is unknown"},
    {"cc_expiration_date", 1102, "cc_expiration_date is before the end of the stay"},
    {"cc_cvc", 1103, "cc_cvc is invalid"},
    {"cc_type", 1104, "cc_type is not accepted"},
    {"combination", 1106, "the rooms can't be reserved in this combination"},
    {"internal_error", 1000, "internal error"},
    {"room_full", 1107, "the room is no longer available"},
    {"fraud", 2006, "this reservation needs a further check at %1 before we can accept it"},
    {"fraud_without_link", 2006, "this reservation needs a further check"},
    {"captcha", 1142, "a captcha is required"},
    {"session_expired", -1, "the session has expired"},
    {"price_changed", 1108, ""},
    {"already_processed", 1109, "this request is already processed"},
    {"unnumbered", 0, ""},
    {"other_cc_type", 1104, "cc_type doesn't fit the number"},
};

struct RequestedRefusal
{
    // Means nothing while `times` is 0.
    Refusal refusal = {};
    qint64 times = 0;
};

QString testCardNumber(size_t index)
{
    // The two digits after the prefix are the index plus one: "captcha", at index 10, gets 11.
    const QString prefix = QStringLiteral("4111111111110%1").arg(index + 1, 2, 10, QChar(u'0'));
    int checkDigit = 0;
    // The number has to pass the check digit test, or the reservation would be refused as
    // CardNumber before the requested refusal is looked up.
    while (!hasValidCheckDigit(prefix + QString::number(checkDigit)))
        ++checkDigit;
    return prefix + QString::number(checkDigit);
}

} // namespace

QVariant refusalFault(Refusal refusal, const ServerCall &call)
{
    const RefusalFacts &facts = refusals[int(refusal)];
    // Takes effect only in a message with "%1", which is the one of "fraud".
    const QString checkPage = call.webURL("/general." + call.language() + ".html?tmpl=docs/reservation-check");
    // The application has its own texts for the others.
    const QString message = refusal == Refusal::PriceChanged ? phrase("refusal_price_changed", call.language())
                                                             : QString(facts.message).replace("%1", checkPage);
    return serverFault(ServerFaultCode(facts.code), call, message);
}

std::optional<Refusal> takeRequestedRefusal(const ServerCall &call, World &world)
{
    // Each call uses up one time. Cards are compared only when none is left, and they refuse
    // however often they are used.
    if (RequestedRefusal &requested = world.state<RequestedRefusal>(); requested.times > 0) {
        --requested.times;
        return requested.refusal;
    }
    const QString number = call.text("cc_number").remove(u' ');
    for (size_t index = 0; index < std::size(refusals); ++index) {
        if (number == testCardNumber(index))
            return Refusal(index);
    }
    return {};
}

QStringList testCardHints()
{
    QStringList lines{"Reserve with the Visa card 4111111111111111, any later expiry and any CVC. To be refused, use:"};
    for (size_t index = 0; index < std::size(refusals); ++index)
        lines += QStringLiteral("  %1  %2").arg(testCardNumber(index), refusals[index].name);
    return lines;
}

// Arguments: "reason", a name from the table above, and "times", by default 1.
static QVariant refuseReservation(const ServerCall &call, World &world)
{
    const auto found =
        std::ranges::find_if(refusals, [&](const auto &each) { return call.text("reason") == each.name; });
    if (found == std::end(refusals))
        return serverFault(ServerFaultCode::NotFound, call, "unknown reason");
    // Replaces an earlier request with whatever was left of it; 0 times cancels it.
    world.state<RequestedRefusal>() = {Refusal(found - refusals), call.integer("times", 1)};
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("refuseReservation", refuseReservation);

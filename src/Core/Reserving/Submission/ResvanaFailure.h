#pragma once

#include "Platform/Foundation/Error.h"

#include <QUrl>

#include <optional>

class CreditCard;

// Why a reservation request failed, and what to tell the user.
class ResvanaFailure
{
public:
    enum class Kind {
        Offline,           // nothing was sent
        SelectionChanged,  // nothing was sent, because the screen shows other rooms or dates
        DeviceFull,        // nothing was sent, because its request ID couldn't be stored
        EarlierReserved,   // nothing was sent, because an earlier order turned out to be reserved
        EarlierUnanswered, // nothing was sent, because the server doesn't say what became of an earlier order
        ConnectionLost,    // the reservation may exist
        BadResponse,       // the reservation may exist
        CardNumber,
        CardExpiry,
        CardCVC,
        CardType,
        Combination,
        RoomFull,
        PriceChanged,
        Fraud,
        ServerError,
        AlreadyProcessed,
        SessionExpired,
        CaptchaRequired,
        Other,
    };

    // The card is the one that was sent, or null.
    ResvanaFailure(const Error &error, const CreditCard *card);
    explicit ResvanaFailure(Kind kind) : kind_(kind) {}
    // The server reported no error, but no number and PIN either.
    static ResvanaFailure withoutNumber(const QVariant &response);

    Kind kind() const { return kind_; }
    const Error &error() const { return error_; }
    // Only of withoutNumber().
    const std::optional<QVariant> &response() const { return response_; }
    // The offers that are on screen no longer hold.
    bool isAboutOffers() const;
    // Also if the kind names another fault of the card.
    bool mentionsCVC() const { return error_.message().contains("cc_cvc"); }
    QString title() const;
    QString message() const;
    // The page of a fraud check. Empty unless the server's text holds a valid HTTPS address.
    QUrl fraudCheckURL() const;

private:
    bool isCardTypeRefused() const;

    Kind kind_;
    Error error_;
    std::optional<QVariant> response_;
    QString cardTypeName_;
    int numberOfCVCDigits_ = 3;
};

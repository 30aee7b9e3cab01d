/*
 * Turns an error from a reservation request into one kind of failure, and that kind into the title
 * and text of an alert. The constructor classifies the error once, and the other methods only
 * switch on the kind, or look into the server's text for details that the kind doesn't carry.
 * Failures that are built from a kind alone have an empty error, so their texts mustn't depend on
 * it.
 */
#include "Core/Reserving/Submission/ResvanaFailure.h"

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"

#include <QRegularExpression>

using enum ResvanaFailure::Kind;

// The server tells most refusals apart only by their text, which therefore takes precedence over the code.
static ResvanaFailure::Kind kindOf(const Error &error)
{
    constexpr int roomFull = 1107, priceChanged = 1108, captchaRequired = 1142, possibleFraud = 2006,
                  sessionExpired = -1;
    // Tested before isServerFault(), so that a response that can't be used has its own kind,
    // whatever that function says about it.
    if (error.code() == RPCErrorCodeBadResponse)
        return BadResponse;
    // An error that the server didn't report leaves open whether the order arrived, so it counts
    // as a lost connection and not as a refusal.
    if (!isServerFault(error))
        return ConnectionLost;
    // The search is case-sensitive.
    const auto mentions = [text = error.message()](const char *words) {
        return text.contains(QLatin1StringView(words));
    };
    // The first test that holds wins, so the order is the precedence. A fault with the code
    // roomFull whose text mentions "cc_cvc" becomes CardCVC, while one with the code priceChanged
    // and the text "internal error" becomes PriceChanged, because that code stands before that
    // text.
    const std::pair<bool, ResvanaFailure::Kind> tests[] = {
        {mentions("cc_number") || mentions("cc_id"), CardNumber},
        {mentions("cc_expiration_date"), CardExpiry},
        {mentions("cc_cvc"), CardCVC},
        {mentions("cc_type"), CardType},
        {mentions("combination"), Combination},
        {error.code() == roomFull, RoomFull},
        {error.code() == priceChanged, PriceChanged},
        {error.code() == possibleFraud, Fraud},
        {mentions("internal error"), ServerError},
        {mentions("already processed"), AlreadyProcessed},
        {error.code() == sessionExpired, SessionExpired},
        {error.code() == captchaRequired, CaptchaRequired},
        {true, Other},
    };
    // The last entry is always true, so the search never returns the end and can be dereferenced.
    return std::ranges::find(tests, true, [](const auto &test) { return test.first; })->second;
}

ResvanaFailure::ResvanaFailure(const Error &error, const CreditCard *card) : kind_(kindOf(error)), error_(error)
{
    // Without a card or its type, the name stays empty and the number of digits stays at its
    // default of 3.
    if (card && card->type) {
        cardTypeName_ = card->type->string();
        numberOfCVCDigits_ = card->type->numberOfCVCDigits();
    }
}

ResvanaFailure ResvanaFailure::withoutNumber(const QVariant &response)
{
    // The code makes kindOf() return BadResponse. No card is needed, because that kind's texts
    // don't mention one.
    ResvanaFailure failure(
        errorWithResvanaCode(RPCErrorCodeBadResponse, translatedStringForTag("bookprocess_bad_response")), nullptr);
    failure.response_ = response;
    return failure;
}

bool ResvanaFailure::isAboutOffers() const
{
    // The submission clears cached offers and announces outdated ones for these kinds, so a kind
    // added here has that effect too.
    return kind_ == RoomFull || kind_ == Combination || kind_ == PriceChanged;
}

// The fault names the card's type both if the number doesn't fit it and if the property doesn't take it.
bool ResvanaFailure::isCardTypeRefused() const
{
    return kind_ == CardType && error_.message().contains(QLatin1StringView("not accepted"));
}

QString ResvanaFailure::title() const
{
    // Has to come before the switch, which would treat this as an ordinary CardType and blame the
    // form.
    if (isCardTypeRefused())
        return translatedStringForTag("hotel_doesnt_accept_card_title");
    switch (kind_) {
    case Offline: return translatedStringForTag("no_internet");
    case SelectionChanged: return translatedStringForTag("selection_changed_title");
    case DeviceFull: return translatedStringForTag("data_not_saved_title");
    case EarlierReserved: return translatedStringForTag("resvana_earlier_title");
    case ConnectionLost:
    case BadResponse: // it may be reserved
    case AlreadyProcessed: return translatedStringForTag("connection_lost");
    case CardType:
        // Simplified Chinese has a title of its own for the card's type. Other languages share the
        // one for an incomplete form.
        if (ResvanaI18N::currentLanguageCode().isSimplifiedChinese())
            return translatedStringForTag("ios_bp2_error_cc_header_zhcn");
        [[fallthrough]];
    case CardNumber:
    case CardCVC: return translatedStringForTag("form_incomplete_title");
    case CardExpiry: return translatedStringForTag("resvana_error_invalid_cc_expiry_title");
    case Combination: return translatedStringForTag("resvana_error_not_bookable_in_this_combination_1");
    case RoomFull: return translatedStringForTag("no_longer_available_heading");
    case SessionExpired: return translatedStringForTag("session_expired_title");
    // These share the general title below. They are listed instead of using a default, so that the
    // compiler can warn about a kind that is missing here.
    case EarlierUnanswered:
    case PriceChanged:
    case Fraud:
    case ServerError:
    case CaptchaRequired:
    case Other: break;
    }
    return translatedStringForTag("resvana_failed_title");
}

QString ResvanaFailure::message() const
{
    // The same test as in title(), so that title and text belong together.
    if (isCardTypeRefused())
        return translatedStringForTag("hotel_doesnt_accept_card_message", cardTypeName_);
    switch (kind_) {
    case Offline: return translatedStringForTag("no_internet_message");
    case SelectionChanged: return translatedStringForTag("selection_changed_message");
    case DeviceFull: return translatedStringForTag("resvana_device_full");
    case EarlierReserved: return translatedStringForTag("resvana_earlier_message");
    case EarlierUnanswered: return translatedStringForTag("resvana_earlier_unanswered");
    case ConnectionLost:
    case AlreadyProcessed: return translatedStringForTag("resvana_connection_lost");
    case BadResponse: return translatedStringForTag("bookprocess_bad_response");
    case CardNumber: return translatedStringForTag("resvana_error_ccnumber");
    case CardExpiry: return translatedStringForTag("resvana_error_invalid_cc_expiry_body");
    case CardCVC: return translatedStringForTag("resvana_error_cvc", numberOfCVCDigits_);
    case CardType:
        return translatedStringForTag(ResvanaI18N::currentLanguageCode().isSimplifiedChinese()
                                          ? "ios_bp2_check_cc_type_zhcn"_tag
                                          : "resvana_error_cctype"_tag,
                                      cardTypeName_);
    case Combination: return translatedStringForTag("resvana_error_not_bookable_in_this_combination_2");
    case RoomFull: return translatedStringForTag("no_longer_available_message");
    case SessionExpired: return translatedStringForTag("session_expired_message");
    case Fraud: return translatedStringForTag("resvana_error_needs_check");
    case ServerError:
    case CaptchaRequired: return translatedStringForTag("resvana_error_server");
    // For these two, the server's own text is shown, without the name of the call in front of it.
    case PriceChanged:
    case Other: break;
    }
    return error_.message().remove("resvanas.processResvana:").trimmed();
}

QUrl ResvanaFailure::fraudCheckURL() const
{
    // Takes everything from the first "http" up to the next white space. Without a match, the
    // captured text is empty, which gives an invalid URL and so an empty result.
    static const QRegularExpression firstAddress(R"(http\S*)");
    const QUrl url(firstAddress.match(error_.message()).captured(), QUrl::StrictMode);
    return kind_ == Fraud && url.isValid() && url.scheme() == "https" && !url.host().isEmpty() ? url : QUrl();
}

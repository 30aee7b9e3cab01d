/*
 * Sends changes to a completed reservation and boils each response down to one Error. A transport
 * error is passed on as it is, and a response without the status "success" becomes the refusal
 * error. The email request and the survey answers are sent directly, and the survey path logs its
 * outcome before completing. The travel purpose goes through sendChange, which supplies a change
 * ID and a callback that has to be told of the answer.
 */
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/ReservationChanges/RZKRequestPretripEmailRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKUpdateReservationTravelPurposeRequestConfig.h"
#include "Core/Networking/Requests/Reviews/RZKNPSRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// Shared by refusalError and isRefusal, so that the one recognises what the other makes.
static constexpr int refusalCode = 2;

Error refusalError()
{
    return errorWithResvanaCode(refusalCode, translatedStringForTag("generic_error_message"));
}

// Compares domain and code, not the message, which is translated.
bool isRefusal(const Error &error)
{
    return error.is(ResvanaErrorDomain, refusalCode);
}

Error errorUnlessSuccess(const QVariant &response, const Error &error)
{
    // Groups as (error || status is "success") ? error : refusal, so success returns the empty
    // error that was passed in. A response that can't be read as a map has no status and counts as
    // a refusal.
    return error || response.toMap().value("status") == "success" ? error : refusalError();
}

namespace {

// Adapts a completion to the response callback that send takes. The completion is moved into the
// lambda, which keeps it alive until the answer arrives.
RPCManager::Either checkingStatus(ResvanaUpdateCompletion completion)
{
    return [completion = std::move(completion)](const QVariant &response, const Error &error) {
        completion(errorUnlessSuccess(response, error));
    };
}

// Logs exactly one event per answer. `data` is a copy, so the entries added here don't reach the
// caller's map.
void logSurveyOutcome(const QVariantMap &answer, const QVariant &response, const Error &transportError,
                      QVariantMap data)
{
    if (transportError)
        return EventLog::skrell("nps_error", transportError, data);
    // The error passed in is empty because a transport error has already returned above.
    if (!errorUnlessSuccess(response, {})) {
        // Replaces entries with the same key, so the submitted answer wins over the event data.
        data.insert(answer);
        return EventLog::skrell("nps_feedback", data);
    }
    data.insert("response", response);
    // A map with another status is logged as "nps_error_no_success", a list or plain text as
    // "nps_error_bad_response".
    EventLog::skrell(response.typeId() == QMetaType::QVariantMap ? "nps_error_no_success" : "nps_error_bad_response",
                     data);
}

RequestHandle submitSurveyAnswer(const ResvanaCredentials &resvana, const QVariantMap &answer,
                                 ResvanaUpdateCompletion completion, const QVariantMap &eventData)
{
    RZKNPSRequestConfig request(resvana.integerNumber(), resvana.pincode);
    request.setParameters(answer);
    // Captures copies, as the answer may arrive after this function has returned and its reference
    // parameters are gone.
    const auto finish = [answer, eventData, completion = std::move(completion)](const RZKParcel &parcel,
                                                                                const Error &error) {
        logSurveyOutcome(answer, parcel.content, error, eventData);
        completion(errorUnlessSuccess(parcel.content, error));
    };
    return backend().sharedOffice().sendOrder(request, DispatchQueue::main(), finish);
}

} // namespace

RequestHandle requestPretripEmail(const QString &resvanaNumber, ResvanaUpdateCompletion completion)
{
    // Counted when the request is made, whatever the server answers.
    trackCustomGoal(1, "bbse_pretrip_email_request_pb_iphone");
    return backend().send(RZKRequestPretripEmailRequestConfig(resvanaNumber), checkingStatus(std::move(completion)));
}

RequestHandle updateTravelPurpose(const ResvanaCredentials &resvana, TravelPurpose purpose,
                                  std::function<void(TravelPurpose, const Error &)> completion)
{
    const auto finish = [purpose, completion = std::move(completion)](const QVariant &response, const Error &error) {
        if (const Error failure = errorUnlessSuccess(response, error))
            return completion(purpose, failure);
        // Read only after the status check, so a refused response is never searched for a purpose.
        const QVariantMap confirmed = dictionaryForKey(response.toMap(), "data");
        completion(travelPurposeFromString(stringForKey(confirmed, "travel_purpose")), {});
    };
    const RZKUpdateReservationTravelPurposeRequestConfig request(resvana.number, resvana.pincode,
                                                                 travelPurposeToString(purpose));
    // Read once and captured, so the route doesn't depend on when or how often sendChange runs the
    // lambda.
    const bool usesBackend = trackVariant("modern_travel_purpose_update") != 0;
    return sendChange([=](const QString &id, const AnsweredChange &answered) {
        // The captured request is const, so the change ID goes into a copy.
        auto identified = request;
        identified.setObject(id, "change_id");
        const auto received = [=](const QVariant &response, const Error &error) {
            // `answered` is given the transport error alone. A refusal is found later, in finish,
            // and so arrives there with an empty error.
            answered(error, [=] { finish(response, error); });
        };
        return usesBackend ? backend().send(identified, received) : RPCManager::sendRequest(identified, received);
    });
}

RequestHandle submitNetPromoterScore(const ResvanaCredentials &resvana, int score, ResvanaUpdateCompletion completion,
                                     const QVariantMap &eventData)
{
    // Keeping the score in range is up to the caller.
    return submitSurveyAnswer(resvana, {{"nps", score}}, std::move(completion), eventData);
}

RequestHandle submitNetPromoterComment(const ResvanaCredentials &resvana, const QString &text,
                                       ResvanaUpdateCompletion completion, const QVariantMap &eventData)
{
    // Requests leave out null strings.
    const QString sent = text.isNull() ? QString("") : text;
    return submitSurveyAnswer(resvana, {{"free_text", sent}}, std::move(completion), eventData);
}

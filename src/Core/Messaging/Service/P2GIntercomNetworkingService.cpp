/*
 * Turns thread requests into JSON POSTs and their answers into entities. The public methods put
 * the reservation's number and PIN into thread objects, choose a parser and leave the rest to
 * call(). That sends the request, parses the body on the service's own queue and then moves to the
 * main queue for the completion. A parser signals failure by returning no value, which call()
 * turns into an error of this service's domain.
 */
#include "Core/Messaging/Service/P2GIntercomNetworkingService.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Kernio/RZKPostOffice.h"

#include <QJsonDocument>

namespace {

// Number and PIN travel inside the thread object, so one overview request can cover several
// reservations with different PINs.
QVariantMap threadObject(const P2GResvanaNumberPinPair &pair)
{
    return {{"type", "ReservationP2G"}, {"id", pair.resvanaNumber}, {"auth", pair.pinCode}};
}

// Takes the arguments by value because it adds to them. An argument that a caller names aid, lang
// or image_sizes is overwritten.
URLRequest requestWithRemoteMethodName(const QString &method, QVariantMap arguments)
{
    arguments["aid"] = affiliateIdentifier();
    arguments["lang"] = ResvanaI18N::currentLanguageCode().code();
    arguments["image_sizes"] = QStringList{"square90"};
    QUrl url = RZServerConfigurationManager::serverConfiguration()->intercomUrl;
    // Replaces whatever path the configured URL has: get_messages goes to /1/get_messages.
    url.setPath("/1/" + method);
    return {.url = url,
            .method = "POST",
            .headers = {{"Content-Type", "application/json"}, {"User-Agent", userAgentString().toUtf8()}},
            .body = QJsonDocument::fromVariant(arguments).toJson(QJsonDocument::Compact),
            .handlesCookies = false};
}

} // namespace

// Parse takes the JSON and the HTTP status and returns an optional Result. The template is defined
// here, so a use from another source file would not link.
template <class Result, class Parse>
void P2GIntercomNetworkingService::call(const QString &method, QVariantMap arguments, Parse parse,
                                        std::function<void(const Result &, const Error &)> completion) const
{
    const auto received = [parse, completion = std::move(completion)](const URLSessionTask::Outcome &outcome) {
        Error error = outcome.error;
        std::optional<Result> result;
        if (!error) {
            const QJsonDocument json = QJsonDocument::fromJson(outcome.body);
            result = parse(RZKPostOffice::withoutDirectionOverrides(json.toVariant()), outcome.response.status);
            // The parser alone decides about failure, and the JSON check merely picks the code. A
            // set_read answer with status 204 and no body therefore succeeds, while one with
            // status 500 and no body gives NotJSON.
            if (!result)
                error = Error(errorDomain, json.isNull() ? NotJSON : UnexpectedContent);
        }
        // On an error the completion gets a default Result, so it has to look at the error first.
        DispatchQueue::main().async([=] { completion(result.value_or(Result()), error); });
    };
    session_.dataTask(requestWithRemoteMethodName(method, std::move(arguments)))
        ->resume(responseParsingQueue_, received);
}

void P2GIntercomNetworkingService::getMessagesForResvanaNumberAndPinPair(const P2GResvanaNumberPinPair &pair,
                                                                         const QString &beforeToken,
                                                                         const QString &afterToken,
                                                                         MessagesCompletion completion) const
{
    QVariantMap arguments{{"thread", threadObject(pair)}};
    // An empty token is left out of the request instead of being sent as an empty string.
    if (!beforeToken.isEmpty())
        arguments["before"] = beforeToken;
    if (!afterToken.isEmpty())
        arguments["after"] = afterToken;
    const auto parse = [](const QVariant &json, int) {
        return P2GIntercomResponseParser::getMessagesResponseFromResponseJSON(json);
    };
    call<P2GGetMessagesResponse>("get_messages", arguments, parse, std::move(completion));
}

void P2GIntercomNetworkingService::getThreadsOverviewWithResvanaNumberAndPinPairs(
    const std::vector<P2GResvanaNumberPinPair> &pairs, ThreadsCompletion completion) const
{
    QVariantList threads;
    for (const P2GResvanaNumberPinPair &pair : pairs)
        threads.append(threadObject(pair));
    const auto parse = [](const QVariant &json, int) {
        return P2GIntercomResponseParser::messageThreadsFromResponseJSON(json);
    };
    call<P2GMessageThreads>("overview", {{"threads", threads}}, parse, std::move(completion));
}

void P2GIntercomNetworkingService::setReadForResvanaNumberAndPinPair(const P2GResvanaNumberPinPair &pair,
                                                                     const QString &messageIdentifier,
                                                                     Completion completion) const
{
    // The body is ignored here, since the status says whether the message was marked.
    const auto parse = [](const QVariant &, int status) {
        return status >= 200 && status < 300 ? std::optional(true) : std::nullopt;
    };
    call<bool>("set_read", {{"thread", threadObject(pair)}, {"message_id", messageIdentifier}}, parse,
               [completion = std::move(completion)](bool, const Error &error) { completion(error); });
}

/*
 * Turns requisitions into URL requests, sends them through the department and passes the outcome
 * to an order. sendOrder() wraps its completion in a parser and joins sendOrderWithParser(), which
 * creates the order, builds the request with requestFor() and starts sendWithRetries(). A response
 * is decoded by contentOf(), checked by the validator and delivered to the order, which parses it
 * and runs the callback on its queue. Network errors skip the validator and are either retried or
 * delivered.
 */
#include "Kernio/RZKPostOffice.h"

#include "Kernio/RZKRequisition.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/URLLoading/URLError.h"

#include <QJsonDocument>
#include <QRegularExpression>

#include <algorithm>

namespace {

// Holds what an attempt needs. Callbacks and retry timers share it, so it outlives the requisition
// and the post office.
struct Transfer
{
    std::shared_ptr<RZKOrder> order;
    std::shared_ptr<const RZKURLDepartment> department;
    RZKPostOffice::ResponseValidator validator;
    URLRequest request;
    double priority;
    int maxRetries;
};

// Returns nullopt if the arguments can't be serialized.
std::optional<URLRequest> requestFor(const RZKRequisition &requisition, const RZKURLDepartment &department)
{
    URLRequest request{.url = department.address(requisition.host(), requisition.path())};
    if (const QVariantMap arguments = requisition.requisitesForGet(); !arguments.isEmpty())
        request.url.setQuery(QString::fromLatin1(queryData(arguments)));
    const QVariantMap arguments = requisition.requisitesForPost();
    // A GET requisition normally ends here. If a subclass still returns arguments for the body,
    // the request becomes a POST; a POST without arguments is also formatted and sent with
    // whatever body that gives.
    if (arguments.isEmpty() && requisition.HTTPMethod() == RZKHTTPMethod::GET)
        return request;
    std::optional<RZKRequestBody> body = requisition.requestFormatter()(arguments);
    if (!body)
        return {};
    request.method = "POST";
    request.headers.set("Content-Type", body->contentType);
    request.body = std::move(body->data);
    return request;
}

bool isTransient(const Error &error)
{
    constexpr int transientCodes[] = {URLError::TimedOut, URLError::CannotFindHost, URLError::CannotConnectToHost,
                                      URLError::ConnectionLost, URLError::NotConnectedToInternet};
    // The domain is compared too, because another domain may use the same numbers for other
    // errors.
    return error.domain() == URLError::domain()
        && std::ranges::find(transientCodes, error.code()) != std::end(transientCodes);
}

const QRegularExpression &directionOverrides()
{
    static const QRegularExpression characters("[\\x{202A}-\\x{202E}\\x{2066}-\\x{2069}]");
    return characters;
}

QVariant contentOf(const QByteArray &body)
{
    const QVariant content = QJsonDocument::fromJson(body).toVariant();
    // Hardly any response contains one, and the others aren't copied.
    constexpr const char *encoded[] = {"\xE2\x80\xAA", "\xE2\x80\xAB", "\xE2\x80\xAC", "\xE2\x80\xAD", "\xE2\x80\xAE",
                                       "\xE2\x81\xA6", "\xE2\x81\xA7", "\xE2\x81\xA8", "\xE2\x81\xA9", "\\u20"};
    const bool hasAny = std::ranges::any_of(encoded, [&](const char *text) { return body.contains(text); });
    return hasAny ? RZKPostOffice::withoutDirectionOverrides(content) : content;
}

void sendWithRetries(const std::shared_ptr<const Transfer> &transfer, int retries = 0)
{
    const auto received = [transfer, retries](const URLSessionTask::Outcome &outcome) {
        if (retries < transfer->maxRetries && isTransient(outcome.error)) {
            const auto again = [transfer, retries] {
                // Cancelling doesn't stop the timer, so a cancelled order is caught here, before
                // anything is sent again.
                if (transfer->order->inProgress())
                    sendWithRetries(transfer, retries + 1);
            };
            // The delay doubles: 1 second after the first attempt, 2 after the second, 4 after the
            // third. With maxRetries at 2, there are at most three attempts.
            Clock::after(1 << retries, again).release();
        } else if (outcome.error) {
            transfer->order->deliver({}, outcome.error);
        } else {
            const RZKParcel parcel{contentOf(outcome.body), outcome.response, outcome.body.isEmpty()};
            transfer->order->deliver(parcel, transfer->validator(parcel));
        }
    };
    // Each attempt replaces the transfer of the one before. If the order was cancelled while
    // send() ran, setTransfer() cancels the new transfer at once.
    transfer->order->setTransfer(transfer->department->send(transfer->request, transfer->priority, received));
}

} // namespace

QVariant RZKPostOffice::withoutDirectionOverrides(const QVariant &content)
{
    // Strings are cleaned, lists and maps are walked recursively, and other types come back
    // unchanged. Only a map's values are treated, not its keys.
    if (content.typeId() == QMetaType::QString)
        return content.toString().remove(directionOverrides());
    if (content.typeId() == QMetaType::QVariantList) {
        QVariantList list = content.toList();
        for (QVariant &entry : list)
            entry = withoutDirectionOverrides(entry);
        return list;
    }
    if (content.typeId() == QMetaType::QVariantMap) {
        QVariantMap map = content.toMap();
        for (QVariant &entry : map)
            entry = withoutDirectionOverrides(entry);
        return map;
    }
    return content;
}

RZKPostOffice::RZKPostOffice(std::shared_ptr<const RZKURLDepartment> department, ResponseValidator validator,
                             ReadOnlyTest isReadOnly)
    : department_(std::move(department)), validator_(std::move(validator)), isReadOnly_(isReadOnly)
{
}

RequestHandle RZKPostOffice::sendOrder(const RZKRequisition &requisition, DispatchQueue queue,
                                       Completion completion) const
{
    return sendOrderWithParser(requisition, std::move(queue),
                               [completion = std::move(completion)](const RZKParcel &parcel, const Error &error) {
                                   // Copies the parcel and the error, as the references are no
                                   // longer valid when the queue runs this.
                                   return [=] { completion(parcel, error); };
                               });
}

RequestHandle RZKPostOffice::sendOrderWithParser(const RZKRequisition &requisition, DispatchQueue queue,
                                                 RZKOrder::ResponseParser parser) const
{
    const auto order = std::make_shared<RZKOrder>(std::move(queue), std::move(parser));
    if (std::optional<URLRequest> request = requestFor(requisition, *department_)) {
        request->hasSideEffects = isReadOnly_ && !isReadOnly_(requisition.receiver());
        sendWithRetries(std::make_shared<Transfer>(order, department_, validator_, std::move(*request),
                                                   requisition.priority, requisition.maxRetries));
    } else {
        // Delivered asynchronously, so that the caller gets its handle without waiting for the
        // parser, which is meant to run off the main thread.
        DispatchQueue::background().async([order, method = requisition.receiver()] {
            order->deliver({}, {errorDomain, UnwritableArguments, {{"message", "Arguments of " + method}}});
        });
    }
    return RequestHandle(order);
}

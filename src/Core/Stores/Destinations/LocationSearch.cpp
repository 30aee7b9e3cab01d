/*
 * Sends the search text to the server, parses the response on a queue of its own and reports to
 * the delegate on the main queue. A search counts as in progress from sending until the delegate
 * has its results, and a start() during that time just leaves a follow-up text. The search number
 * ties parsed results to the search they belong to, as cancelling the call can't recall a parse
 * that is under way.
 */
#include "Core/Stores/Destinations/LocationSearch.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZFaultyNetworkProfiler.h"
#include "Core/Networking/Requests/Destinations/RZKAutocompleteRequestConfig.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/URLLoading/URLError.h"

void LocationSearch::start()
{
    // Each start() overwrites the waiting text: entering "p", "pa" and "par" during one request
    // sends "p" and then "par".
    if (inProgress())
        followUpSearchString_ = searchString_;
    else
        requestAutocompleteForSearchString(searchString_);
}

void LocationSearch::cancel()
{
    call_.cancel();
    inProgress_ = false;
    // Makes results that are still being parsed outdated, so they are dropped on arrival.
    ++searchNumber_;
    followUpSearchString_.clear();
}

void LocationSearch::requestAutocompleteForSearchString(const QString &text)
{
    // This also ends the chain when finish() has no follow-up text to pass on.
    if (text.isEmpty())
        return;
    RZKAutocompleteRequestConfig request(text);
    if (trackVariant("ios_uf_disambiguation_popular_kill_switch") != 0)
        request.showIfPopular = true;
    inProgress_ = true;
    call_ = RPCManager::sendRequest(request, [this](const QVariant &response, const Error &error) {
        if (error)
            autocompleteCallFailed(error);
        else
            autocompleteCallReturned(response);
    });
}

void LocationSearch::autocompleteCallReturned(const QVariant &response)
{
    constexpr int unexpectedResponse = 666;
    if (response.typeId() != QMetaType::QVariantList) {
        autocompleteCallFailed(
            Error(RPCErrorDomain, unexpectedResponse, {{"message", translatedStringForTag("bad_rpc_data")}}));
        return;
    }
    // The number is captured before parsing starts and compared after it, which reveals a cancel()
    // in between.
    const auto deliver = guarded(this, [this, number = searchNumber_](const Results &results) {
        if (number == searchNumber_)
            finish(results);
    });
    cpuLoadQueue_.async([deliver, response] {
        const auto locations = mapped(response.toList(), locationFromDictionary);
        DispatchQueue::main().async(
            [deliver, results = Results(locations.begin(), locations.end())] { deliver(results); });
    });
}

void LocationSearch::finish(const Results &results)
{
    const Weak<LocationSearch> self(this);
    const int number = searchNumber_;
    if (delegate_)
        delegate_->searchLocationReturnedWithResults(*this, results);
    if (!self || number != searchNumber_) // the delegate destroyed this search or started another
        return;
    // Cleared only after the callback, so a start() made by the delegate within it becomes the
    // follow-up sent here. The exchange empties that text, or it would be sent again after the
    // next response.
    inProgress_ = false;
    requestAutocompleteForSearchString(std::exchange(followUpSearchString_, {}));
}

void LocationSearch::autocompleteCallFailed(const Error &error)
{
    // Resetting comes before the callback, so the delegate can start a new search from it. This
    // drops the waiting follow-up too. The code after the callback uses only the error, not this
    // object.
    cancel();
    if (delegate_)
        delegate_->searchLocationFailedWithError(*this, error);
    if (error.domain() == URLError::domain()) {
        RZFaultyNetworkProfiler::startAnalyzingNetworkError(error, [](const RZNetworkProfile &profile) {
            EventLog::skrell("hav_network_error_metadata", profile.error, profile.skrellInfo());
        });
    }
}

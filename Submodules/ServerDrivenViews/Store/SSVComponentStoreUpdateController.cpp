/*
 * Runs queued updates one at a time, each as a chain of asynchronous steps: read the stored
 * records, send the update call, download packages, apply, finish. The state of the running update
 * is the front of updates_, where each step leaves its data for the next. It stays there until
 * finish removes it, so every path through the chain has to end in finish, or the updates behind
 * it never start.
 */
#include "ServerDrivenViews/Store/SSVComponentStoreUpdateController.h"

#include <QJsonDocument>

SSVComponentStoreUpdateController::SSVComponentStoreUpdateController(std::shared_ptr<SSVComponentStore> store,
                                                                     SSVClient client, Weak<SSVFacadeDelegate> delegate)
    : store_(std::move(store)), client_(std::move(client)), delegate_(std::move(delegate))
{
}

// Starts only when nothing else is queued. Otherwise finish starts this update when its turn
// comes.
void SSVComponentStoreUpdateController::updateFromURL(const QUrl &url, Completion completion)
{
    updates_.push_back({url, std::move(completion)});
    if (updates_.size() == 1)
        start();
}

void SSVComponentStoreUpdateController::start()
{
    store_->createUpdateCallRequest(
        guarded(this, [this](const SSVComponentStoreUpdateCallRequest &stored) { sendUpdateCall(stored); }));
}

void SSVComponentStoreUpdateController::sendUpdateCall(const SSVComponentStoreUpdateCallRequest &stored)
{
    URLRequest request{.url = updates_.front().url};
    if (delegate_)
        delegate_->willSendUpdateRequest(request);
    // Set after the delegate's call, so method, content type and body are always the ones given
    // here.
    request.method = "POST";
    // The server expects this type, although the body is JSON.
    request.headers.set("Content-Type", "application/x-www-form-urlencoded");
    request.body = QJsonDocument::fromVariant(stored.dictionaryRepresentation(client_)).toJson(QJsonDocument::Compact);
    send(request, [this, stored](const URLSessionTask::Outcome &outcome) {
        SSVComponentStoreUpdateCallResponse &response = updates_.front().response;
        if (const Error error = outcome.error ? outcome.error : response.parse(outcome.body))
            return finish(error);
        // Uses the records that were sent, so that whatever the server left out of its answer is
        // withdrawn.
        response.patchForRequestedComponents(stored);
        downloadPackages(0);
    });
}

// QUrl stores the scheme in lower case, so "HTTPS" passes too. An empty URL doesn't.
static bool isSecure(const QUrl &url)
{
    return url.scheme() == u"https";
}

// Downloads one package at a time: the loop stops at the first component that needs one, and its
// completion resumes at the next index. If only 1 and 3 of four components need packages, the
// calls get 0, 2 and 4, and the last goes straight to apply.
void SSVComponentStoreUpdateController::downloadPackages(qsizetype firstIndex)
{
    const auto &components = updates_.front().response.components;
    for (qsizetype index = firstIndex; index < components.size(); ++index) {
        const auto &component = components[index];
        // A component that needs a package but has no secure URL gets no entry. The store then
        // reports it as a package error.
        if (!store_->needsPackage(component) || !isSecure(component.resourceURL))
            continue;
        return send({.url = component.resourceURL, .handlesCookies = false},
                    [this, index, name = component.componentName](const URLSessionTask::Outcome &outcome) {
                        // The response's URL differs after a redirect.
                        if (!outcome.error && outcome.response.status == 200 && isSecure(outcome.response.url))
                            updates_.front().packages.insert(name, outcome.body);
                        // Goes on after a failure too, since one missing package must not stop the
                        // others.
                        downloadPackages(index + 1);
                    });
    }
    apply();
}

void SSVComponentStoreUpdateController::apply()
{
    const Update &update = updates_.front();
    store_->updateDataFromResponse(update.response, update.packages,
                                   guarded(this, [this](const SSVUpdateResult &result) {
                                       // Package errors are reported in any case, experiment
                                       // changes only if the store had no error.
                                       if (const auto delegate = delegate_.lock()) {
                                           for (const Error &error : result.packageErrors)
                                               delegate->reportError(error);
                                           if (!result.error)
                                               delegate->didReceiveExperimentsUpdate(result.experimentChanges);
                                       }
                                       finish(result.error);
                                   }));
}

void SSVComponentStoreUpdateController::finish(const Error &error)
{
    // Moved out first, because pop_front destroys the update that holds it.
    const Completion completion = std::move(updates_.front().completion);
    updates_.pop_front();
    // The next update starts before the completion runs. If the completion queued a new update on
    // an empty queue first, updateFromURL would start it and this check would start it again.
    if (!updates_.empty())
        start();
    completion(error);
}

// Requests never overlap, so one handle is enough.
void SSVComponentStoreUpdateController::send(const URLRequest &request, URLSessionTask::Completion completion)
{
    const URLSession::Task task = session_.dataTask(request);
    request_ = RequestHandle(task);
    task->resume(DispatchQueue::main(), std::move(completion));
}

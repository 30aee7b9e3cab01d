#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/URLLoading/URLSessionConfiguration.h"
#include "Platform/URLLoading/URLSessionTask.h"

// Creates network tasks that share one configuration. They run off the main thread.
//
//     session.dataTask({.url = address})->resume(DispatchQueue::main(), [](const URLSessionTask::Outcome &outcome) {
//         show(outcome.error ? QImage() : decodedImage(outcome.body));
//     });
//
// A response with any status is a success; an error means that no complete response was received.
//
// The tasks of a background session are persisted, and continue when a session with the same identifier is created
// again. Their delegate gets progress callbacks immediately and all other callbacks once the task has completed.
// Undelivered callbacks go to the next delegate.
class URLSession
{
public:
    // The delegate is held weakly. It is called, in order on the queue, for tasks that have no completion.
    explicit URLSession(const URLSessionConfiguration &configuration = {}, Weak<URLSessionDelegate> delegate = {},
                        DispatchQueue queue = DispatchQueue::main());

    using Task = std::shared_ptr<URLSessionTask>;

    // Tasks don't start until resume() is called.
    Task dataTask(const URLRequest &request) const;
    Task uploadTask(const URLRequest &request, const QString &file) const;
    Task downloadTask(const URLRequest &request) const;
    // Continues a download from the resume data produced by cancelling it.
    Task downloadTask(const QByteArray &resumeData) const;

    // The background sessions from an earlier run with unfinished tasks or undelivered results.
    static QStringList backgroundIdentifiers();

private:
    Task make(URLSessionTask::Kind kind, const URLRequest &request) const;

    std::shared_ptr<SessionLoader> loader_;
};

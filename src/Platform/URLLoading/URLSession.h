#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/URLLoading/URLSessionConfiguration.h"
#include "Platform/URLLoading/URLSessionTask.h"

// Makes the tasks that load from servers, all with the same settings. They run off the main thread.
//
//     session.dataTask({.url = address})->resume(DispatchQueue::main(), [](const URLSessionTask::Outcome &outcome) {
//         show(outcome.error ? QImage() : QImage::fromData(outcome.body));
//     });
//
// An answer of any status is a success; an error says that there is no whole answer.
//
// The tasks of a background session outlive the application: they stand in a file, and go on when a session of the
// same identifier is made again. Their delegate hears progress as it happens and everything else once the task has
// completed; what nobody heard is told to the next delegate.
class URLSession
{
public:
    // The delegate is held weakly and hears of tasks without a completion, on a queue that keeps their order.
    explicit URLSession(const URLSessionConfiguration &configuration = {}, Weak<URLSessionDelegate> delegate = {},
                        DispatchQueue queue = DispatchQueue::main());

    using Task = std::shared_ptr<URLSessionTask>;

    // Each waits for its resume().
    Task dataTask(const URLRequest &request) const;
    Task uploadTask(const URLRequest &request, const QString &file) const;
    Task downloadTask(const URLRequest &request) const;
    // Continues a download that was cancelled for its resume data.
    Task downloadTask(const QByteArray &resumeData) const;

    // The background sessions that an earlier run left with something to do or to tell.
    static QStringList backgroundIdentifiers();

private:
    Task make(URLSessionTask::Kind kind, const URLRequest &request) const;

    std::shared_ptr<SessionLoader> loader_;
};

#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <optional>

class Error;
class URLSessionTask;

// Callbacks for tasks that have no completion, called in order on the delegate's queue.
class URLSessionDelegate
{
public:
    virtual ~URLSessionDelegate() = default;

    virtual void taskDidReceiveResponse(URLSessionTask &, const URLResponse &) {}
    virtual void taskDidReceiveData(URLSessionTask &, const QByteArray &) {}
    virtual void taskDidSendBody(URLSessionTask &, qint64 /*sent*/, qint64 /*expected*/) {}
    // The expected size is -1 if unknown.
    virtual void taskDidWriteFile(URLSessionTask &, qint64 /*bytes*/, qint64 /*written*/, qint64 /*expected*/) {}
    // The file is deleted when this returns, so move or read it here.
    virtual void taskDidFinishDownloading(URLSessionTask &, const QString & /*file*/) {}
    // Returns the request to continue with. With std::nullopt, the task completes with the redirect response.
    virtual std::optional<URLRequest> taskWillRedirect(URLSessionTask &, const URLResponse &,
                                                       const URLRequest &proposed)
    {
        return proposed;
    }
    // Exactly once, and last.
    virtual void taskDidComplete(URLSessionTask &, const Error &) {}

    // All pending callbacks of a background session have been delivered.
    virtual void sessionDidFinishEvents(const QString & /*backgroundIdentifier*/) {}
};

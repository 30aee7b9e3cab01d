#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <optional>

class Error;
class URLSessionTask;

// Hears what becomes of tasks that were made without a completion, in order, on the queue it was given with.
class URLSessionDelegate
{
public:
    virtual ~URLSessionDelegate() = default;

    virtual void taskDidReceiveResponse(URLSessionTask &, const URLResponse &) {}
    virtual void taskDidReceiveData(URLSessionTask &, const QByteArray &) {}
    virtual void taskDidSendBody(URLSessionTask &, qint64 /*sent*/, qint64 /*expected*/) {}
    // -1 when nobody knows how much to expect.
    virtual void taskDidWriteFile(URLSessionTask &, qint64 /*bytes*/, qint64 /*written*/, qint64 /*expected*/) {}
    // The file is gone when this returns: move or read it.
    virtual void taskDidFinishDownloading(URLSessionTask &, const QString & /*file*/) {}
    // The request to go on with. Without one, the redirecting answer itself is what the task brings.
    virtual std::optional<URLRequest> taskWillRedirect(URLSessionTask &, const URLResponse &,
                                                       const URLRequest &proposed)
    {
        return proposed;
    }
    // Exactly once, and last.
    virtual void taskDidComplete(URLSessionTask &, const Error &) {}

    // All that happened in a background session while nobody listened has now been told.
    virtual void sessionDidFinishEvents(const QString & /*backgroundIdentifier*/) {}
};

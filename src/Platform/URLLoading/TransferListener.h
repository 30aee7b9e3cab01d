/*
 * An interface through which a transfer reports its response, body data, upload progress,
 * redirects and end to the object that listens to it.
 */
#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <functional>
#include <optional>

class Error;

// Receives a transfer's progress. The end callback is called once, and last.
class TransferListener
{
public:
    using Proceed = std::function<void(std::optional<URLRequest>)>;

    virtual void received(const URLResponse &response) = 0;
    virtual void received(const QByteArray &data) = 0;
    virtual void sent(qint64 bytes, qint64 expected) = 0;
    virtual void redirected(const URLResponse &response, const URLRequest &proposed, Proceed proceed) = 0;
    virtual void ended(const Error &error) = 0;

protected:
    // Protected and not virtual, so a listener can't be deleted through this interface.
    ~TransferListener() = default;
};

#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <memory>
#include <vector>

class RZKRequisition;

// Code 0. The details hold the transport error under "SystemError" and the list of content errors under
// "ContentErrors".
inline const QString RZBackendResponseHandlerDomain = QStringLiteral("RZBackendResponseHandlerDomain");

// Passes a response through a chain of content handlers, and completes once with their errors combined.
template <class Response>
class RZBackendResponseHandler
{
public:
    using ContentHandler = std::function<Error(const Response &, const RZKRequisition &, const Error &transportError)>;
    using Completion = std::function<void(const std::shared_ptr<const Response> &, const Error &)>;

    explicit RZBackendResponseHandler(Completion completion) : defaultHandler_(std::move(completion)) {}

    void addContentHandler(ContentHandler handler) { handlers_.push_back(std::move(handler)); }
    const std::vector<ContentHandler> &contentHandlers() const { return handlers_; }

    // Content handlers don't run if the response is null. Does nothing without a completion.
    void handleResponse(const std::shared_ptr<const Response> &response, const RZKRequisition &originalRequisition,
                        const Error &error) const
    {
        if (!defaultHandler_)
            return;
        QVariantMap details;
        if (error)
            details.insert("SystemError", QVariant::fromValue(error));
        if (const QVariantList errors = response ? runChain(*response, originalRequisition, error) : QVariantList();
            !errors.isEmpty())
            details.insert("ContentErrors", errors);
        defaultHandler_(response, details.isEmpty() ? Error() : Error(RZBackendResponseHandlerDomain, 0, details));
    }

private:
    QVariantList runChain(const Response &response, const RZKRequisition &requisition, const Error &error) const
    {
        QVariantList errors;
        for (const ContentHandler &handler : handlers_) {
            if (const Error problem = handler(response, requisition, error))
                errors += QVariant::fromValue(problem);
        }
        return errors;
    }

    Completion defaultHandler_;
    std::vector<ContentHandler> handlers_;
};

#pragma once

#include "Kernio/RZKRequisition.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

// A messaging request of the mobile API by method name, as the base variant sends it.
class P2GRequisition : public RZKRequisition
{
public:
    P2GRequisition(const QString &method, const QVariantMap &arguments);
};

// Sends the request, or in the base variant the arguments by its method name. A fault, or a response that isn't an
// object, is an error of the domain. Completes on the main thread.
RequestHandle sendMessagingRequest(const RZKRequisition &request, const QVariantMap &argumentsByName,
                                   const QString &errorDomain,
                                   std::function<void(const QVariantMap &response, const Error &error)> completion);

// The codes of these errors, besides those of the server's faults.
enum MessagingErrorCode { MessagingRequestRefused = -1, MessagingResponseInvalid = -2 };

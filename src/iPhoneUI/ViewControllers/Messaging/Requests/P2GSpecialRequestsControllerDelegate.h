#pragma once

#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"
#include "Core/Messaging/Entities/P2GSubmittedRequestInfo.h"

#include <memory>

// Sends the requests that the guest makes, and asks the guest where necessary.
class P2GSpecialRequestsControllerDelegate
{
public:
    virtual ~P2GSpecialRequestsControllerDelegate() = default;

    // The room is empty for requests that concern the whole stay.
    virtual void specialRequestsControllerCreatedSpecialRequest(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                                                const QString &roomReservationIdentifier) = 0;
    // There is such a request already. `proceed` makes another one. The title may be empty.
    virtual void specialRequestsControllerSpecialRequestAlreadySubmitted(const P2GSubmittedRequestInfo &request,
                                                                         const QString &title,
                                                                         const std::function<void()> &proceed) = 0;
    virtual void specialRequestsControllerDidChooseRequestWithoutReservationNeeded(const QString &title) = 0;
};

#include "Shell/StartUpCall.h"

#include "Core/DataModel/Answers/RZJSONGetAppUpdate.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/RZKGetAppUpdateRequestConfig.h"
#include "Core/Tracking/RuntimePatches.h"

void sendStartUpCall()
{
    RZMobileBackendService::instance().sendRequestWithConfiguration<RZJSONGetAppUpdate>(
        RZKGetAppUpdateRequestConfig::requestWithDefaults(false), DispatchQueue::main(),
        [](const std::shared_ptr<const RZJSONGetAppUpdate> &answer, const Error &) {
            if (answer)
                reportIgnoredPatches(answer->patch_data);
        });
}

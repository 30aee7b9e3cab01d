#include "Core/Networking/Requests/Messaging/RZKGetMessengerThreadAuthorizationsRequestConfig.h"

RZKGetMessengerThreadAuthorizationsRequestConfig::RZKGetMessengerThreadAuthorizationsRequestConfig()
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

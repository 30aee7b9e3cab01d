#include "Core/Networking/Requests/Application/RZKUpdateDeviceInfoRequestConfig.h"

#include "Core/Networking/Requests/PushToken.h"
#include "Core/Support/Identity/RequestIdentity.h"

RZKUpdateDeviceInfoRequestConfig RZKUpdateDeviceInfoRequestConfig::requestWithDefaults()
{
    RZKUpdateDeviceInfoRequestConfig request("resvana.iPhone", appVersionWithDevice());
    request.enablePush = 1;
    request.deviceToken = pushToken();
    return request;
}

const Fields &RZKUpdateDeviceInfoRequestConfig::fields() const
{
    using Self = RZKUpdateDeviceInfoRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("app", &Self::app),
        field("version", &Self::version),
        field("app_store", &Self::appStore),
        field("brand", &Self::brand),
        field("carrier", &Self::carrier),
        field("carrier_country", &Self::carrierCountry),
        field("device_token", &Self::deviceToken),
        field("enable_push", &Self::enablePush),
        field("model", &Self::model),
        field("screen_height", &Self::screenHeight),
        field("screen_width", &Self::screenWidth),
    });
    return table;
}

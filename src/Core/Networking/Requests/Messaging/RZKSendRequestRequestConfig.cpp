#include "Core/Networking/Requests/Messaging/RZKSendRequestRequestConfig.h"

RZKSendRequestRequestConfig::RZKSendRequestRequestConfig(quint64 bn, const QString &requestData)
    : bn(bn), requestData(requestData)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKSendRequestRequestConfig::fields() const
{
    using Self = RZKSendRequestRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("request_data", &Self::requestData),
        field("pincode", &Self::pincode).secret(),
        field("room_reservations", &Self::roomReservations),
    });
    return table;
}

#pragma once

#include <QVariantMap>

#include <memory>
#include <vector>

class RZKLumaroFreebieRequestRequestConfig;
class RZSpecialRequest;

using SpecialRequests = std::vector<std::shared_ptr<RZSpecialRequest>>;

// A loyalty freebie of a reservation, and what became of the request for it.
class RZSpecialRequest
{
public:
    enum class State { NotRequested, Sent, Answered };
    enum HotelResponse { Confirmed = 1, Declined = 2, SubjectToAvailability = 3, OwnText = 6 };

    RZSpecialRequest(const QString &requestType, const QVariantMap &requestInfo);
    virtual ~RZSpecialRequest() = default;
    // Ordered by type.
    static SpecialRequests specialRequestsFromDictionary(const QVariantMap &freebies);

    QString requestType;
    qint64 statusCode = 0;
    qint64 hotelResponseStatusCode = 0; // a HotelResponse, once answered
    QString hotelResponseString;
    bool availableNow = false;
    bool actionRequired = false; // it can be requested now
    bool requested = false;

    State state() const;
    bool hotelDidNotRespondInTime() const;
    virtual void configureRequest(RZKLumaroFreebieRequestRequestConfig &request) const;
};

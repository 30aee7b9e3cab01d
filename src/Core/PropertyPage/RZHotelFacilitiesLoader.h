#pragma once

#include "Core/PropertyPage/CachedRequest.h"

#include <QDate>

class Hotel;

// Fills a property with its policies, accepted cards and facilities, in this order, and stops at the first error. Main
// thread only; destroying it cancels it.
class RZHotelFacilitiesLoader
{
public:
    using Completion = std::function<void(const Error &)>;

    // Cancels the previous load.
    void loadFacilities(std::shared_ptr<Hotel> hotel, QDate checkout, Completion completion);
    void cancel() { request_.cancel(); }

private:
    template <class Request>
    void load(const Request &request, std::function<void()> next);
    void loadCreditCardContent();
    void loadFacilitiesContent();

    std::shared_ptr<Hotel> hotel_;
    Completion completion_;
    CachedRequest request_;
};

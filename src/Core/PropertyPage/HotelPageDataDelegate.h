#pragma once

#include "Platform/Foundation/Error.h"

#include <memory>

class Hotel;

class HotelPageDataDelegate
{
public:
    virtual ~HotelPageDataDelegate() = default;

    // A response has been merged into the property, or a load has started.
    virtual void hotelPageDataDidChange() = 0;
    // One load can fail several times, because its photos are requested separately.
    virtual void hotelPageDataDidFail(const Error &error, bool isFirstOfLoad) = 0;
    // The same property as a new object, priced for the current dates and account.
    virtual void hotelPageDataDidRefetch(const std::shared_ptr<Hotel> &hotel) = 0;
    // Only for a higher count than before.
    virtual void hotelPageDataDidCountVisitors(int count) = 0;
};

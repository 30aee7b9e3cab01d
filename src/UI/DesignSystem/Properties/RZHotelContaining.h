#pragma once

#include <memory>

class Hotel;

// Base class for views that show a property.
class RZHotelContaining
{
public:
    virtual ~RZHotelContaining() = default;

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    void setHotel(const std::shared_ptr<Hotel> &hotel)
    {
        if (hotel != hotel_)
            didUpdateHotel(hotel);
    }
    // Reloads even if it is the same object.
    void didUpdateHotel(const std::shared_ptr<Hotel> &hotel)
    {
        hotel_ = hotel;
        reloadData();
    }

protected:
    virtual void reloadData() = 0;

private:
    std::shared_ptr<Hotel> hotel_;
};

#pragma once

class RZDataSource;

// Implemented by the delegate of a property page's data source, besides RZDataSourceDelegate.
class RZHotelDataSourceDelegate
{
public:
    virtual ~RZHotelDataSourceDelegate() = default;
    // The sender has finished a load, successful or not.
    virtual void hotelDataSourceDidChangeHotel(RZDataSource &sender) = 0;
    // The selection of rooms has changed.
    virtual void hotelDataSourceDidChangeResvana() = 0;
};

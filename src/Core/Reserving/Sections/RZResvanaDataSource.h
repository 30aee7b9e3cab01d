#pragma once

#include <memory>

class Resvana;

// A section of a form that shows part of a reservation.
class RZResvanaDataSource
{
public:
    virtual ~RZResvanaDataSource() = default;

    virtual const std::shared_ptr<Resvana> &resvana() const = 0;
    // Drops cached sizes.
    virtual void invalidateLayout() = 0;
};

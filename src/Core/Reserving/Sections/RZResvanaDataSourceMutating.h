#pragma once

// A section of a form that edits the reservation.
class RZResvanaDataSourceMutating
{
public:
    virtual ~RZResvanaDataSourceMutating() = default;

    // Writes the section's fields into the reservation.
    virtual void save() = 0;
};

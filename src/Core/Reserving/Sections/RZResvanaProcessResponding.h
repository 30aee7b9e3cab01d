#pragma once

#include "Core/Reserving/Sections/RZResvanaProcessResponder.h"

#include <optional>

// A section of a form that takes part in the chain of fields. If the asker is the section itself, it returns the field
// next to its current one, or at its end that of the root. For another section, it returns its first or last field.
class RZResvanaProcessResponding
{
public:
    using Responder = std::optional<RZResvanaProcessResponder>;

    virtual ~RZResvanaProcessResponding() = default;

    virtual Responder nextResponderForResponding(const RZResvanaProcessResponding &asker) = 0;
    virtual Responder previousResponderForResponding(const RZResvanaProcessResponding &asker) = 0;
    virtual Responder currentResponder() const = 0;
    virtual void setCurrentResponder(Responder responder) = 0;
};

/*
 * Holds the outcome of a request whose response must include "success".
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONSuccess : RZJSONWrapper
{
    bool success = false;

    const Fields &fields() const override;
};

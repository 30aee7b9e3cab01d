/*
 * Base for JSON answers with a success flag, which starts as false.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"

struct RZJSONSuccess : RZJSONWrapper
{
    bool success = false;

    const Fields &fields() const override;
};

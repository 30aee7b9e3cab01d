#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

// An untyped response that the caller parses.
struct RZJSONDictionary : RZJSONWrapper
{
    QVariantMap dictionary;

protected:
    bool fillFromDictionary(const QVariantMap &json) override
    {
        dictionary = json;
        return true;
    }
};

#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

// An answer that its reader takes apart himself.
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

#pragma once

#include "Platform/URLLoading/URLResponse.h"

#include <QVariant>

// What an order brings: the decoded JSON of the answer, as the server meant it or not.
struct RZKParcel
{
    QVariant content = {}; // nothing when it isn't JSON
    URLResponse response = {};
    bool isEmpty = false;
};

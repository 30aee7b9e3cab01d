#pragma once

#include "Platform/URLLoading/URLResponse.h"

#include <QVariant>

// The response to an order with its decoded JSON, which may describe a server fault.
struct RZKParcel
{
    QVariant content = {}; // null if the body isn't JSON
    URLResponse response = {};
    bool isEmpty = false;
};

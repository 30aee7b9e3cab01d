#pragma once

#include <QVariant>

// What an order brings: the decoded JSON of the answer, as the server meant it or not.
struct RZKParcel
{
    QVariant content = {}; // nothing when it isn't JSON
    int status = 0;
};

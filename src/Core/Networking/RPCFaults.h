#pragma once

#include "Platform/Foundation/Error.h"

struct RZKParcel;

// What a server's method says went wrong, with its own code and words; no error when the answer is none of a failure.
// Further details are "RPCErrorsList", the single mistakes, and "RPCErrorFacebookEmail".
Error errorFromResponse(const QVariant &response, const QString &methodName);
// Those of a command of the mobile API.
std::vector<Error> errorsFromXYResponse(const QVariant &response);

// An answer that can't be read, or a refusal that gives no reason, is never taken for an empty success.
Error errorForInvalidResponse(const RZKParcel &parcel);

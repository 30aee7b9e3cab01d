#pragma once

#include "Platform/Foundation/Error.h"

struct RZKParcel;

// The fault in a server response, with the server's code and message; empty on success. The details may contain
// "RPCErrorsList" (individual errors) and "RPCErrorFacebookEmail".
Error errorFromResponse(const QVariant &response, const QString &methodName);
// The errors of a mobile API command.
std::vector<Error> errorsFromXYResponse(const QVariant &response);

// An unparsable response, or an HTTP error without a fault, is an error and never an empty success.
Error errorForInvalidResponse(const RZKParcel &parcel);

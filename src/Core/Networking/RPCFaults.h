#pragma once

#include "Platform/Foundation/Error.h"

struct RZKParcel;

// The fault in a server response, with the server's code and message; empty on success. The details may contain
// "RPCErrorsList" (individual errors) and "RPCErrorFacebookEmail".
Error errorFromResponse(const QVariant &response, const QString &methodName);
// The errors of a mobile API command.
std::vector<Error> errorsFromXYResponse(const QVariant &response);

// Posted on the main thread when a request has failed because the server no longer accepts the user's token.
inline const QString AuthTokenRefusedNotification = QStringLiteral("AuthTokenRefusedNotification");
// All clients call it after a request's completion, which may end the session itself.
void reportRefusedToken(const Error &error);

// An unparsable response, or an HTTP error without a fault, is an error and never an empty success.
Error errorForInvalidResponse(const RZKParcel &parcel);

#pragma once

#include "Platform/Foundation/Error.h"

// Errors that the application raises itself, and faults that the server's methods report.
inline constexpr const char *ResvanaErrorDomain = "ResvanaErrorDomain";
inline constexpr const char *RPCErrorDomain = "RPCError";

enum ResvanaErrorCode {
    kURLAuthenticationError = -1,
    kURLErrorNoHotelsFound = 1004,
    RPCErrorCodeBadResponse = -666,
    RPCErrorCodeTooManyRequests = 1007,
    RPCErrorCodeTooManyParalellRequests = 1008,
    RPCErrorCodeAuthTokenInvalid = 1009,
    RPCErrorCodeNotReserved = 1110, // no order had this request ID, and none can have it from now on
    RPCErrorCodeAuthStatusFailed = 3004,
    RPCErrorCodeAuthStatusUserUnconfirmed = 3009,
    RPCErrorCodeAuthStatusEmailUnconfirmed = 3010,
    RPCErrorCodeFacebookUnknown = 3021,
    RPCErrorCodeFacebookAccountsMustBeMerged = 3022,
    RPCErrorCodeFacebookAuthenticate = 3023,
    RPCErrorCodeFacebookAlreadyConnectedToDifferentAccount = 3024,
    RPCErrorCodeFacebookCustom = 3025,
    RPCErrorCodeContentAlreadySubmitted = 3026,
    RPCErrorCodeFacebookEmailDidntAllowEmail = 3027,
    RPCErrorCodeAuthStatusUserUnknown = 3028,
    RPCErrorCodeWechatCustom = 3029,
};

Error errorWithResvanaCode(int code, const QString &localizedDescription = {});
Error badResponseError();

// For logs: it doesn't depend on the application's language.
QString englishDescription(const Error &error);

// Classify URL loading errors: a client-side network failure (including cancellation), no connection, or an invalid
// server response.
bool isNetworkError(const Error &error);
bool isNotConnectedToNetworkError(const Error &error);
bool isServerError(const Error &error);

// The server itself reported the error. False for a transport error and for an empty response.
bool isServerFault(const Error &error);
// The detail that marks the error for an empty response, which shares its domain and code with a server fault.
inline constexpr const char *RPCErrorIsEmptyResponseKey = "RPCErrorIsEmptyResponse";

// The server has considered the request and refused it. False for all failures after which the same request may
// succeed: of the network, of a busy or failing server, and of the user's token.
bool isServerRefusal(const Error &error);

// The server no longer accepts the user's token. The application then signs them out and says so itself.
bool isRefusedToken(const Error &error);

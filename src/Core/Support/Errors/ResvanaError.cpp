/*
 * Creates the application's own errors, names errors in English and sorts them into groups that
 * callers can react to. An error is identified by its domain together with its code, so both the
 * name lookup and the group checks compare the domain first. The lookup goes from the table of
 * domains to that domain's table of names. The group checks don't use the tables: they keep their
 * own lists of codes, so a code added to a table joins no group by itself. The tables are
 * compile-time constants and there is no mutable state.
 */
#include "Core/Support/Errors/ResvanaError.h"

#include <algorithm>
#include <span>

namespace {

// One row of a name table. A code should occur once per table, since the lookup stops at the first
// match.
struct Name
{
    int code;
    const char *name;
};

// The text is the constant's spelling in the source, so renaming a constant also changes what
// englishDescription returns.
#define NAMED(code) {code, #code}
// Serves both ResvanaErrorDomain and RPCErrorDomain, which draw on the same codes.
constexpr Name resvanaNames[] = {
    NAMED(kURLAuthenticationError),
    NAMED(kURLErrorNoHotelsFound),
    NAMED(RPCErrorCodeBadResponse),
    NAMED(RPCErrorCodeTooManyRequests),
    NAMED(RPCErrorCodeTooManyParalellRequests),
    NAMED(RPCErrorCodeAuthTokenInvalid),
    NAMED(RPCErrorCodeAuthStatusFailed),
    NAMED(RPCErrorCodeAuthStatusUserUnconfirmed),
    NAMED(RPCErrorCodeAuthStatusEmailUnconfirmed),
    NAMED(RPCErrorCodeFacebookUnknown),
    NAMED(RPCErrorCodeFacebookAccountsMustBeMerged),
    NAMED(RPCErrorCodeFacebookAuthenticate),
    NAMED(RPCErrorCodeFacebookAlreadyConnectedToDifferentAccount),
    NAMED(RPCErrorCodeFacebookCustom),
    NAMED(RPCErrorCodeContentAlreadySubmitted),
    NAMED(RPCErrorCodeFacebookEmailDidntAllowEmail),
    NAMED(RPCErrorCodeAuthStatusUserUnknown),
    NAMED(RPCErrorCodeWechatCustom),
};
#undef NAMED

// Codes of Apple's URL loading system. The lookup is linear, so the order of rows has no effect.
constexpr Name urlNames[] = {
    {-1, "NSURLErrorUnknown"},
    {-995, "NSURLErrorBackgroundSessionRequiresSharedContainer"},
    {-996, "NSURLErrorBackgroundSessionInUseByAnotherProcess"},
    {-997, "NSURLErrorBackgroundSessionWasDisconnected"},
    {-999, "NSURLErrorCancelled"},
    {-1000, "NSURLErrorBadURL"},
    {-1001, "NSURLErrorTimedOut"},
    {-1002, "NSURLErrorUnsupportedURL"},
    {-1003, "NSURLErrorCannotFindHost"},
    {-1004, "NSURLErrorCannotConnectToHost"},
    {-1005, "NSURLErrorNetworkConnectionLost"},
    {-1006, "NSURLErrorDNSLookupFailed"},
    {-1007, "NSURLErrorHTTPTooManyRedirects"},
    {-1008, "NSURLErrorResourceUnavailable"},
    {-1009, "NSURLErrorNotConnectedToInternet"},
    {-1010, "NSURLErrorRedirectToNonExistentLocation"},
    {-1011, "NSURLErrorBadServerResponse"},
    {-1012, "NSURLErrorUserCancelledAuthentication"},
    {-1013, "NSURLErrorUserAuthenticationRequired"},
    {-1014, "NSURLErrorZeroByteResource"},
    {-1015, "NSURLErrorCannotDecodeRawData"},
    {-1016, "NSURLErrorCannotDecodeContentData"},
    {-1017, "NSURLErrorCannotParseResponse"},
    {-1018, "NSURLErrorInternationalRoamingOff"},
    {-1019, "NSURLErrorCallIsActive"},
    {-1020, "NSURLErrorDataNotAllowed"},
    {-1021, "NSURLErrorRequestBodyStreamExhausted"},
    {-1022, "NSURLErrorAppTransportSecurityRequiresSecureConnection"},
    {-1100, "NSURLErrorFileDoesNotExist"},
    {-1101, "NSURLErrorFileIsDirectory"},
    {-1102, "NSURLErrorNoPermissionsToReadFile"},
    {-1103, "NSURLErrorDataLengthExceedsMaximum"},
    {-1200, "NSURLErrorSecureConnectionFailed"},
    {-1201, "NSURLErrorServerCertificateHasBadDate"},
    {-1202, "NSURLErrorServerCertificateUntrusted"},
    {-1203, "NSURLErrorServerCertificateHasUnknownRoot"},
    {-1204, "NSURLErrorServerCertificateNotYetValid"},
    {-1205, "NSURLErrorClientCertificateRejected"},
    {-1206, "NSURLErrorClientCertificateRequired"},
    {-2000, "NSURLErrorCannotLoadFromNetwork"},
    {-3000, "NSURLErrorCannotCreateFile"},
    {-3001, "NSURLErrorCannotOpenFile"},
    {-3002, "NSURLErrorCannotCloseFile"},
    {-3003, "NSURLErrorCannotWriteToFile"},
    {-3004, "NSURLErrorCannotRemoveFile"},
    {-3005, "NSURLErrorCannotMoveFile"},
    {-3006, "NSURLErrorDownloadDecodingFailedMidStream"},
    {-3007, "NSURLErrorDownloadDecodingFailedToComplete"},
};

// Codes of Apple's CFNetwork, covering hosts, proxies, FTP, HTTP and network services.
constexpr Name networkNames[] = {
    {1, "kCFHostErrorHostNotFound"},
    {2, "kCFHostErrorUnknown"},
    {100, "kCFSOCKSErrorUnknownClientVersion"},
    {101, "kCFSOCKSErrorUnsupportedServerVersion"},
    {110, "kCFSOCKS4ErrorRequestFailed"},
    {111, "kCFSOCKS4ErrorIdentdFailed"},
    {112, "kCFSOCKS4ErrorIdConflict"},
    {113, "kCFSOCKS4ErrorUnknownStatusCode"},
    {120, "kCFSOCKS5ErrorBadState"},
    {121, "kCFSOCKS5ErrorBadResponseAddr"},
    {122, "kCFSOCKS5ErrorBadCredentials"},
    {123, "kCFSOCKS5ErrorUnsupportedNegotiationMethod"},
    {124, "kCFSOCKS5ErrorNoAcceptableMethod"},
    {200, "kCFFTPErrorUnexpectedStatusCode"},
    {300, "kCFErrorHTTPAuthenticationTypeUnsupported"},
    {301, "kCFErrorHTTPBadCredentials"},
    {302, "kCFErrorHTTPConnectionLost"},
    {303, "kCFErrorHTTPParseFailure"},
    {304, "kCFErrorHTTPRedirectionLoopDetected"},
    {305, "kCFErrorHTTPBadURL"},
    {306, "kCFErrorHTTPProxyConnectionFailure"},
    {307, "kCFErrorHTTPBadProxyCredentials"},
    {308, "kCFErrorPACFileError"},
    {309, "kCFErrorPACFileAuth"},
    {310, "kCFErrorHTTPSProxyConnectionFailure"},
    {311, "kCFStreamErrorHTTPSProxyFailureUnexpectedResponseToCONNECTMethod"},
    {-4000, "kCFHTTPCookieCannotParseCookieFile"},
    {-72000, "kCFNetServiceErrorUnknown"},
    {-72001, "kCFNetServiceErrorCollision"},
    {-72002, "kCFNetServiceErrorNotFound"},
    {-72003, "kCFNetServiceErrorInProgress"},
    {-72004, "kCFNetServiceErrorBadArgument"},
    {-72005, "kCFNetServiceErrorCancel"},
    {-72006, "kCFNetServiceErrorInvalid"},
    {-72007, "kCFNetServiceErrorTimeout"},
    {-73000, "kCFNetServiceErrorDNSServiceFailure"},
};

constexpr Name cocoaNames[] = {
    {4, "NSFileNoSuchFileError"},
    {255, "NSFileLockingError"},
    {256, "NSFileReadUnknownError"},
    {257, "NSFileReadNoPermissionError"},
    {258, "NSFileReadInvalidFileNameError"},
    {259, "NSFileReadCorruptFileError"},
    {260, "NSFileReadNoSuchFileError"},
    {261, "NSFileReadInapplicableStringEncodingError"},
    {262, "NSFileReadUnsupportedSchemeError"},
    {263, "NSFileReadTooLargeError"},
    {264, "NSFileReadUnknownStringEncodingError"},
    {512, "NSFileWriteUnknownError"},
    {513, "NSFileWriteNoPermissionError"},
    {514, "NSFileWriteInvalidFileNameError"},
    {516, "NSFileWriteFileExistsError"},
    {517, "NSFileWriteInapplicableStringEncodingError"},
    {518, "NSFileWriteUnsupportedSchemeError"},
    {640, "NSFileWriteOutOfSpaceError"},
    {642, "NSFileWriteVolumeReadOnlyError"},
    {1024, "NSKeyValueValidationError"},
    {2048, "NSFormattingError"},
    {3072, "NSUserCancelledError"},
    {3328, "NSFeatureUnsupportedError"},
    {3840, "NSPropertyListReadCorruptError"},
    {3841, "NSPropertyListReadUnknownVersionError"},
    {3842, "NSPropertyListReadStreamError"},
    {3851, "NSPropertyListWriteStreamError"},
    {3852, "NSPropertyListWriteInvalidError"},
};

// Small codes recur between domains: 4 is MKErrorPlacemarkNotFound here but NSFileNoSuchFileError
// in the Cocoa table. A code must therefore never be looked up without its domain.
constexpr Name mapNames[] = {
    {1, "MKErrorUnknown"},           {2, "MKErrorServerFailure"},      {3, "MKErrorLoadingThrottled"},
    {4, "MKErrorPlacemarkNotFound"}, {5, "MKErrorDirectionsNotFound"},
};

// Connects an error domain with its names.
struct Domain
{
    const char *domain;
    // Used for a code without a name; %1 is replaced by the code.
    const char *unknown;
    // A view that owns nothing. It lets tables of different lengths share one type, and relies on
    // them being static.
    std::span<const Name> names;
};

// Shared by the table of domains and isURLError, so that naming and grouping agree on the domain.
constexpr const char *urlDomain = "NSURLErrorDomain";

// The last two rows have the same names and fallback text, so a description doesn't reveal which
// of the two domains an error came from.
constexpr Domain domains[] = {
    {urlDomain, "Unknown URL error (%1)", urlNames},
    {"kCFErrorDomainCFNetwork", "Unknown CFNetwork error (%1)", networkNames},
    {"NSCocoaErrorDomain", "Unknown Cocoa error (%1)", cocoaNames},
    {"MKErrorDomain", "Unknown MapKit error (%1)", mapNames},
    {ResvanaErrorDomain, "Unknown Resvana error (%1)", resvanaNames},
    {RPCErrorDomain, "Unknown Resvana error (%1)", resvanaNames},
};

// The same number in another domain doesn't count.
bool isURLError(const Error &error, std::initializer_list<int> codes)
{
    return error.domain() == urlDomain && std::ranges::find(codes, error.code()) != codes.end();
}

} // namespace

Error errorWithResvanaCode(int code, const QString &localizedDescription)
{
    // A null description leaves the details without a message, while an empty one that isn't null
    // is stored.
    return {ResvanaErrorDomain, code,
            localizedDescription.isNull() ? QVariantMap() : QVariantMap{{"message", localizedDescription}}};
}

Error badResponseError()
{
    // isServerRefusal is false for this error, since an unreadable answer doesn't show that the
    // server declined.
    return {RPCErrorDomain, RPCErrorCodeBadResponse};
}

QString englishDescription(const Error &error)
{
    const auto known = std::ranges::find_if(domains, [&](const Domain &one) { return error.domain() == one.domain; });
    // An error of a domain that isn't listed keeps its own message, which need not be English.
    if (known == std::end(domains))
        return error.message();
    const auto name = std::ranges::find(known->names, error.code(), &Name::code);
    // In the URL domain, -1001 gives "NSURLErrorTimedOut", and the unlisted -1234 gives "Unknown
    // URL error (-1234)".
    return name == known->names.end() ? QString(known->unknown).arg(error.code()) : QString(name->name);
}

bool isNetworkError(const Error &error)
{
    // Includes cancelled requests (-999) and a failed secure connection (-1200). The certificate
    // errors from -1201 on belong to isServerError instead.
    return isURLError(error, {-999, -1001, -1003, -1004, -1005, -1006, -1009, -1018, -1019, -1020, -1200});
}

bool isNotConnectedToNetworkError(const Error &error)
{
    // Narrower than isNetworkError, which also accepts this code: a timeout or lost connection
    // isn't enough.
    return isURLError(error, {-1009});
}

bool isServerError(const Error &error)
{
    // Shares no code with isNetworkError. Some URL errors are in neither group, such as the
    // malformed address (-1000), so a false result from one doesn't imply the other. Errors in the
    // RPC domain aren't covered here but by isServerFault.
    return isURLError(error,
                      {-1007, -1008, -1010, -1011, -1012, -1013, -1014, -1015, -1016, -1017, -1201, -1202, -1203, -1204,
                       -1205, -1206});
}

bool isServerFault(const Error &error)
{
    // The mere presence of the key excludes an error, whatever its value.
    return error.domain() == RPCErrorDomain && !error.details().contains(RPCErrorIsEmptyResponseKey);
}

// A narrower form of isServerFault: the server has answered, and its answer is taken as a decision
// on the request.
bool isServerRefusal(const Error &error)
{
    // With these codes the same request may still succeed later, for example after a pause or with
    // a new token, so they don't count as a refusal.
    constexpr int temporary[] = {RPCErrorCodeBadResponse, RPCErrorCodeTooManyRequests,
                                 RPCErrorCodeTooManyParalellRequests, RPCErrorCodeAuthTokenInvalid};
    // The message is checked for every remaining code. The comparison is case-sensitive, so
    // "Internal Error" doesn't match.
    return isServerFault(error) && std::ranges::find(temporary, error.code()) == std::end(temporary)
        && !error.message().contains(QLatin1StringView("internal error"));
}

bool isRefusedToken(const Error &error)
{
    // Such an error is never a refusal by isServerRefusal, which lists this code as temporary.
    // Callers that treat the two differently can test them in either order.
    return error.is(RPCErrorDomain, RPCErrorCodeAuthTokenInvalid);
}

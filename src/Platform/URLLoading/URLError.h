/*
 * Defines the codes and the domain that identify a failed request, and a factory that builds the
 * matching Error.
 */
#pragma once

#include "Platform/Foundation/Error.h"

#include <QUrl>

// Network request errors.
class URLError
{
public:
    // The values are those of the NSURLError constants in Apple's Foundation, which belong to the
    // domain returned below. Code that compares numbers depends on them, so don't renumber. A new
    // code also needs a text in description().
    enum Code {
        Unknown = -1,
        Cancelled = -999,
        BadURL = -1000,
        TimedOut = -1001,
        UnsupportedURL = -1002,
        CannotFindHost = -1003,
        CannotConnectToHost = -1004,
        ConnectionLost = -1005,
        TooManyRedirects = -1007,
        ResourceUnavailable = -1008,
        NotConnectedToInternet = -1009,
        BadServerResponse = -1011,
        AuthenticationCancelled = -1012,
        CannotDecodeRawData = -1015,
        DataNotAllowed = -1020,
        RequiresSecureConnection = -1022,
        FileDoesNotExist = -1100,
        DataLengthExceedsMaximum = -1103,
        SecureConnectionFailed = -1200,
        CertificateHasBadDate = -1201,
        CertificateUntrusted = -1202,
        CertificateHasUnknownRoot = -1203,
        CertificateNotYetValid = -1204,
        CannotWriteToFile = -3003,
    };

    static QString domain() { return QStringLiteral("NSURLErrorDomain"); }
    // The URL is added to the details without its query, which may contain secrets.
    static Error make(Code code, const QUrl &url);
};

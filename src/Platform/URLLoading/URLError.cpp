/*
 * Turns an error code and the URL concerned into an Error that carries a readable message. The
 * text comes from a fixed table, and the URL is stripped before it is added to the details.
 */
#include "Platform/URLLoading/URLError.h"

namespace {

// There is no default case, so that compilers can warn when a new code is added without a text.
// Keep the texts in Latin-1, because make() converts them with fromLatin1().
const char *description(URLError::Code code)
{
    switch (code) {
    case URLError::Unknown: return "The request failed.";
    case URLError::Cancelled: return "The request was cancelled.";
    case URLError::BadURL: return "The URL is malformed.";
    case URLError::TimedOut: return "The request timed out.";
    case URLError::UnsupportedURL: return "The URL scheme is not supported.";
    case URLError::CannotFindHost: return "The server's name could not be found.";
    case URLError::CannotConnectToHost: return "The server could not be reached.";
    case URLError::ConnectionLost: return "The connection to the server was lost.";
    case URLError::TooManyRedirects: return "The server redirected too many times.";
    case URLError::ResourceUnavailable: return "The response is not in the cache.";
    case URLError::NotConnectedToInternet: return "The device is offline.";
    case URLError::BadServerResponse: return "The server's response is invalid.";
    case URLError::AuthenticationCancelled: return "Authentication was cancelled.";
    case URLError::CannotDecodeRawData: return "The response is corrupt or incomplete.";
    case URLError::DataNotAllowed: return "Mobile data may not be used for this.";
    case URLError::RequiresSecureConnection: return "The server redirected to an insecure address.";
    case URLError::FileDoesNotExist: return "The file to send is missing.";
    case URLError::DataLengthExceedsMaximum: return "The response is too large.";
    case URLError::SecureConnectionFailed: return "No secure connection could be made.";
    case URLError::CertificateHasBadDate: return "The server's certificate has expired.";
    case URLError::CertificateUntrusted: return "The server's certificate is not trusted.";
    case URLError::CertificateHasUnknownRoot: return "The server's certificate is from an unknown authority.";
    case URLError::CertificateNotYetValid: return "The server's certificate is not valid yet.";
    case URLError::CannotWriteToFile: return "The response could not be written to a file.";
    }
    // Reached only by a value that isn't one of the enumerators, such as an integer cast to Code.
    // The message is then empty.
    return "";
}

} // namespace

// Both details are plain strings. User name, password, query and fragment are dropped from the
// URL, which leaves the scheme, host, port and path to identify the request.
Error URLError::make(Code code, const QUrl &url)
{
    return {domain(),
            code,
            {{"message", QString::fromLatin1(description(code))},
             {"url", url.toString(QUrl::RemoveQuery | QUrl::RemoveUserInfo | QUrl::RemoveFragment)}}};
}

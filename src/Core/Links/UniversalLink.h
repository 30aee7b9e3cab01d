#pragma once

#include <QUrl>
#include <QVariantMap>

// Links to our websites, which the server translates into links of the application's scheme.

// Whether the link has the scheme, host and port of one of our sites.
bool isUniversalLink(const QUrl &url);
// Parses the response of mobile.decodeUniversalLink. Empty if it names no destination.
QUrl linkFromUniversalLink(const QVariantMap &response);

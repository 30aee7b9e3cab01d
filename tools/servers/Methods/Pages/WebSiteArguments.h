#pragma once

#include "servers/Methods/ServerMethods.h"

// The web site separates arguments with semicolons.
inline QUrlQuery webSiteArguments(const ServerRequest &request)
{
    return QUrlQuery(QUrl::fromPercentEncoding(request.query.query().toUtf8()).replace(u';', u'&'));
}

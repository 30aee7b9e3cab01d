/*
 * Matches URLs against the agent's base, taking 443 for the port where none is given.
 */
#include "Kernio/RZKAgent.h"

bool RZKAgent::isAt(const QString &host, int port) const
{
    return base.host() == host && base.port(443) == port;
}

bool RZKAgent::handlesURL(const QUrl &url) const
{
    return url.scheme() == u"https" && isAt(url.host(), url.port(443)) && url.path().startsWith(base.path());
}

#pragma once

#include <QVariantMap>

// Uses the server addresses that ./run passes in RESVANA_SERVERS. Returns false if there are none.
bool useServersNamedAtStart();
// Uses the servers of that description, and trusts their certificate authority.
void useServers(const QVariantMap &servers);

#pragma once

// Talks to the servers that ./run has started, where it did: their addresses stand in RESVANA_SERVERS.
// False when there are none.
bool useServersNamedAtStart();

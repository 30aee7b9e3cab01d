#pragma once

// Uses the server addresses that ./run passes in RESVANA_SERVERS. Returns false if there are none.
bool useServersNamedAtStart();

#pragma once

#include "servers/Methods/ServerCall.h"

struct StoredRecord;

// The reservation's "attractions_info". Empty if no pass is sold for it.
QVariantMap attractionsInfo(const StoredRecord &reservation, const ServerCall &call, World &world);

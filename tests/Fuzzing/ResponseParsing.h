#pragma once

#include <QVariant>

// Runs every response parser on the value and uses the results. True if each parsed property survives saving and
// restoring.
bool canParseResponse(const QVariant &response);

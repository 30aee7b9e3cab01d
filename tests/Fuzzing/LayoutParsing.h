#pragma once

#include <QVariant>

// Reads the value as a component update response, as a predicate and as a layout, and uses the results.
void parseAsServerDrivenView(const QVariant &value);

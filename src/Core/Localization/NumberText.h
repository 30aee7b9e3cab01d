#pragma once

#include <QString>

// "12,500": a whole number that users read, in the application's language. Not for years and identifiers.
QString numberText(qint64 number);

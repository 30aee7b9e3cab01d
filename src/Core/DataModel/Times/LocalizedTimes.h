#pragma once

#include <QString>

// Writes each "14:00" in a text as the application's language does.
QString withLocalizedTimes(const QString &text);

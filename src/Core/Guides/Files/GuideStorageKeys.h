#pragma once

#include <QString>

// The downloaded records, by the city's ID.
inline const QString guideContentKey = QStringLiteral("kKeyCityGuidesContent");
// In each record, besides what the server has sent: the language in which it was downloaded.
inline const QString guideLanguageKey = QStringLiteral("downloaded_language");

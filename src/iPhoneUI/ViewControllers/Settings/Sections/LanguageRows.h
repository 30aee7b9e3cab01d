#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsRow.h"

#include <QStringList>

#include <vector>

// Rows that choose a language. Languages without translations are left out, and so are repeated ones.
std::vector<SettingsRow> languageRows(const QStringList &languageCodes);

#pragma once

#include "Core/Support/LanguageCode.h"

// Reports lookups of tags that are considered unused, once per installation. Disabled by default. Thread-safe.
void setUnusedTagReportingEnabled(bool enabled);
void reportUnusedTranslationTag(const QString &tag, const LanguageCode &language);

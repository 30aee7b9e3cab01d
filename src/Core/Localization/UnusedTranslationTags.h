#pragma once

#include "Core/Support/LanguageCode.h"

// Records the tags that are looked up though nobody knows of them, each once an installation. Off until somebody wants
// to know. From any thread.
void setUnusedTagReportingEnabled(bool enabled);
void reportUnusedTranslationTag(const QString &tag, const LanguageCode &language);

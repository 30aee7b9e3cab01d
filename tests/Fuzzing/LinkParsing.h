#pragma once

#include <QVariant>

// Parses the response, or the text in its "url", as a link. Returns false if the result is inconsistent.
bool canParseAsLink(const QVariant &response);

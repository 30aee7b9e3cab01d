#pragma once

#include <QVariantList>

// Converts the server's list of account searches to the local record format.
QVariantList searchesFromUserSearchesCall(const QVariantList &response);

#pragma once

#include <QByteArray>

// Extracts the data as an archive. Returns false if anything appears outside the folder, or more than the limits allow.
bool canExtractSafely(const QByteArray &archive);

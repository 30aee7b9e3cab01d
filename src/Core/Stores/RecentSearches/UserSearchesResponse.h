#pragma once

#include <QVariantList>

// The searches of an account, as the server lists them, in the form in which the device keeps its own.
QVariantList searchesFromUserSearchesCall(const QVariantList &response);

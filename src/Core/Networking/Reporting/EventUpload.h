#pragma once

#include <QVariantMap>

#include <functional>

// Brings a batch of the event log to the server; for RZSkrellManager::setUpload.
void uploadEvents(const QVariantMap &events, std::function<void(bool isTaken)> completion);

#pragma once

#include <QVariantMap>

#include <functional>

// Brings a batch of the event log to the server; for RZSkrellManager::setUpload.
void uploadEvents(QVariantMap events, std::function<void(bool isTaken)> completion);

// As the server reads them: the events of the account that is signed in carry its token, and nobody else's do.
QVariantList eventsWithToken(QVariantList data);

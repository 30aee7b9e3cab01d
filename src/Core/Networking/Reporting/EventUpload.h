#pragma once

#include <QVariantMap>

#include <functional>

// Uploads a batch of the event log; for RZSkrellManager::setUpload.
void uploadEvents(QVariantMap events, std::function<void(bool isTaken)> completion);

// Adds the auth token to the signed-in account's events only.
QVariantList eventsWithToken(QVariantList data);

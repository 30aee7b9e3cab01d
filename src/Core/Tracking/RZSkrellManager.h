#pragma once

#include "Core/Tracking/RZSkrell.h"
#include "Platform/Foundation/Subscription.h"

#include <QSet>

#include <memory>
#include <mutex>

class ObjectContext;
class ObjectStore;

// Persists events until they are uploaded. Thread-safe.
class RZSkrellManager
{
public:
    // Sends the fields "message", "type", "timestamp" and "data", each a list with one element per event, and reports
    // whether the server accepted them.
    using Upload = std::function<void(const QVariantMap &events, std::function<void(bool isTaken)> completion)>;

    static RZSkrellManager &sharedSkrellManager();

    void addSkrell(RZSkrell skrell);
    // New events with these messages are dropped.
    void setMutedSkrellMessages(const QSet<QString> &messages);
    // When the user signs out. Encrypts the data of events that were stored while the keychain was locked, or drops
    // them if it still is.
    void protectStoredData();
    // How many events with this message wait to be uploaded.
    int numberOfSkrells(const QString &message);

    // Uploads every minute while there are events.
    void setUpload(Upload upload);
    void uploadNow();

private:
    RZSkrellManager();
    void uploadBatch();

    const std::shared_ptr<ObjectStore> store_;
    const std::shared_ptr<ObjectContext> context_;
    std::mutex mutedMutex_;
    QSet<QString> mutedMessages_;

    // On the context's queue.
    Upload upload_;
    bool isUploading_ = false;
    Subscription uploads_;
};

#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

struct WorldProperty;

// The language of its country.
QString languageOf(const WorldProperty &property);

// Answers the guest of a reservation in the property's name, some seconds after each message and request. In tests it
// does so only after the control "answerAutomatically".
class PropertyStaff
{
public:
    PropertyStaff(const StoredRecord &reservation, const ServerCall &call, World &world)
        : reservation_(reservation), call_(call), world_(world)
    {
    }

    static void setReplyDelay(double seconds, World &world);
    static double replyDelay(World &world); // 0 if properties don't answer by themselves

    // Adds what the guest writes or requests to the conversation, which a guest without an account doesn't have. The
    // answer is a phrase, by default one that suits the text.
    void takeMessage(const QString &text, const QString &uuid = {}, const QString &answer = {}) const;
    // With "type", "parameters" and optionally "uuid" and "rres_ids".
    void takeRequest(QVariantMap request) const;
    void confirmCharge() const;

    // To the devices of the guest, unless the guest has switched such notifications off.
    void pushMessage(const StoredRecord &conversation, const QVariantMap &message) const;

private:
    // Every third reply is in the language of the property's country.
    void replyToMessage(const QString &text, const QString &answer) const;
    void answerRequest(const QVariantMap &request) const;
    // The step returns the message that it has added, or an empty one if there is nothing to answer any more.
    void answerLater(const std::function<QVariantMap(StoredRecord &conversation)> &answer) const;

    const StoredRecord reservation_;
    const ServerCall call_;
    World &world_;
};

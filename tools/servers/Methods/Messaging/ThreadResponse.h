#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

struct WorldProperty;

// A conversation in the format of the messaging service, which pushes use too.
class ThreadResponse
{
public:
    // The call determines the language and the addresses of pictures.
    ThreadResponse(const StoredRecord &reservation, const StoredRecord &conversation, const ServerCall &call,
                   World &world);

    QVariantMap thread() const;
    QVariantMap message(const QVariantMap &message) const;
    QString textOf(const QVariantMap &message) const;

private:
    QVariantMap images() const;

    const StoredRecord &reservation_;
    const QVariantMap &values_;
    const ServerCall &call_;
    const QString language_;
    const WorldProperty &property_;
    World &world_;
};

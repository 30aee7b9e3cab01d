#pragma once

#include <QVariantMap>

// Responses of destination discovery that the user has seen, for use without a connection. Only the latest are kept,
// until the user signs out. Don't store what belongs to an account.
class SeenContent
{
public:
    // Empty if there is none.
    static QVariantMap load(const QString &name);
    static void store(const QVariantMap &content, const QString &name);
    static void removeAll();
};

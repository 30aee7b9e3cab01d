#pragma once

#include <QString>

// Stores the application's secrets as strings by key.
class RZKKeyChain
{
public:
    static const RZKKeyChain &localKeychain();

    QString objectForKey(const QString &key) const;
    // An empty string removes the key. Returns false on failure or for an empty key.
    bool setObject(const QString &object, const QString &key) const;
    void removeAllObjects() const;
};

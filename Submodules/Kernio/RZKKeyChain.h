#pragma once

#include <QString>

// The application's own secrets, as texts by key.
class RZKKeyChain
{
public:
    static const RZKKeyChain &localKeychain();

    QString objectForKey(const QString &key) const;
    // An empty text removes the key. False when it couldn't be done; an empty key is refused.
    bool setObject(const QString &object, const QString &key) const;
    void removeAllObjects() const;
};

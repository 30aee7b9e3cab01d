#pragma once

#include "Platform/Storage/StoredObject.h"

QVariant encryptedColumn(const QVariant &column);
QVariant decryptedColumn(const QVariant &column);

// An attribute that is encrypted in the file, so predicates can't compare it. While the keychain is locked, new values
// are written as they are, because they must not be lost, and encrypted ones are read as the default value.
template <class T>
class Encrypted : public Stored<T>
{
public:
    using Stored<T>::Stored;
    using Stored<T>::operator=;

    QVariant column() const override
    {
        const QVariant column = Stored<T>::column();
        return (*this)() == T() ? column : encryptedColumn(column);
    }
    void readColumn(const QVariant &column) override { Stored<T>::readColumn(decryptedColumn(column)); }
};

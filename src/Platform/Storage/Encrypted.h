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
        if ((*this)() != T())
            return encryptedColumn(column);
        return unreadable_.isValid() ? unreadable_ : column;
    }
    void readColumn(const QVariant &column) override
    {
        const QVariant plain = decryptedColumn(column);
        unreadable_ = plain.isValid() ? QVariant() : column;
        Stored<T>::readColumn(plain);
    }

private:
    QVariant unreadable_; // is written back with the other attributes
};

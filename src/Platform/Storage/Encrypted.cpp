/*
 * Converts a column value to marked, encrypted bytes and back; the mark tells decryption which
 * columns to leave alone.
 */
#include "Platform/Storage/Encrypted.h"

#include "Platform/Storage/StorageCipher.h"

QVariant encryptedColumn(const QVariant &column)
{
    Error error;
    const auto cipher = StorageCipher::load(error);
    // The list wrapper goes through the conversion with the value, and decryptedColumn() unwraps
    // it with value(0).
    const QByteArray plain = SqliteDatabase::columnValue(QVariantList{column}).toByteArray();
    const auto encrypted = cipher ? cipher->encrypted(plain, error) : std::nullopt;
    return encrypted ? QVariant(StorageCipher::mark + *encrypted) : column;
}

// A plain column comes from an earlier version, or from a time when the keychain was locked.
QVariant decryptedColumn(const QVariant &column)
{
    const QByteArray stored = column.typeId() == QMetaType::QByteArray ? column.toByteArray() : QByteArray();
    if (!stored.startsWith(StorageCipher::mark))
        return column;
    Error error;
    const auto cipher = StorageCipher::load(error);
    const auto plain = cipher ? cipher->decrypted(stored.sliced(StorageCipher::mark.size())) : std::nullopt;
    // An invalid result tells Encrypted::readColumn() to keep the stored bytes, which column() can
    // then write back.
    return plain ? SqliteDatabase::fromBytes(*plain).toList().value(0) : QVariant();
}

#pragma once

#include "Platform/Foundation/Error.h"

// Property lists: trees of QVariantMap, QVariantList, QString, QByteArray, QDateTime (UTC), bool, qlonglong (or
// qulonglong where that is too small) and double.
class PropertyList
{
public:
    // Parses the binary or XML format. On failure, returns an invalid QVariant and sets `error`.
    static QVariant read(const QByteArray &bytes, Error *error = nullptr);
    static QVariant readFile(const QString &path, Error *error = nullptr);

    // Writes the binary format. Fails for types other than those above, except that a QDate becomes midnight GMT.
    static QByteArray write(const QVariant &tree, Error *error = nullptr);
    static Error writeFile(const QString &path, const QVariant &tree);

    static inline const QString errorDomain = QStringLiteral("PropertyListError");
    enum ErrorCode { Damaged = 1, NotAPropertyList };
};

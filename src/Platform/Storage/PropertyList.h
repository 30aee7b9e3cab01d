#pragma once

#include "Platform/Foundation/Error.h"

// Property lists: trees of QVariantMap, QVariantList, QString, QByteArray, QDateTime (UTC), bool, qlonglong (or
// qulonglong where that is too small) and double.
class PropertyList
{
public:
    // Takes the binary and the XML form. Nothing, with the reason, when the bytes are neither.
    static QVariant read(const QByteArray &bytes, Error *error = nullptr);
    static QVariant readFile(const QString &path, Error *error = nullptr);

    // The binary form. A tree that holds anything else than the above is refused; a QDate becomes its midnight GMT.
    static QByteArray write(const QVariant &tree, Error *error = nullptr);
    static Error writeFile(const QString &path, const QVariant &tree);

    static inline const QString errorDomain = QStringLiteral("PropertyListError");
    enum ErrorCode { Damaged = 1, NotAPropertyList };
};

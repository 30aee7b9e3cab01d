/*
 * Holds header fields in insertion order, with lookup that ignores the case of names.
 */
#pragma once

#include <QString>
#include <QVariantMap>

#include <vector>

// The headers of a request or response. Names are case-insensitive.
class HTTPHeaders
{
public:
    struct Field
    {
        QString name;
        QString value;
        friend bool operator==(const Field &, const Field &) = default;
    };

    HTTPHeaders() = default;
    HTTPHeaders(std::initializer_list<Field> fields);

    // Empty for a missing header as well as an empty one; contains() tells them apart.
    QString value(QStringView name) const;
    bool contains(QStringView name) const;
    void set(const QString &name, const QString &value);
    // Appends to the header's existing value.
    void add(const QString &name, const QString &value);
    void remove(QStringView name);

    auto begin() const { return fields_.begin(); }
    auto end() const { return fields_.end(); }
    bool isEmpty() const { return fields_.empty(); }

    QVariantMap toMap() const;
    static HTTPHeaders fromMap(const QVariantMap &map);

    // Unlike lookup, this compares the case of names and the order of fields.
    friend bool operator==(const HTTPHeaders &, const HTTPHeaders &) = default;

private:
    // No two names differ only in case, because set() reuses the field it finds.
    std::vector<Field> fields_;
};

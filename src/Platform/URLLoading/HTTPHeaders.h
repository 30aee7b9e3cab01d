#pragma once

#include <QString>
#include <QVariantMap>

#include <vector>

// The fields of a request or an answer. Names are the same whatever their case.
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

    QString value(QStringView name) const;
    bool contains(QStringView name) const;
    void set(const QString &name, const QString &value);
    // Joins the value to those that the field already has.
    void add(const QString &name, const QString &value);
    void remove(QStringView name);

    auto begin() const { return fields_.begin(); }
    auto end() const { return fields_.end(); }
    bool isEmpty() const { return fields_.empty(); }

    QVariantMap toMap() const;
    static HTTPHeaders fromMap(const QVariantMap &map);

    friend bool operator==(const HTTPHeaders &, const HTTPHeaders &) = default;

private:
    std::vector<Field> fields_;
};

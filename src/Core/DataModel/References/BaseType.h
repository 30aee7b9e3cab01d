#pragma once

#include "Platform/Foundation/Object.h"

#include <QVariantMap>

// A reference data record with an ID and a display name.
class BaseType : public Object
{
public:
    BaseType(qint64 id, const QString &name) : ID_(id), string_(name) {}

    qint64 ID() const { return ID_; }
    const QString &string() const { return string_; }

    friend bool operator==(const BaseType &a, const BaseType &b) { return typeid(a) == typeid(b) && a.ID_ == b.ID_; }

private:
    qint64 ID_;
    QString string_;
};

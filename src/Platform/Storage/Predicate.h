#pragma once

#include <QVariant>

#include <vector>

class StoredObject;

// A filter for stored objects: where("state") == 2 && where("startDate") <= yesterday. A default-constructed predicate
// matches everything. Values are always bound as parameters.
class Predicate
{
public:
    Predicate() = default;

    friend Predicate operator&&(Predicate a, Predicate b) { return {And, {std::move(a), std::move(b)}}; }
    friend Predicate operator||(Predicate a, Predicate b) { return {Or, {std::move(a), std::move(b)}}; }
    friend Predicate operator!(Predicate a) { return {Not, {std::move(a)}}; }

    bool matches(const StoredObject &object) const;
    // The condition as SQL; its values are appended to the arguments.
    QString sql(QVariantList &arguments) const;

private:
    friend class StoredKey;
    enum Test { All, Equal, Unequal, Less, LessOrEqual, Greater, GreaterOrEqual, In, And, Or, Not };

    Predicate(Test test, std::vector<Predicate> parts) : test_(test), parts_(std::move(parts)) {}
    Predicate(const char *key, Test test, const QVariant &value);

    Test test_ = All;
    const char *key_ = nullptr;
    QVariant value_; // in its column representation
    std::vector<Predicate> parts_;
};

// An attribute or a to-one relation, to be compared with a value or an object.
class StoredKey
{
public:
    explicit StoredKey(const char *name) : name_(name) {}

    Predicate operator==(const QVariant &value) const { return {name_, Predicate::Equal, value}; }
    Predicate operator!=(const QVariant &value) const { return {name_, Predicate::Unequal, value}; }
    Predicate operator<(const QVariant &value) const { return {name_, Predicate::Less, value}; }
    Predicate operator<=(const QVariant &value) const { return {name_, Predicate::LessOrEqual, value}; }
    Predicate operator>(const QVariant &value) const { return {name_, Predicate::Greater, value}; }
    Predicate operator>=(const QVariant &value) const { return {name_, Predicate::GreaterOrEqual, value}; }
    Predicate operator==(const StoredObject &object) const;
    Predicate in(const QVariantList &values) const { return {name_, Predicate::In, values}; }

private:
    const char *name_;
};

inline StoredKey where(const char *name)
{
    return StoredKey(name);
}

// Returns -1, 0 or 1 in SQLite's sort order: NULL, numbers, text, blobs.
int compareColumns(const QVariant &a, const QVariant &b);

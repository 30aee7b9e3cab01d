/*
 * Evaluates one filter in two ways: matches() tests an object in memory, and sql() builds the
 * condition for SQLite. Both walk the same tree, whose inner nodes are And, Or and Not and whose
 * leaves, apart from All, test one column. The constructor brings values into column form, so that
 * compareColumns() can rank and compare them with an object's columns.
 */
#include "Platform/Storage/Predicate.h"

#include "Platform/Storage/SqliteDatabase.h"
#include "Platform/Storage/StoredObject.h"

#include <QJsonDocument>

static int rankOf(const QVariant &column)
{
    switch (column.typeId()) {
    case QMetaType::UnknownType: return 0;
    case QMetaType::QString: return 2;
    case QMetaType::QByteArray: return 3;
    }
    return 1;
}

template <class T>
static int order(const T &a, const T &b)
{
    return a < b ? -1 : b < a ? 1 : 0;
}

int compareColumns(const QVariant &a, const QVariant &b)
{
    const int rank = rankOf(a);
    if (const int difference = order(rank, rankOf(b)))
        return difference;
    switch (rank) {
    case 0: return 0;
    case 2: return order(a.toString(), b.toString());
    case 3: return order(a.toByteArray(), b.toByteArray());
    }
    // Two whole numbers are compared as integers, since a double cannot tell 9007199254740993 from
    // 9007199254740992. Otherwise both become doubles: 3 against 2.5 gives 1.
    const bool whole = a.typeId() == QMetaType::LongLong && b.typeId() == QMetaType::LongLong;
    return whole ? order(a.toLongLong(), b.toLongLong()) : order(a.toDouble(), b.toDouble());
}

// Keeps only the pointer to the key, so the name must outlive the predicate, as a string literal
// does.
Predicate::Predicate(const char *key, Test test, const QVariant &value) : test_(test), key_(key)
{
    if (test == In) {
        QVariantList columns;
        for (const QVariant &each : value.toList())
            columns << SqliteDatabase::columnValue(each);
        value_ = columns;
    } else {
        value_ = SqliteDatabase::columnValue(value);
    }
}

Predicate StoredKey::operator==(const StoredObject &object) const
{
    return *this == QVariant(object.id());
}

bool Predicate::matches(const StoredObject &object) const
{
    const auto matched = [&](const Predicate &part) { return part.matches(object); };
    switch (test_) {
    case All: return true;
    case And: return std::ranges::all_of(parts_, matched);
    case Or: return std::ranges::any_of(parts_, matched);
    case Not: return !matched(parts_.front());
    default: break;
    }
    const QVariant column = object.column(key_);
    // An empty list matches nothing.
    if (test_ == In) {
        const auto same = [&](const QVariant &value) { return compareColumns(column, value) == 0; };
        return std::ranges::any_of(value_.toList(), same);
    }
    const int difference = compareColumns(column, value_);
    if (test_ == Equal)
        return difference == 0;
    if (test_ == Unequal)
        return difference != 0;
    if (!column.isValid() || !value_.isValid()) // comparisons with NULL are false, as in SQL
        return false;
    return test_ == Less       ? difference < 0
        : test_ == LessOrEqual ? difference <= 0
        : test_ == Greater     ? difference > 0
                               : difference >= 0;
}

QString Predicate::sql(QVariantList &arguments) const
{
    switch (test_) {
    case All: return "1";
    case And:
    case Or: {
        const QString first = parts_[0].sql(arguments); // its arguments come first
        return '(' + first + (test_ == And ? " AND " : " OR ") + parts_[1].sql(arguments) + ')';
    }
    // NULL < 5 is NULL in SQL, and a plain NOT would leave it NULL. IS NOT TRUE makes it true,
    // just as matches() negates its false.
    case Not: return '(' + parts_[0].sql(arguments) + " IS NOT TRUE)";
    case In: // bind the list as one argument, so that the prepared statement can be reused
        arguments << QString::fromUtf8(QJsonDocument::fromVariant(value_).toJson(QJsonDocument::Compact));
        return QString("[%1] IN (SELECT value FROM json_each(?))").arg(key_);
    default: break;
    }
    // Indexed by Test, so the order must follow the enum: Less is 3 and gives "<". IS and IS NOT
    // treat NULL as an ordinary value, as compareColumns() does for Equal and Unequal.
    static constexpr const char *comparisons[] = {"", "IS", "IS NOT", "<", "<=", ">", ">="};
    arguments << value_;
    return QString("[%1] %2 ?").arg(key_, comparisons[test_]);
}

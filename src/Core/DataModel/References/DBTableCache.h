#pragma once

#include "Core/DataModel/References/BaseType.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Core/Support/Databases/ReferenceTable.h"
#include "Platform/Foundation/Singletons.h"

// The database and query for a record type. Each row has an "ID" and a "name"; see RZDatabase::localizedRows().
struct ReferenceSource
{
    const SqliteQueue &(*database)();
    const char *statement;
    qint64 standIn = 0; // fallback record for unknown IDs
};

// All records of a type, in the application's language. The type declares its source and a constructor from a row:
//
//     class FacilityType : public BaseType
//     {
//     public:
//         static constexpr ReferenceSource source{RZDatabase::bundledDatabaseQueue, "SELECT … AS ID, name FROM …"};
//         FacilityType(qint64 id, const QString &name, const QVariantMap &row);
//     };
template <std::derived_from<BaseType> Item>
class DBTableCache
{
public:
    using Record = std::shared_ptr<const Item>;

    static DBTableCache &instance()
    {
        return singleton([] { return DBTableCache(); });
    }

    // In the order of the table.
    std::vector<Record> all() const { return table_.get()->all; }
    Record forID(qint64 id) const
    {
        const auto table = table_.get();
        const Record found = table->byID.value(id);
        return found ? found : table->byID.value(Item::source.standIn);
    }

private:
    struct Table
    {
        std::vector<Record> all;
        QHash<qint64, Record> byID;
    };

    static std::shared_ptr<const Table> load()
    {
        const auto rows = RZDatabase::localizedRows(Item::source.database(), Item::source.statement, "ID");
        if (!rows)
            return nullptr;
        const auto table = std::make_shared<Table>();
        for (const QVariantMap &row : *rows) {
            const qint64 id = row.value("ID").toLongLong();
            table->all.push_back(std::make_shared<const Item>(id, row.value("name").toString(), row));
            table->byID.insert(id, table->all.back());
        }
        return table;
    }

    const ReferenceTable<Table> table_{load};
};

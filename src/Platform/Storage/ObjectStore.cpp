#include "Platform/Storage/ObjectStore.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/ObjectContext.h"

#include <QFile>

Entity::Entity(const char *name, std::type_index type, std::function<std::shared_ptr<StoredObject>()> make)
    : name(name), type(type), make(std::move(make)), pattern_(this->make())
{
    QStringList columns{"[id]"}, changes;
    for (const StoredMember *member : pattern_->members()) {
        if (!member->hasColumn())
            continue;
        const QString column = QString("[%1]").arg(member->key);
        columns << column;
        changes << column + " = excluded." + column;
    }
    const QString places = QString(", ?").repeated(columns.size()).mid(2);
    select_ = QString("SELECT %1 FROM [%2] WHERE ").arg(columns.join(", "), this->name);
    write_ = QString("INSERT INTO [%1] (%2) VALUES (%3) ON CONFLICT ([id]) DO UPDATE SET %4")
                 .arg(this->name, columns.join(", "), places, changes.join(", "));
}

ObjectStore::ObjectStore(const QString &path, std::vector<Entity> entities) : path_(path), entities_(std::move(entities)) {}

std::shared_ptr<ObjectContext> ObjectStore::context(std::optional<DispatchQueue> queue)
{
    auto context = std::make_shared<ObjectContext>(std::static_pointer_cast<ObjectStore>(shared_from_this()),
                                                   queue.value_or(database_.queue()));
    std::lock_guard guard(mutex_);
    std::erase_if(contexts_, [](const auto &context) { return context.expired(); });
    contexts_.push_back(context);
    return context;
}

Error ObjectStore::error()
{
    return use([](SqliteDatabase &) { return Error(); });
}

const Entity &ObjectStore::entity(std::type_index type) const
{
    const auto found = std::ranges::find(entities_, type, &Entity::type);
    if (found == entities_.end())
        qFatal("%s has no entity %s", qUtf8Printable(path_), type.name());
    return *found;
}

Error ObjectStore::use(const std::function<Error(SqliteDatabase &)> &work)
{
    Error error;
    database_.sync([&](SqliteDatabase &database) {
        if (!database.isOpen())
            error = open(database);
        if (!error)
            error = work(database);
        if (SqliteDatabase::isDamage(error))
            setAside(database);
    });
    return error;
}

Error ObjectStore::save(const ObjectContext *saver, const std::function<Error(SqliteDatabase &)> &work)
{
    Changes changes;
    const Error error = use([&](SqliteDatabase &database) {
        changes_ = {};
        const Error error = database.transaction([&] { return work(database); });
        changes = std::exchange(changes_, {});
        return error;
    });
    if (error || (changes.written.empty() && changes.deleted.empty()))
        return error;
    std::vector<std::weak_ptr<ObjectContext>> contexts;
    {
        std::lock_guard guard(mutex_);
        contexts = contexts_;
    }
    for (const auto &weak : contexts) {
        if (const auto context = weak.lock())
            context->storeHasChanged(context.get() == saver ? std::vector<qint64>() : changes.written, changes.deleted);
    }
    NotificationCenter::post(savedNotice, this);
    return {};
}

Error ObjectStore::open(SqliteDatabase &database)
{
    Error error = database.open(path_, SqliteDatabase::ReadWrite);
    if (!error)
        error = prepare(database);
    if (SqliteDatabase::isDamage(error)) {
        setAside(database);
        error = database.open(path_, SqliteDatabase::ReadWrite);
        if (!error)
            error = prepare(database);
    }
    if (error)
        database.close();
    return error;
}

void ObjectStore::setAside(SqliteDatabase &database)
{
    qWarning("%s is damaged; a new one is begun", qUtf8Printable(path_));
    database.close();
    QFile::remove(path_ + ".damaged");
    QFile::rename(path_, path_ + ".damaged");
    QFile::remove(path_ + "-wal");
    QFile::remove(path_ + "-shm");
}

Error ObjectStore::prepare(SqliteDatabase &database)
{
    const Error error = database.transaction([&] {
        for (const Entity &entity : entities_) {
            if (const Error error = prepare(database, entity))
                return error;
        }
        return Error();
    });
    database.observeRows([this](const char *, qint64 id, bool deleted) {
        (deleted ? changes_.deleted : changes_.written).push_back(id);
    });
    return error;
}

static QString removalRule(const StoredMember &member, const QString &target)
{
    if (member.inverse && member.onRemoval == OnRemoval::Remove)
        return QString("DELETE FROM [%1] WHERE [%2] = OLD.[id]").arg(target, member.inverse);
    if (member.inverse)
        return QString("UPDATE [%1] SET [%2] = NULL WHERE [%2] = OLD.[id]").arg(target, member.inverse);
    return member.onRemoval == OnRemoval::Remove ? QString("DELETE FROM [%1] WHERE [id] = OLD.[%2]").arg(target, member.key)
                                                 : QString();
}

Error ObjectStore::prepare(SqliteDatabase &database, const Entity &entity)
{
    QStringList statements{QString("CREATE TABLE IF NOT EXISTS [%1] ([id] INTEGER PRIMARY KEY)").arg(entity.name)};
    QStringList present;
    for (const QVariantMap &column : database.rows(QString("PRAGMA table_info([%1])").arg(entity.name)))
        present << column["name"].toString();
    for (const StoredMember *member : entity.pattern_->members()) {
        const QString key = member->key;
        if (member->hasColumn() && !present.contains(key)) {
            // What was stored before the attribute was thought of has the value that new objects begin with.
            const QString first = database.rows("SELECT quote(?) AS first", QVariantList{member->column()}).value(0)["first"].toString();
            statements << QString("ALTER TABLE [%1] ADD COLUMN [%2] DEFAULT %3").arg(entity.name, key, first);
        }
        if (member->hasColumn() && (member->unique == Unique::Yes || member->target))
            statements << QString("CREATE INDEX IF NOT EXISTS [%1.%2] ON [%1] ([%2])").arg(entity.name, key);
        const QString rule = member->target ? removalRule(*member, this->entity(*member->target).name) : QString();
        if (!rule.isEmpty())
            statements << QString("CREATE TEMP TRIGGER [%1.%2 rule] AFTER DELETE ON main.[%1] BEGIN %3; END").arg(entity.name, key, rule);
    }
    return database.runScript(statements.join(';'));
}

#include "Platform/Storage/ObjectContext.h"

#include <QScopedValueRollback>

#include <chrono>

// Counted on from the time, so that no file has seen it before and older objects have lower numbers.
static qint64 nextId()
{
    static std::atomic<qint64> last = 0;
    const qint64 now = std::chrono::duration_cast<std::chrono::microseconds>(std::chrono::system_clock::now().time_since_epoch()).count();
    qint64 before = last;
    while (!last.compare_exchange_weak(before, std::max(before + 1, now))) {}
    return std::max(before + 1, now);
}

ObjectContext::ObjectContext(std::shared_ptr<ObjectStore> store, DispatchQueue queue) : store_(std::move(store)), queue_(std::move(queue)) {}

void ObjectContext::async(std::function<void(ObjectContext &)> work)
{
    queue_.async([self = shared_from_this(), work = std::move(work)] { work(*self); });
}

void ObjectContext::sync(const std::function<void(ObjectContext &)> &work)
{
    if (queue_.isCurrent())
        return work(*this);
    std::ignore = queue_.sync([&] { work(*this); });
}

std::shared_ptr<StoredObject> ObjectContext::makeObject(std::type_index type)
{
    auto object = store_->entity(type).make();
    remember(object, nextId());
    changed_.emplace(object->id_, object);
    return object;
}

void ObjectContext::remember(const std::shared_ptr<StoredObject> &object, qint64 id)
{
    object->id_ = id;
    object->context_ = weak_from_this();
    known_[id] = object;
    if (known_.size() > sweepAt_) {
        std::erase_if(known_, [](const auto &entry) { return entry.second.expired(); });
        sweepAt_ = std::max<size_t>(1000, 2 * known_.size());
    }
}

std::shared_ptr<StoredObject> ObjectContext::known(qint64 id) const
{
    const auto found = known_.find(id);
    return found == known_.end() ? nullptr : found->second.lock();
}

std::shared_ptr<StoredObject> ObjectContext::take(const Entity &entity, const QVariantList &row)
{
    const qint64 id = row.front().toLongLong();
    auto object = known(id);
    if (!object) {
        object = entity.make();
        remember(object, id);
    }
    const QScopedValueRollback reading(isReading_, true);
    auto column = row.begin();
    for (StoredMember *member : object->members()) {
        if (member->hasColumn())
            member->setColumn(*++column);
    }
    return object;
}

static bool isBefore(const StoredObject &a, const StoredObject &b, const std::vector<SortKey> &keys)
{
    for (const SortKey &key : keys) {
        if (const int difference = compareColumns(a.column(key.name), b.column(key.name)))
            return (difference < 0) != key.descending;
    }
    return a.id() < b.id();
}

std::vector<std::shared_ptr<StoredObject>> ObjectContext::objects(std::type_index type, const Predicate &which,
                                                                  const FetchOptions &options, Error *error)
{
    const Entity &entity = store_->entity(type);
    std::vector<std::shared_ptr<StoredObject>> unsaved;
    for (const auto &[id, object] : changed_) {
        if (std::type_index(typeid(*object)) == type)
            unsaved.push_back(object);
    }

    QVariantList arguments;
    QString statement = entity.select_ + which.sql(arguments) + " ORDER BY ";
    for (const SortKey &key : options.orderedBy)
        statement += QString("[%1]%2, ").arg(key.name, key.descending ? " DESC" : "");
    statement += "[id]";
    // Unsaved objects can come in between, so the part that is asked for is only known once they are sorted in.
    if (unsaved.empty() && (options.limit >= 0 || options.offset > 0)) {
        statement += " LIMIT ? OFFSET ?";
        arguments << options.limit << options.offset;
    }
    std::vector<QVariantList> rows;
    const Error failure = store_->use([&](SqliteDatabase &database) {
        return database.eachRow(statement, arguments, [&](const SqliteRow &row) {
            QVariantList &values = rows.emplace_back();
            for (int column = 0; column < row.size(); ++column)
                values << row.value(column);
        });
    });
    if (error)
        *error = failure;

    std::vector<std::shared_ptr<StoredObject>> found;
    for (const QVariantList &row : rows) {
        if (!changed_.contains(row.front().toLongLong()))
            found.push_back(take(entity, row));
    }
    if (unsaved.empty())
        return found;
    std::ranges::copy_if(unsaved, std::back_inserter(found),
                         [&](const auto &object) { return !object->isRemoved_ && which.matches(*object); });
    std::ranges::sort(found, [&](const auto &a, const auto &b) { return isBefore(*a, *b, options.orderedBy); });
    found.erase(found.begin(), found.begin() + std::min(found.size(), size_t(options.offset)));
    if (options.limit >= 0 && found.size() > size_t(options.limit))
        found.resize(size_t(options.limit));
    return found;
}

std::shared_ptr<StoredObject> ObjectContext::object(std::type_index type, qint64 id)
{
    if (const auto object = known(id))
        return object->isRemoved_ ? nullptr : object;
    const auto found = objects(type, where("id") == id);
    return found.empty() ? nullptr : found.front();
}

void ObjectContext::remove(const std::shared_ptr<StoredObject> &object)
{
    if (!object || object->context_.lock().get() != this)
        return;
    object->isRemoved_ = true;
    changed_.emplace(object->id_, object);
}

void ObjectContext::objectHasChanged(StoredObject &object)
{
    if (!isReading_ && !object.isRemoved_)
        changed_.try_emplace(object.id_, std::static_pointer_cast<StoredObject>(object.shared_from_this()));
}

static Error write(SqliteDatabase &database, const StoredObject &object, const QString &entity, const QString &statement)
{
    QVariantList row{object.id()};
    for (const StoredMember *member : object.members()) {
        if (!member->hasColumn())
            continue;
        row << member->column();
        if (member->unique == Unique::No || row.back().toString().isEmpty())
            continue;
        const QString older = QString("DELETE FROM [%1] WHERE [%2] = ? AND [id] <> ?").arg(entity, member->key);
        if (const Error error = database.run(older, QVariantList{row.back(), object.id()}))
            return error;
    }
    return database.run(statement, row);
}

Error ObjectContext::save()
{
    if (changed_.empty())
        return {};
    const Error error = store_->save(this, [&](SqliteDatabase &database) {
        for (const auto &[id, object] : changed_) {
            const Entity &entity = store_->entity(typeid(*object));
            const Error error = object->isRemoved_ ? Error() : write(database, *object, entity.name, entity.write_);
            if (error)
                return error;
        }
        // Last, so that what goes along with a removed object goes, whether it has changed or not.
        for (const auto &[id, object] : changed_) {
            const QString entity = store_->entity(typeid(*object)).name;
            const Error error = object->isRemoved_ ? database.run(QString("DELETE FROM [%1] WHERE [id] = ?").arg(entity), QVariantList{id})
                                                   : Error();
            if (error)
                return error;
        }
        return Error();
    });
    if (!error)
        changed_.clear();
    return error;
}

void ObjectContext::reset()
{
    for (const auto &[id, weak] : known_) {
        if (const auto object = weak.lock())
            object->context_.reset();
    }
    known_.clear();
    changed_.clear();
}

void ObjectContext::storeHasChanged(const std::vector<qint64> &written, const std::vector<qint64> &deleted)
{
    const auto follow = [written, deleted](ObjectContext &context) {
        for (const qint64 id : deleted) {
            if (const auto object = context.known(id))
                object->isRemoved_ = true;
            context.changed_.erase(id);
        }
        for (const qint64 id : written) {
            const auto object = context.known(id);
            if (object && !context.changed_.contains(id))
                context.objects(typeid(*object), where("id") == id);
        }
    };
    if (queue_.isCurrent())
        follow(*this);
    else
        async(follow);
}

/*
 * Keeps one live instance per stored ID and collects changes in memory until save() writes them in
 * one go. Two maps carry this: known_ refers weakly to the objects, and changed_ owns those with
 * unsaved changes, so they survive even if no one else holds them. Fetches combine rows from the
 * store with the objects in changed_, which take precedence. storeHasChanged() brings in what was
 * written or deleted elsewhere. The maps have no lock, so work has to run on the context's queue,
 * through async() or sync().
 */
#include "Platform/Storage/ObjectContext.h"

#include "Platform/Foundation/SharedPointerTo.h"

// IDs start from the current time, so that they are new to any file and increase with creation order.
static qint64 nextId()
{
    // Leaves room for a thousand IDs per millisecond: a start at 1,700,000,000,000 ms gives
    // 1,700,000,000,000,001 as the first ID.
    static std::atomic<qint64> last = QDateTime::currentMSecsSinceEpoch() * 1000;
    return ++last;
}

ObjectContext::ObjectContext(std::shared_ptr<ObjectStore> store, DispatchQueue queue)
    : store_(std::move(store)), queue_(std::move(queue))
{
}

void ObjectContext::async(std::function<void(ObjectContext &)> work)
{
    queue_.async([self = shared_from_this(), work = std::move(work)] { work(*self); });
}

void ObjectContext::sync(const std::function<void(ObjectContext &)> &work)
{
    // Waiting for the context's queue from within it would never end.
    if (queue_.isCurrent())
        return work(*this);
    std::ignore = queue_.sync([&] { work(*this); });
}

std::shared_ptr<StoredObject> ObjectContext::makeObject(std::type_index type)
{
    Q_ASSERT(queue_.isCurrent());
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
    // Drops expired entries only when the map has outgrown the limit, which keeps the cost per
    // object low. If 700 of 1001 entries are alive, the next sweep comes above 1400; with 300
    // alive, above 1000.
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

std::shared_ptr<StoredObject> ObjectContext::objectFromRow(const StoredEntity &entity, const QVariantList &row)
{
    const qint64 id = row.front().toLongLong();
    // A known object is read again in place, so its holders see the new values.
    auto object = known(id);
    if (!object) {
        object = entity.make();
        remember(object, id);
    }
    // The ID comes first, so the iterator moves on before each read. The order of members() has to
    // match the columns of the select statement.
    auto column = row.begin();
    for (StoredMember *member : object->members()) {
        if (member->hasColumn())
            member->readColumn(*++column);
    }
    return object;
}

static bool isBefore(const StoredObject &a, const StoredObject &b, const std::vector<FetchOrder> &orders)
{
    for (const FetchOrder &order : orders) {
        // For 3 and 5 the difference is negative: ascending gives true, descending false, so 5
        // comes first.
        if (const int difference = compareColumns(a.column(order.key), b.column(order.key)))
            return (difference < 0) != order.descending;
    }
    // Breaks ties as the [id] at the end of the SQL order does.
    return a.id() < b.id();
}

std::vector<QVariantList> ObjectContext::storedRows(const StoredEntity &entity, const Predicate &which,
                                                    const FetchOptions &options, Error *error)
{
    QVariantList arguments;
    QString statement = entity.select() + which.sql(arguments) + " ORDER BY ";
    for (const FetchOrder &order : options.orderedBy)
        statement += QString("[%1]%2, ").arg(order.key, order.descending ? " DESC" : "");
    statement += "[id]";
    // SQLite takes OFFSET only together with LIMIT, and a negative limit means none.
    if (options.limit >= 0 || options.offset > 0) {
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
    return rows;
}

StoredObject::List ObjectContext::objects(std::type_index type, const Predicate &which, const FetchOptions &options,
                                          Error *error)
{
    Q_ASSERT(queue_.isCurrent());
    const StoredEntity &entity = store_->entity(type);
    StoredObject::List unsaved;
    for (const auto &[id, object] : changed_) {
        if (std::type_index(typeid(*object)) == type)
            unsaved.push_back(object);
    }

    // Unsaved objects may sort in between, so the limit and offset can only be applied in SQL if there are none.
    const FetchOptions storedOptions = unsaved.empty() ? options : FetchOptions{.orderedBy = options.orderedBy};
    StoredObject::List found;
    for (const QVariantList &row : storedRows(entity, which, storedOptions, error)) {
        // The stored row of a changed object is outdated; whether the object still matches is
        // decided in memory below.
        if (!changed_.contains(row.front().toLongLong()))
            found.push_back(objectFromRow(entity, row));
    }
    if (unsaved.empty())
        return found;
    std::ranges::copy_if(unsaved, std::back_inserter(found),
                         [&](const auto &object) { return !object->isRemoved_ && which.matches(*object); });
    std::ranges::sort(found, [&](const auto &a, const auto &b) { return isBefore(*a, *b, options.orderedBy); });
    // Offset 2 and limit 3 keep the third to fifth object. The offset is capped, so one past the
    // end leaves an empty list.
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
    // Setting a value on a removed object must not queue it for writing again.
    if (!object.isRemoved_)
        changed_.try_emplace(object.id_, sharedPointerTo(object));
}

Error ObjectContext::save()
{
    Q_ASSERT(queue_.isCurrent());
    if (changed_.empty())
        return {};
    const Error error = store_->save(this, [&](SqliteDatabase &database) {
        // Delete last, so that cascades also remove changed objects.
        for (const bool removing : {false, true}) {
            for (const auto &[id, object] : changed_) {
                if (object->isRemoved_ != removing)
                    continue;
                const StoredEntity &entity = store_->entity(typeid(*object));
                if (const Error error = removing ? entity.remove(database, *object) : entity.write(database, *object))
                    return error;
            }
        }
        return Error();
    });
    if (!error)
        changed_.clear();
    return error;
}

void ObjectContext::reset()
{
    // Objects in use elsewhere outlive the maps, so their link to this context has to be cut
    // first.
    for (const auto &[id, weak] : known_) {
        if (const auto object = weak.lock())
            object->context_.reset();
    }
    known_.clear();
    changed_.clear();
}

void ObjectContext::storeHasChanged(const std::vector<qint64> &written, const std::vector<qint64> &deleted)
{
    // Captures copies of the lists, because the block may run after the caller's are gone.
    const auto follow = [written, deleted](ObjectContext &context) {
        for (const qint64 id : deleted) {
            if (const auto object = context.known(id))
                object->isRemoved_ = true;
            // A deletion elsewhere wins over unsaved changes here, which would otherwise write the
            // row again.
            context.changed_.erase(id);
        }
        std::map<std::type_index, QVariantList> outdated;
        for (const qint64 id : written) {
            const auto object = context.known(id);
            // Unsaved changes win over values written elsewhere, so those objects aren't read
            // again.
            if (object && !context.changed_.contains(id))
                outdated[typeid(*object)] << id;
        }
        for (const auto &[type, ids] : outdated)
            context.objects(type, where("id").in(ids)); // refreshes them
    };
    if (queue_.isCurrent())
        follow(*this);
    else
        async(follow);
}

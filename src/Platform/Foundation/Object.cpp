/*
 * Implements key-value access, observation, anchors and attachments on one Extras block that is
 * allocated on first need. value() and setValue() resolve the first key in fields() and hand the
 * rest of the path to the nested value. Changes pass through willChange() and didChange() to
 * announce(), which calls the observers of the key and of its dependents. Creating the block and
 * using the anchor are synchronized, but the observers and attachments have no lock, so use them
 * from one thread at a time.
 */
#include "Platform/Foundation/Object.h"

#include "Platform/Foundation/Fields.h"

#include <map>

struct Object::Observer
{
    std::string key;
    std::function<void()> after;
    std::function<void()> before;
    bool ended = false;
};

struct Object::Extras
{
    std::shared_ptr<ObjectAnchor> anchor;
    std::vector<std::shared_ptr<Observer>> observers;
    std::map<std::type_index, std::shared_ptr<void>> attachments;
};

// An expired weak pointer may belong to an object that lost its last owner or to one that never
// had a shared owner, such as a local variable. Only the latter is equivalent in ownership order
// to an empty weak_ptr.
static bool wasShared(const std::weak_ptr<const Object> &self)
{
    const std::weak_ptr<const Object> never;
    return self.owner_before(never) || never.owner_before(self);
}

bool ObjectAnchor::isAlive() const
{
    std::lock_guard guard(mutex_);
    if (!object_)
        return false;
    // A shared object counts as destroyed once its last owner releases it, even before its destructors have run.
    const std::weak_ptr<const Object> self = object_->weak_from_this();
    return !self.expired() || !wasShared(self);
}

// Returns null for an object without a shared owner, even while isAlive() returns true.
std::shared_ptr<const Object> ObjectAnchor::lock() const
{
    std::lock_guard guard(mutex_);
    return object_ ? object_->weak_from_this().lock() : nullptr;
}

void ObjectAnchor::objectDestroyed()
{
    std::lock_guard guard(mutex_);
    object_ = nullptr;
}

Object::~Object()
{
    if (Extras *extras = extras_.load()) {
        // Must happen here, while the enable_shared_from_this base still exists: isAlive() and
        // lock() read it under the anchor's mutex, and this call waits for them.
        extras->anchor->objectDestroyed();
        delete extras;
    }
}

Object::Extras &Object::extras() const
{
    if (Extras *existing = extras_.load(std::memory_order_acquire))
        return *existing;
    auto *made = new Extras;
    made->anchor = std::make_shared<ObjectAnchor>(this);
    // If two threads get here at once, one exchange succeeds. The other thread finds the winner's
    // block in `expected` and deletes its own.
    Extras *expected = nullptr;
    if (extras_.compare_exchange_strong(expected, made, std::memory_order_acq_rel))
        return *made;
    delete made;
    return *expected;
}

std::shared_ptr<ObjectAnchor> Object::anchor() const
{
    return extras().anchor;
}

const Fields &Object::fields() const
{
    static const Fields none;
    return none;
}

// Splits at the first dot only: "hotel.city.name" gives "hotel" and "city.name", and "name" gives
// "name" and an empty rest.
static std::pair<std::string_view, std::string_view> splitPath(std::string_view path)
{
    const size_t dot = path.find('.');
    return dot == path.npos ? std::pair(path, std::string_view())
                            : std::pair(path.substr(0, dot), path.substr(dot + 1));
}

static QVariant valueInside(const QVariant &value, std::string_view path)
{
    if (path.empty())
        return value;
    if (const auto object = value.value<std::shared_ptr<Object>>())
        return object->value(path);
    // Anything that isn't an object is treated as a map. toMap() yields an empty map for other
    // types, so the path then ends in an invalid QVariant.
    const auto [key, rest] = splitPath(path);
    return valueInside(value.toMap().value(QString::fromUtf8(key.data(), qsizetype(key.size()))), rest);
}

QVariant Object::value(std::string_view path) const
{
    const auto [key, rest] = splitPath(path);
    const Field *field = fields().find(key);
    return field ? valueInside(field->read(*this), rest) : QVariant();
}

bool Object::setValue(std::string_view path, const QVariant &value)
{
    const auto [key, rest] = splitPath(path);
    const Field *field = fields().find(key);
    if (!field)
        return false;
    if (!rest.empty()) {
        // Only objects can be written through. A path that leads into a map fails, because read()
        // returns a copy of it.
        const auto object = field->read(*this).value<std::shared_ptr<Object>>();
        return object && object->setValue(rest, value);
    }
    if (!field->write)
        return false;
    if (field->notifiesInSetter)
        return field->write(*this, value);
    if (field->read(*this) == value)
        return true;
    // Both notifications are sent even if the write fails, so that `before` and `after` callbacks
    // stay paired.
    willChange(key);
    const bool written = field->write(*this, value);
    didChange(key);
    return written;
}

Subscription Object::observeKey(std::string_view key, std::function<void()> after, std::function<void()> before) const
{
    Q_ASSERT_X(fields().find(key), typeid(*this).name(), ("observing the unknown key " + std::string(key)).c_str());
    auto observer = std::make_shared<Observer>(Observer{std::string(key), std::move(after), std::move(before), false});
    extras().observers.push_back(observer);
    return Subscription([anchor = anchor(), observer, this] {
        // Makes an announcement that is iterating over its own copy of the list skip this
        // observer.
        observer->ended = true;
        // Check only the anchor: this object may have been destroyed.
        if (anchor->isAlive())
            std::erase(extras().observers, observer);
    });
}

Subscription Object::observe(std::string_view path, std::function<void()> after, std::function<void()> before) const
{
    const auto [key, rest] = splitPath(path);
    if (rest.empty())
        return observeKey(key, std::move(after), std::move(before));

    // Observes the rest of the path on the object that is currently at its first key.
    struct Follower
    {
        const Object *owner;
        std::string key, rest;
        std::function<void()> after, before;
        Subscription head, tail;

        // Moves the tail to the object now at the key. If there is none, only the head stays
        // observed until the key changes again. Longer paths nest: for "hotel.city.name", the tail
        // is itself a follower of "city" on the hotel.
        void follow()
        {
            tail = {};
            if (const auto next = owner->value(key).template value<std::shared_ptr<Object>>())
                tail = next->observe(rest, after, before);
        }
    };
    auto follower = std::make_shared<Follower>(
        Follower{this, std::string(key), std::string(rest), std::move(after), std::move(before), {}, {}});
    // The head's callback must not own the follower, which owns the head: that cycle would never
    // be freed. The returned subscription's closure holds the lasting reference.
    std::weak_ptr<Follower> weak = follower;
    follower->head = observeKey(
        key,
        [weak] {
            if (auto follower = weak.lock()) {
                // Comes before the callback, so that the new object is already observed if the
                // callback changes it.
                follower->follow();
                if (follower->after)
                    follower->after();
            }
        },
        follower->before);
    follower->follow();
    return Subscription([follower] {
        follower->head.end();
        follower->tail.end();
    });
}

void Object::announce(std::string_view key, bool before) const
{
    const Extras *extras = extras_.load(std::memory_order_acquire);
    if (!extras || extras->observers.empty())
        return;
    // With a "checkout" field that depends on "checkin", a change of "checkin" yields both keys,
    // in that order.
    const auto keys = fields().changedWith(key);
    // A callback may add or remove observers, or release this object.
    const std::shared_ptr<const Object> keptAlive = weak_from_this().lock();
    // Observers that a callback adds aren't in this copy and miss the current announcement; those
    // it ends are skipped by their flag.
    const auto observers = extras->observers;
    for (const std::string_view changed : keys) {
        for (const auto &observer : observers) {
            if (observer->ended || observer->key != changed)
                continue;
            const auto &callback = before ? observer->before : observer->after;
            if (callback)
                callback();
        }
    }
}

void Object::willChange(std::string_view key) const
{
    announce(key, true);
}

void Object::didChange(std::string_view key) const
{
    announce(key, false);
}

std::shared_ptr<void> &Object::attachment(std::type_index type) const
{
    // Creates an empty slot if needed. References into a std::map survive later insertions, so
    // attached() can fill the slot even if constructing the value attaches something else.
    return extras().attachments[type];
}

// Allocates neither the block nor a slot, so a mere query costs nothing.
void *Object::attachmentIfAny(std::type_index type) const
{
    const Extras *extras = extras_.load(std::memory_order_acquire);
    if (!extras)
        return nullptr;
    const auto found = extras->attachments.find(type);
    return found == extras->attachments.end() ? nullptr : found->second.get();
}

void Object::removeAttachment(std::type_index type) const
{
    // Checked first because extras() would allocate a block just to erase nothing from it.
    if (extras_.load(std::memory_order_acquire))
        extras().attachments.erase(type);
}

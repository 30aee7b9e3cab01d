/*
 * Keeps settings in memory and writes them to one property list file in the background. A change
 * goes into the map under a lock and queues a save unless one is already waiting. The save writes
 * a copy of the map, so readers wait for short map operations but not for the disk. Queued blocks
 * share ownership of the state, so it outlives its owner while a save is pending.
 */
#include "Platform/Storage/UserDefaults.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

struct UserDefaults::File
{
    explicit File(const QString &path) : path(path), values(PropertyList::readFile(path).toMap()) {}

    void save()
    {
        // Held for the whole save: a second caller waits for the running write, and an older copy
        // can't land on top of a newer one.
        std::lock_guard guardWriting(writing);
        QVariantMap values;
        {
            std::lock_guard guard(mutex);
            // Cleared in the same locked section that takes the copy, so a later set() queues a
            // new save for its change.
            isSaveQueued = false;
            if (!std::exchange(changed, false))
                return;
            values = this->values;
        }
        const Error error = PropertyList::writeFile(path, values);
        if (error)
            qWarning("The settings could not be written: %s", qUtf8Printable(error.message()));
        // Released under the lock: set() changes the map in place once this copy no longer shares it.
        std::lock_guard guard(mutex);
        values = {};
        changed |= bool(error); // the next save tries again
    }

    const QString path;
    std::mutex writing; // lock order: this mutex first
    std::mutex mutex;
    QVariantMap values;
    QVariantMap defaults;
    bool changed = false;
    bool isSaveQueued = false;
};

static QString notificationName(const QString &key)
{
    return "UserDefaults." + key;
}

UserDefaults::UserDefaults(const QString &file) : file_(std::make_shared<File>(file)) {}

UserDefaults::~UserDefaults()
{
    synchronize();
}

std::shared_ptr<UserDefaults> UserDefaults::standard()
{
    return AppFolders::shared<UserDefaults>(
        [] { return std::make_shared<UserDefaults>(AppFolders::applicationSupport() + "/UserDefaults.plist"); });
}

QVariant UserDefaults::object(const QString &key) const
{
    std::lock_guard guard(file_->mutex);
    // A stored value hides the default, even a stored false or 0.
    const auto set = file_->values.constFind(key);
    return set != file_->values.constEnd() ? *set : file_->defaults.value(key);
}

void UserDefaults::set(const QString &key, const QVariant &value)
{
    if (value.isValid() && PropertyList::write(value).isNull()) {
        qWarning("The setting %s was refused: a property list can't hold its value", qUtf8Printable(key));
        return;
    }
    {
        std::lock_guard guard(file_->mutex);
        // Defaults aren't compared, so setting a key to its default still stores it. Removing an
        // absent key ends here, without a save or a notification.
        if (file_->values.value(key) == value && file_->values.contains(key) == value.isValid())
            return;
        if (value.isValid())
            file_->values.insert(key, value);
        else
            file_->values.remove(key);
        // Changes made before the queued write runs are saved with it.
        file_->changed = true;
        if (!std::exchange(file_->isSaveQueued, true))
            queue_.async([file = file_] { file->save(); });
    }
    // With the mutex still held, an observer calling object() would deadlock.
    NotificationCenter::post(notificationName(key), this);
}

void UserDefaults::registerDefaults(const QVariantMap &defaults)
{
    std::lock_guard guard(file_->mutex);
    // Replaces earlier defaults for the same keys. save() doesn't write them.
    file_->defaults.insert(defaults);
}

Subscription UserDefaults::observe(const QString &key, std::function<void()> changed) const
{
    return NotificationCenter::observe(notificationName(key), this,
                                       [changed = std::move(changed)](const Notification &) { changed(); });
}

void UserDefaults::synchronize()
{
    file_->save();
}

#include "Platform/Storage/UserDefaults.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

static QString noticeOf(const QString &key)
{
    return "UserDefaults." + key;
}

UserDefaults::UserDefaults(const QString &file) : file_(file), values_(PropertyList::readFile(file).toMap()) {}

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
    std::lock_guard guard(mutex_);
    const auto set = values_.constFind(key);
    return set != values_.constEnd() ? *set : defaults_.value(key);
}

void UserDefaults::set(const QString &key, const QVariant &value)
{
    if (value.isValid() && PropertyList::write(value).isNull()) {
        qWarning("The setting %s was refused: a property list can't hold its value", qUtf8Printable(key));
        return;
    }
    {
        std::lock_guard guard(mutex_);
        if (values_.value(key) == value && values_.contains(key) == value.isValid())
            return;
        if (value.isValid())
            values_.insert(key, value);
        else
            values_.remove(key);
        // Changes that follow before the queue gets to it are written along with this one.
        if (!std::exchange(changed_, true)) {
            queue_.async([weak = weak_from_this()] {
                if (const auto defaults = std::static_pointer_cast<UserDefaults>(weak.lock()))
                    defaults->synchronize();
            });
        }
    }
    NotificationCenter::post(noticeOf(key), this);
}

void UserDefaults::registerDefaults(const QVariantMap &defaults)
{
    std::lock_guard guard(mutex_);
    defaults_.insert(defaults);
}

Subscription UserDefaults::observe(const QString &key, std::function<void()> changed) const
{
    return NotificationCenter::observe(noticeOf(key), this, [changed = std::move(changed)](const Notification &) { changed(); });
}

void UserDefaults::synchronize()
{
    std::lock_guard writing(writing_);
    QVariantMap values;
    {
        std::lock_guard guard(mutex_);
        if (!std::exchange(changed_, false))
            return;
        values = values_;
    }
    if (const Error error = PropertyList::writeFile(file_, values))
        qWarning("The settings could not be written: %s", qUtf8Printable(error.message()));
}

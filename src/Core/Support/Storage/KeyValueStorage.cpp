#include "Core/Support/Storage/KeyValueStorage.h"

#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/DamagedFiles.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/StorageCipher.h"

#include <QFile>
#include <QFileInfo>

static constexpr int mostUnsavedUpdates = 100;

KeyValueStorage &KeyValueStorage::defaultStorage()
{
    return singleton([] { return KeyValueStorage(AppFolders::applicationSupport()); });
}

KeyValueStorage::KeyValueStorage(const QString &folder)
    : folder_(folder), memoryWarning_(NotificationCenter::observe(UIApplicationDidReceiveMemoryWarningNotification,
                                                                  [this](const Notification &) { reset(); }))
{
}

KeyValueStorage::~KeyValueStorage()
{
    synchronize();
}

static bool isPlainFileName(const QString &name)
{
    const bool isPlain =
        !name.isEmpty() && !name.contains('/') && !name.contains(QChar::Null) && name != "." && name != "..";
    if (!isPlain)
        qWarning("Invalid storage domain name \"%s\"", qUtf8Printable(name));
    return isPlain;
}

// What an earlier run moved aside because it lacked the key.
static QVariantMap readableAgain(const QString &file)
{
    const QByteArray content = readFile(file);
    if (!content.startsWith(StorageCipher::mark))
        return {};
    Error error;
    const auto cipher = StorageCipher::load(error);
    const auto plain = cipher ? cipher->decrypted(content.sliced(StorageCipher::mark.size())) : std::nullopt;
    return PropertyList::read(plain.value_or(QByteArray())).toMap();
}

// Loads the domain's file if needed. A failed read is retried on the next access.
KeyValueStorage::Domain &KeyValueStorage::loaded(const QString &name)
{
    Domain &domain = storage_[name];
    if (domain.isRead)
        return domain;
    Error error;
    const QString path = pathOf(name);
    QByteArray file = readFile(path, &error);
    if (error.is(fileErrorDomain, int(FileError::CannotRead)))
        return domain;
    const bool isEncrypted = file.startsWith(StorageCipher::mark);
    if (isEncrypted) {
        const auto cipher = StorageCipher::load(error);
        if (!cipher)
            return domain;
        file = cipher->decrypted(file.sliced(StorageCipher::mark.size())).value_or(QByteArray());
        encryptedDomains_.insert(name);
    }
    QVariantMap values = readableAgain(damagedCopyOf(path));
    domain.hasRestored = !values.isEmpty();
    const QVariant saved = PropertyList::read(file);
    const bool isDictionary = saved.typeId() == QMetaType::QVariantMap;
    if (!isDictionary && QFile::exists(path)) {
        qWarning("%s is corrupt; starting with an empty file", qUtf8Printable(path));
        moveDamagedAside(path);
    }
    values.insert(saved.toMap());
    const QVariantMap changes = std::exchange(domain.values, values);
    for (const auto &[key, change] : changes.asKeyValueRange()) {
        if (change.isValid())
            domain.values.insert(key, change);
        else
            domain.values.remove(key);
    }
    domain.isRead = true;
    domain.exists |= isDictionary || domain.hasRestored;
    const bool isOfEarlierVersion = isDictionary && !isEncrypted && encryptedDomains_.contains(name);
    domain.isDirty |= isOfEarlierVersion || domain.hasRestored;
    return domain;
}

QVariant KeyValueStorage::objectForKey(const QString &key, const QString &domain)
{
    if (!isPlainFileName(domain))
        return {};
    std::lock_guard guard(mutex_);
    return loaded(domain).values.value(key);
}

std::optional<QStringList> KeyValueStorage::allKeysFromDomain(const QString &domain)
{
    if (!isPlainFileName(domain))
        return std::nullopt;
    std::lock_guard guard(mutex_);
    const Domain &found = loaded(domain);
    return found.exists ? std::optional(found.values.keys()) : std::nullopt;
}

void KeyValueStorage::storeObject(const QVariant &object, const QString &key, const QString &domain)
{
    if (key.isEmpty() || !isPlainFileName(domain))
        return;
    {
        std::lock_guard guard(mutex_);
        Domain &changed = storage_[domain];
        if (object.isValid() || !changed.isRead)
            changed.values.insert(key, object);
        else
            changed.values.remove(key);
        changed.exists |= object.isValid();
        changed.isDirty = true;
        if (++numUpdates_ < mostUnsavedUpdates)
            return;
        numUpdates_ = 0;
    }
    synchronizeOnBackground();
}

void KeyValueStorage::encryptDomain(const QString &domain)
{
    std::lock_guard guard(mutex_);
    encryptedDomains_.insert(domain);
}

void KeyValueStorage::removeAllObjects(const QString &domain)
{
    if (!isPlainFileName(domain))
        return;
    std::lock_guard guard(mutex_);
    storage_[domain] = {.values = {}, .isRead = true, .exists = true, .isDirty = true};
    removeDamaged(pathOf(domain));
}

void KeyValueStorage::clearDomains(const QStringList &domains)
{
    for (const QString &domain : domains)
        removeAllObjects(domain);
    synchronize();
}

void KeyValueStorage::synchronize()
{
    std::ignore = internalQueue_.sync([this] { save(); });
}

bool KeyValueStorage::synchronizeDomain(const QString &domain)
{
    bool isSaved = false;
    std::ignore = internalQueue_.sync([&] {
        save();
        std::lock_guard guard(mutex_);
        isSaved = !storage_[domain].isDirty;
    });
    return isSaved;
}

void KeyValueStorage::synchronizeOnBackground()
{
    internalQueue_.async([this] { save(); });
}

void KeyValueStorage::reset()
{
    // On the queue, so that no file is being written.
    std::ignore = internalQueue_.sync([this] {
        save();
        std::lock_guard guard(mutex_);
        std::erase_if(storage_, [](const auto &entry) { return !entry.second.isDirty; });
    });
}

// Domains that fail to save stay dirty, so that the next save retries.
void KeyValueStorage::save()
{
    std::map<QString, QVariantMap> changed;
    {
        std::lock_guard guard(mutex_);
        numUpdates_ = 0;
        for (auto &[name, domain] : storage_) {
            if (!domain.isDirty || !loaded(name).isRead)
                continue;
            domain.isDirty = false;
            if (domain.exists)
                changed.emplace(name, domain.values);
        }
    }
    for (const auto &[name, values] : changed) {
        const Error error = write(name, values);
        if (error)
            EventLog::skrell("storage_error", error);
        std::lock_guard guard(mutex_);
        Domain &domain = storage_[name];
        domain.isDirty |= bool(error);
        if (!error && std::exchange(domain.hasRestored, false))
            removeDamaged(pathOf(name));
    }
    // Released under the lock, because Qt changes a map that isn't shared in place, without a memory barrier.
    std::lock_guard guard(mutex_);
    changed.clear();
}

// Without the values that a property list can't hold, so that they don't keep the others from being saved.
static QByteArray propertyListOf(QVariantMap values, Error &error)
{
    const QByteArray file = PropertyList::write(values);
    if (!file.isNull())
        return file;
    values.removeIf([](const auto &entry) {
        const bool isRefused = PropertyList::write(entry.value()).isNull();
        if (isRefused)
            qWarning("The value of %s wasn't saved: a property list can't hold it", qUtf8Printable(entry.key()));
        return isRefused;
    });
    return PropertyList::write(values, &error);
}

Error KeyValueStorage::write(const QString &domain, const QVariantMap &values)
{
    Error error;
    QByteArray file = propertyListOf(withEmptyTextsForNulls(values), error);
    const bool isEncrypted = [&] {
        std::lock_guard guard(mutex_);
        return encryptedDomains_.contains(domain);
    }();
    if (isEncrypted && !error) {
        const auto cipher = StorageCipher::load(error);
        const auto encrypted = cipher ? cipher->encrypted(file, error) : std::nullopt;
        file = StorageCipher::mark + encrypted.value_or(QByteArray());
    }
    return error ? error : replaceFile(pathOf(domain), file);
}

QDateTime KeyValueStorage::lastUpdatedDateForDomain(const QString &domain) const
{
    return isPlainFileName(domain) ? QFileInfo(pathOf(domain)).lastModified().toUTC() : QDateTime();
}

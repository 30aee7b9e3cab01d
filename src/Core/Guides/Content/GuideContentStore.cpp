/*
 * Holds the raw records of all downloaded guides and parses one into a GuideContent when it is
 * first asked for. Every change updates the records, drops the parsed object concerned and writes
 * the whole map back to storage. Screens that still hold a dropped GuideContent keep a valid but
 * outdated one.
 */
#include "Core/Guides/Content/GuideContentStore.h"

#include "Core/Guides/Files/GuideStorageKeys.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

static const QString migrationKey = QStringLiteral("kCityGuideMigrationDomain");

GuideContentStore &GuideContentStore::instance()
{
    return singleton<GuideContentStore>();
}

GuideContentStore::GuideContentStore()
    : records_(KeyValueStorage::defaultStorage().objectForKey(guideContentKey, KeyValueStorageCityGuideDomain).toMap())
{
    takeFromFormerDomain();
}

// Earlier versions kept the guides with the account's data.
void GuideContentStore::takeFromFormerDomain()
{
    // Guides already in the present domain take precedence over the former one, and the flag keeps
    // the former domain from being read again.
    if (!records_.isEmpty() || UserDefaults::standard()->contains(migrationKey))
        return;
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    records_ = storage.objectForKey(guideContentKey, KeyValueStorageAccountDomain).toMap();
    if (!records_.isEmpty()) {
        // Stored in the new place before it is removed from the old one, so an interruption in
        // between leaves a copy.
        save();
        storage.removeObjectForKey(guideContentKey, KeyValueStorageAccountDomain);
    }
    // Set even if nothing was found. Only the presence of the key is tested, not its value.
    UserDefaults::standard()->set(migrationKey, "done");
}

void GuideContentStore::save()
{
    KeyValueStorage::defaultStorage().storeObject(records_, guideContentKey, KeyValueStorageCityGuideDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

std::shared_ptr<const GuideContent> GuideContentStore::contentForUFI(qint64 ufi)
{
    // Checking first keeps the lookup below from adding empty entries for cities without a guide.
    if (!hasContentForUFI(ufi))
        return nullptr;
    std::shared_ptr<const GuideContent> &content = contents_[ufi];
    if (!content)
        content = std::make_shared<GuideContent>(ufi, records_[QString::number(ufi)].toMap());
    return content;
}

void GuideContentStore::storeRecord(const QVariantMap &record, qint64 ufi)
{
    records_.insert(QString::number(ufi), record);
    // Otherwise contentForUFI would go on returning the content parsed from the previous record.
    contents_.erase(ufi);
    save();
}

void GuideContentStore::removeRecord(qint64 ufi)
{
    records_.remove(QString::number(ufi));
    contents_.erase(ufi);
    save();
}

void GuideContentStore::removeAllRecords()
{
    records_.clear();
    contents_.clear();
    save();
}

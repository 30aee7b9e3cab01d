/*
 * Logs an event when a tag that is missing from the English table is looked up. The switch is
 * atomic and is tested first, so while reporting is off a lookup neither loads that table nor
 * takes the lock. Tags already reported are kept in a set that is filled from the user defaults
 * and written back after each new report.
 */
#include "Core/Localization/UnusedTranslationTags.h"

#include "Core/Localization/TranslationTable.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

#include <QSet>

#include <atomic>
#include <mutex>

static std::atomic<bool> &isUnusedTagReportingEnabled()
{
    return singleton([] { return std::atomic(false); });
}

void setUnusedTagReportingEnabled(bool enabled)
{
    isUnusedTagReportingEnabled() = enabled;
}

void reportUnusedTranslationTag(const QString &tag, const LanguageCode &language)
{
    if (tag.isNull() || !isUnusedTagReportingEnabled())
        return;
    // English has a text for every tag in use.
    static const auto used = TranslationTable::load("en");
    if (used && used->contains(tag))
        return;

    static const QString reportedKey = QStringLiteral("RZReportedUnusedTags");
    static std::mutex mutex;
    // Held from the check to the saving, so two threads with the same tag cannot both find it
    // unreported.
    std::lock_guard guard(mutex);
    auto &reported = singleton([] {
        const QStringList tags = UserDefaults::standard()->object(reportedKey).toStringList();
        return QSet<QString>(tags.begin(), tags.end());
    });
    if (reported.contains(tag))
        return;
    EventLog::skrell("unused_tag_was_used", {{"tag", tag}, {"lang", language ? language.code() : "null"}});
    reported.insert(tag);
    // The defaults hold a single list, so the whole set is written each time.
    UserDefaults::standard()->set(reportedKey, QVariantList(reported.begin(), reported.end()));
    UserDefaults::standard()->synchronize();
}

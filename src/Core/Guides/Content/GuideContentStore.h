#pragma once

#include "Core/Guides/Content/GuideContent.h"

// The texts and places of the downloaded guides, in the language in which they were downloaded. Main thread only.
class GuideContentStore
{
public:
    static GuideContentStore &instance();
    GuideContentStore();

    // Null if the guide isn't stored.
    std::shared_ptr<const GuideContent> contentForUFI(qint64 ufi);
    bool hasContentForUFI(qint64 ufi) const { return records_.contains(QString::number(ufi)); }

    void storeRecord(const QVariantMap &record, qint64 ufi);
    void removeRecord(qint64 ufi);
    void removeAllRecords();

private:
    void takeFromFormerDomain();
    void save();

    QVariantMap records_; // by the city's ID
    std::map<qint64, std::shared_ptr<const GuideContent>> contents_;
};

#include "Core/Tracking/RZSkrellManager.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"

#include <QJsonDocument>

#include <ranges>

static constexpr double secondsBetweenUploads = 60;
static constexpr size_t skrellsInABatch = 100;

RZSkrellManager &RZSkrellManager::sharedSkrellManager()
{
    static auto *manager = new RZSkrellManager;
    return *manager;
}

void RZSkrellManager::addSkrell(RZSkrell skrell)
{
    {
        std::lock_guard guard(mutedMutex_);
        if (skrell.message.isEmpty() || mutedMessages_.contains(skrell.message))
            return;
    }
    if (!skrell.dateCreated.isValid())
        skrell.dateCreated = Calendar::now();
    queue_.async([this, skrell = std::move(skrell)]() mutable { skrells_.push_back(std::move(skrell)); });
}

void RZSkrellManager::setMutedSkrellMessages(const QSet<QString> &messages)
{
    std::lock_guard guard(mutedMutex_);
    mutedMessages_ = messages;
}

int RZSkrellManager::numberOfSkrells(const QString &message)
{
    int count = 0;
    (void)queue_.sync([&] { count = int(std::ranges::count(skrells_, message, &RZSkrell::message)); });
    return count;
}

void RZSkrellManager::setUpload(Upload upload)
{
    queue_.async([this, upload = std::move(upload)] {
        upload_ = upload;
        uploads_ = upload ? Clock::every(secondsBetweenUploads, [this] { uploadNow(); }) : Subscription();
    });
}

void RZSkrellManager::uploadNow()
{
    queue_.async([this] { uploadBatch(); });
}

static QString asText(const QVariant &value)
{
    if (isText(value) || isNumber(value))
        return stringValue(value);
    if (value.typeId() == QMetaType::QVariantMap || value.typeId() == QMetaType::QVariantList)
        return QJsonDocument::fromVariant(value).toJson(QJsonDocument::Compact);
    return value.toString();
}

static QVariantMap uploadedData(const QVariantMap &userInfo)
{
    QVariantMap data;
    for (auto entry = userInfo.begin(); entry != userInfo.end(); ++entry) {
        const bool isRaw = entry->canConvert<RZSkrellRawObject>();
        data.insert(entry.key(), isRaw ? entry->value<RZSkrellRawObject>().value : asText(*entry));
    }
    return data;
}

void RZSkrellManager::uploadBatch()
{
    if (!upload_ || isUploading_ || skrells_.empty())
        return;
    isUploading_ = true;
    static const char *const typeNames[] = {"event", "error", "kpi", "cloudevent"};
    const size_t count = std::min(skrells_.size(), skrellsInABatch);
    QVariantList messages, types, timestamps, data;
    for (const RZSkrell &skrell : skrells_ | std::views::take(count)) {
        messages << skrell.message;
        types << typeNames[int(skrell.type)];
        timestamps << skrell.dateCreated.toSecsSinceEpoch();
        data << uploadedData(skrell.userInfo);
    }
    const QVariantMap events{{"message", messages}, {"type", types}, {"timestamp", timestamps}, {"data", data}};
    upload_(events, [this, count](bool isTaken) {
        queue_.async([this, count, isTaken] {
            isUploading_ = false;
            if (!isTaken)
                return;
            skrells_.erase(skrells_.begin(), skrells_.begin() + qsizetype(count));
            uploadBatch();
        });
    });
}

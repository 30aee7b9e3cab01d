#include "Core/Stores/Reservations/DeviceResvanaCloud.h"

#include "Core/Support/Storage/KeyValueStorage.h"

static const QString linkedNumbersKey = QStringLiteral("LinkedDeviceResvanas");

static QVariantMap linkedNumbers()
{
    return KeyValueStorage::defaultStorage().objectForKey(linkedNumbersKey, ResvanaCloudsDomain).toMap();
}

DeviceResvanaCloud::DeviceResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks)
    : ResvanaCloudBase(std::move(hotelCloud), "DeviceResvanas", std::move(callbacks))
{
}

void DeviceResvanaCloud::refreshResvanas(ResvanasCompletion completion)
{
    reloadIfLoadFailed();
    // The store can only be called empty once the load, which is queued before this action, has finished.
    const auto start = [this] {
        QMap<QString, QString> pins = pendingPins_;
        for (const auto &[number, resvana] : resvanasForIdentifiers())
            pins.insert(number, resvana->resvana_pincode);
        if (pins.isEmpty())
            return finishAction();
        downloadResvanas(pins);
    };
    if (isEmptyAndIdle())
        return completion ? completion({}, {}) : void();
    joinAction(refresh_, start, std::move(completion));
}

void DeviceResvanaCloud::removeResvana(const QString &number, ResvanasCompletion completion)
{
    const auto start = [this, number] {
        setLinked({number}, false);
        removePersistedResvana(number);
        finishAction();
    };
    enqueueAction(start, std::move(completion));
}

void DeviceResvanaCloud::replaceResvanaIfPresentWithRefreshedResvana(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    if (!resvanasForIdentifiers().contains(resvana->resvana_id))
        return;
    persist({resvana});
    store({resvana}, MergeMode::Add);
}

CompletedResvanas DeviceResvanaCloud::unlinkedResvanas() const
{
    const QVariantMap linked = linkedNumbers();
    CompletedResvanas unlinked;
    for (const auto &[number, resvana] : resvanasForIdentifiers()) {
        if (!linked.contains(number))
            unlinked.push_back(resvana);
    }
    return unlinked;
}

void DeviceResvanaCloud::setLinked(const QStringList &numbers, bool isLinked)
{
    QVariantMap linked = linkedNumbers();
    for (const QString &number : numbers) {
        if (isLinked)
            linked.insert(number, true);
        else
            linked.remove(number);
    }
    KeyValueStorage::defaultStorage().storeObject(linked, linkedNumbersKey, ResvanaCloudsDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

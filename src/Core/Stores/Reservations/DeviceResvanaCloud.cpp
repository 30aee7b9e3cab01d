#include "Core/Stores/Reservations/DeviceResvanaCloud.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "FoundationExtensions/Sequences.h"

static const QString linkedNumbersKey = QStringLiteral("LinkedDeviceResvanas");
static const QString numbersOfUserKey = QStringLiteral("DeviceResvanasOfUser");

// Whether the account has them, by number.
static QVariantMap savedLinks()
{
    return KeyValueStorage::defaultStorage().objectForKey(linkedNumbersKey, ResvanaCloudsDomain).toMap();
}

static QStringList numbersOfUser()
{
    return KeyValueStorage::defaultStorage().objectForKey(numbersOfUserKey, ResvanaCloudsDomain).toStringList();
}

DeviceResvanaCloud::DeviceResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks)
    : ResvanaCloudBase(std::move(hotelCloud), "DeviceResvanas", std::move(callbacks))
{
}

void DeviceResvanaCloud::refreshResvanas(ResvanasCompletion completion, const ResvanasByNumber &others)
{
    reloadIfLoadFailed();
    // The store can only be called empty once the load, which is queued before this action, has finished.
    const auto start = [this, others] {
        QMap<QString, QString> pins = pinsByNumber();
        pins.removeIf([&](const auto &each) { return others.contains(each.key()); });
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
        setLink({number}, Link::NotAsked);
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
    store({resvana});
}

void DeviceResvanaCloud::replaceWithCopiesFrom(const ResvanasByNumber &others)
{
    for (const auto &[number, resvana] : others) {
        const auto own = resvanasForIdentifiers().find(number);
        if (own != resvanasForIdentifiers().end() && own->second != resvana)
            replaceResvanaIfPresentWithRefreshedResvana(resvana);
    }
}

DeviceResvanaCloud::Link DeviceResvanaCloud::linkOf(const QString &number)
{
    const QVariantMap links = savedLinks();
    const auto link = links.find(number);
    return link == links.end() ? Link::NotAsked : link->toBool() ? Link::InAccount : Link::Asked;
}

void DeviceResvanaCloud::setLink(const QStringList &numbers, Link link)
{
    QVariantMap links = savedLinks();
    for (const QString &number : numbers) {
        if (link == Link::NotAsked)
            links.remove(number);
        else
            links.insert(number, link == Link::InAccount);
    }
    KeyValueStorage::defaultStorage().storeObject(links, linkedNumbersKey, ResvanaCloudsDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void DeviceResvanaCloud::willAddForUser(const QString &number) const
{
    const QStringList numbers = numbersOfUser();
    if (!numbers.contains(number) && !resvanasForIdentifiers().contains(number))
        KeyValueStorage::defaultStorage().storeObject(numbers + QStringList{number}, numbersOfUserKey,
                                                      ResvanaCloudsDomain);
}

void DeviceResvanaCloud::removeResvanasInAccount()
{
    const auto isInAccount = [](const QString &number) { return linkOf(number) == Link::InAccount; };
    const QStringList numbers = filtered(numbersOfUser(), isInAccount);
    KeyValueStorage::defaultStorage().removeObjectForKey(numbersOfUserKey, ResvanaCloudsDomain);
    if (numbers.isEmpty())
        return;
    const auto remove = [this, numbers] {
        for (const QString &number : numbers)
            removePersistedResvana(number);
    };
    remove();
    // Again after a running download, which may bring them back.
    enqueueAction([this, remove] {
        remove();
        finishAction();
    });
    setLink(numbers, Link::NotAsked);
}

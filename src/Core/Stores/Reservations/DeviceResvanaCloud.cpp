/*
 * Keeps the reservations stored on this device, with two saved maps beside them: how far linking
 * to an account has got, and for which user each was added. Additions set these marks,
 * mayAskToLink() reads them to choose what an account may ask for, and sessionEnded() reads them
 * to choose what leaves the device. The marks live in key-value storage, apart from the
 * reservations, so code that adds or removes a reservation has to keep them in step.
 */
#include "Core/Stores/Reservations/DeviceResvanaCloud.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "FoundationExtensions/Sequences.h"

static const QString linkedNumbersKey = QStringLiteral("LinkedDeviceResvanas");
static const QString usersKey = QStringLiteral("DeviceResvanasOfUser");

// Stands for a user's ID if a guest opened a link. Not 0, which an earlier version's data are read as.
static constexpr qint64 nobody = -1;

// Whether the account has them, by number.
static QVariantMap savedLinks()
{
    return KeyValueStorage::defaultStorage().objectForKey(linkedNumbersKey, ResvanaCloudsDomain).toMap();
}

// The IDs of the users for whom they were added, by number.
static QVariantMap savedUsers()
{
    const QVariant saved = KeyValueStorage::defaultStorage().objectForKey(usersKey, ResvanaCloudsDomain);
    QVariantMap users = saved.toMap();
    for (const QString &number : saved.toStringList()) // an earlier version saved no users
        users.insert(number, 0);
    return users;
}

static void saveUsers(const QVariantMap &users)
{
    KeyValueStorage::defaultStorage().storeObject(users.isEmpty() ? QVariant() : users, usersKey, ResvanaCloudsDomain);
}

// Whether it was made with one of the account's email addresses.
static bool isOfCurrentUser(const RZCompletedResvana &resvana)
{
    return signedInProfile().allEmails.contains(resvana.guest_email.trimmed(), Qt::CaseInsensitive);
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
        // Read when the action starts, not when it is queued, so that the load and earlier actions
        // count. If the others cover every number, there is nothing to download and the action
        // ends itself.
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
        forget({number});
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
        // Looked up anew for each number, because a replacement changes the map. The comparison
        // below is of pointers, so an entry that already is the same object isn't saved again.
        const auto own = resvanasForIdentifiers().find(number);
        if (own != resvanasForIdentifiers().end() && own->second != resvana)
            replaceResvanaIfPresentWithRefreshedResvana(resvana);
    }
}

// The saved map holds three states in a boolean: no entry is NotAsked, false is Asked and true is
// InAccount. setLink() writes them the same way.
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

// One that is already on the device keeps its earlier mark, so opening a link to a guest's
// reservation while signed in doesn't make it the user's.
void DeviceResvanaCloud::willAddForUser(const QString &number) const
{
    if (resvanasForIdentifiers().contains(number))
        return;
    QVariantMap users = savedUsers();
    const RequestIdentity &identity = RequestIdentity::current();
    users.insert(number, identity.isSignedIn() ? identity.userID : nobody);
    saveUsers(users);
}

void DeviceResvanaCloud::didAddForUser(const QString &number)
{
    // One that was added while signed out stays without a user, so that it stays on the device after signing out.
    if (!savedUsers().contains(number) && linkOf(number) != Link::Asked)
        return;
    // Clears an Asked or InAccount mark too, so that a reservation that the user adds again may be
    // linked again. If nobody is signed in by now, it stays without a user.
    forget({number});
    const RequestIdentity &identity = RequestIdentity::current();
    if (!identity.isSignedIn())
        return;
    QVariantMap users = savedUsers();
    users.insert(number, identity.userID);
    saveUsers(users);
}

// The link is marked for all the numbers, but the user only for reservations with one of the
// account's email addresses. A guest's reservation with another address therefore still has no
// user, and sessionEnded() leaves it on the device.
void DeviceResvanaCloud::setInAccount(const QStringList &numbers) const
{
    QVariantMap users = savedUsers();
    for (const QString &number : numbers) {
        const auto resvana = resvanasForIdentifiers().find(number);
        if (resvana != resvanasForIdentifiers().end() && isOfCurrentUser(*resvana->second))
            users.insert(number, RequestIdentity::current().userID);
    }
    saveUsers(users);
    setLink(numbers, Link::InAccount);
}

bool DeviceResvanaCloud::mayAskToLink(const RZCompletedResvana &resvana)
{
    // A missing entry also reads as 0, which lets any account ask. If user 9 is signed in, a
    // reservation marked 0 or 9 passes; one marked 7, or nobody's, passes only if its email
    // address is one of the account's.
    const qint64 user = savedUsers().value(resvana.resvana_id).toLongLong();
    return linkOf(resvana.resvana_id) == Link::NotAsked
        && (user == 0 || user == RequestIdentity::current().userID || isOfCurrentUser(resvana));
}

void DeviceResvanaCloud::sessionEnded(AccountSession::End reason)
{
    const QVariantMap users = savedUsers();
    const QStringList numbers = filtered(users.keys(), [&](const auto &each) { return users[each] != nobody; });
    const QStringList inAccount = filtered(numbers, [](const auto &each) { return linkOf(each) == Link::InAccount; });
    if (numbers.isEmpty())
        return;
    // After an expired session, mostly the same user signs in again.
    if (reason != AccountSession::End::TokenExpired) {
        // forget() must come first, because it also resets the link. Asked without a user then
        // keeps the next account from asking for those that stay on the device.
        forget(numbers);
        setLink(numbers, Link::Asked);
    }
    const auto remove = [this, inAccount] {
        for (const QString &number : inAccount)
            removePersistedResvana(number);
    };
    remove();
    // Again after a running download, which may bring them back.
    enqueueAction([=, this] {
        remove();
        // Those still stored keep their marks, which after an expired session include the user, so
        // the same user can go on with them.
        forget(filtered(numbers, [this](const auto &each) { return !resvanasForIdentifiers().contains(each); }));
        finishAction();
    });
}

void DeviceResvanaCloud::forget(const QStringList &numbers)
{
    QVariantMap users = savedUsers();
    users.removeIf([&](const auto &each) { return numbers.contains(each.key()); });
    saveUsers(users);
    setLink(numbers, Link::NotAsked);
}

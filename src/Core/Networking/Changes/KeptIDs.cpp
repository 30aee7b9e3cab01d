/*
 * Records sent changes with their IDs, under hashed names and contents. A repeated change replaces
 * the entry of the same name and keeps its ID if the contents are equal, whereas an order always
 * gets an entry and an ID of its own and stays until it is forgotten. The work runs on a queue
 * that loads the file on first use, and results return on the main queue.
 */
#include "Core/Networking/Changes/KeptIDs.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

#include <QCryptographicHash>
#include <QUuid>

namespace {

// Files with a lower number are converted by ordersOfEarlierVersion() when they are loaded.
constexpr int fileVersion = 2;
// One day, or 86,400 seconds. It doesn't apply to orders.
constexpr qint64 secondsKept = 24 * 60 * 60;

// The keys must match those in asDictionary(). A missing one gives an empty, zero or false value.
KeptChange fromDictionary(const QVariantMap &values)
{
    return {.name = values["name"].toString(),
            .contents = values["contents"].toString(),
            .isOrder = values["order"].toBool(),
            .user = values["user"].toLongLong(),
            .sent = values["sent"].toDateTime(),
            .id = values["id"].toString(),
            .isMentioned = values["mentioned"].toBool()};
}

QVariantMap asDictionary(const KeptChange &change)
{
    return {{"name", change.name},
            {"contents", change.contents},
            {"order", change.isOrder},
            {"user", change.user},
            {"sent", change.sent},
            {"id", change.id},
            {"mentioned", change.isMentioned}};
}

// Earlier versions kept an ID for each change. Only orders still matter.
QList<KeptChange> ordersOfEarlierVersion(const QVariantList &changes)
{
    QList<KeptChange> orders;
    for (const QVariant &value : changes) {
        const QVariantMap change = value.toMap();
        // The old file holds the subject as a hash, so it is compared with the hash of the text.
        // Sender and contents are hashes already and are taken over as they are. The old entries
        // carry no time, so the time of loading stands in.
        if (change["subject"] == KeptIDs::hashed("new reservation"))
            orders += {.name = change["sender"].toString(),
                       .contents = change["wanted"].toString(),
                       .isOrder = true,
                       .user = change["user"].toLongLong(),
                       .sent = Calendar::now(),
                       .id = change["id"].toString()};
    }
    return orders;
}

} // namespace

struct KeptIDs::File
{
    const QString path = AppFolders::applicationSupport() + "/Changes.plist";
    bool isLoaded = false;
    QList<KeptChange> changes;

    void load()
    {
        if (std::exchange(isLoaded, true))
            return;
        const QVariantMap stored = PropertyList::readFile(path).toMap();
        const QVariantList entries = stored["changes"].toList();
        // A missing file also reads as version 0 and gives an empty list. Converted orders reach
        // the disk with the next save.
        if (stored["version"].toInt() < fileVersion)
            changes = ordersOfEarlierVersion(entries);
        else
            changes = mapped(entries, [](const QVariant &entry) { return fromDictionary(entry.toMap()); });
    }

    // Returns the error, since keep() passes it to the caller while the other methods log it.
    Error save() const
    {
        const QVariantList entries = mapped(changes, [](const auto &change) { return QVariant(asDictionary(change)); });
        return PropertyList::writeFile(path, QVariantMap{{"version", fileVersion}, {"changes", entries}});
    }

    KeptChange keep(KeptChange change)
    {
        // Age is measured against the new change: an entry sent 86,400 seconds before it stays,
        // and one of 86,401 goes. This comes before the search, because removing entries would
        // invalidate the position found.
        changes.removeIf(
            [&](const KeptChange &each) { return !each.isOrder && each.sent.secsTo(change.sent) > secondsKept; });
        // An order skips the search, so two equal orders get two IDs.
        const auto known = change.isOrder ? changes.end() : std::ranges::find(changes, change.name, &KeptChange::name);
        if (known == changes.end()) {
            change.id = newChangeID();
            return changes.emplaceBack(change);
        }
        // Only the latest contents are remembered for a name. Sending A twice keeps the ID, B then
        // gets a new one, and so does A after that. The entry is replaced in either case, so its
        // day starts again.
        change.id = known->contents == change.contents ? known->id : newChangeID();
        return *known = change;
    }
};

QString newChangeID()
{
    return QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
}

KeptIDs &KeptIDs::instance()
{
    return singleton<KeptIDs>();
}

void KeptIDs::keep(const KeptChange &change, std::function<void(const KeptChange &kept, const Error &error)> completion)
{
    // Hashed before queueing, so the plain texts don't reach the file. The completion gets this
    // entry too, with hashes for name and contents. The ID is left empty for File::keep() to set.
    const KeptChange entry{.name = hashed(change.name),
                           .contents = hashed(change.contents),
                           .isOrder = change.isOrder,
                           .user = change.user,
                           .sent = Calendar::now()};
    queue_.async([file = file_, entry, completion = std::move(completion)]() mutable {
        file->load();
        const KeptChange kept = file->keep(entry);
        // The completion runs even if this fails, with both the kept change and the error.
        const Error error = file->save();
        DispatchQueue::main().async([kept, error, completion = std::move(completion)] { completion(kept, error); });
    });
}

void KeptIDs::forget(const QString &id)
{
    queue_.async([file = file_, id] {
        file->load();
        // Writes only if an entry was removed, so forgetting an unknown ID leaves the file alone.
        if (file->changes.removeIf([&](const KeptChange &each) { return each.id == id; }) > 0)
            logIfFailed("Forgetting a sent change", file->save());
    });
}

void KeptIDs::setMentioned(const QString &id)
{
    queue_.async([file = file_, id] {
        file->load();
        const auto order = std::ranges::find(file->changes, id, &KeptChange::id);
        // The ID may have been forgotten in the meantime, and then there is nothing to mark or
        // write.
        if (order == file->changes.end())
            return;
        order->isMentioned = true;
        logIfFailed("Marking an order as mentioned", file->save());
    });
}

void KeptIDs::findOrders(std::function<void(const QList<KeptChange> &orders)> found)
{
    queue_.async([file = file_, found = std::move(found)]() mutable {
        file->load();
        // A copy goes to the main queue, so later work on the list doesn't affect what the caller
        // holds.
        const QList<KeptChange> orders = filtered(file->changes, &KeptChange::isOrder);
        DispatchQueue::main().async([orders, found = std::move(found)] { found(orders); });
    });
}

QString KeptIDs::hashed(const QString &text)
{
    // Equal texts must give equal hashes, as names and contents are compared by them, also with
    // those in older files.
    return text.isEmpty() ? QString() : QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Sha256).toHex();
}

/*
 * Gives a change an ID, and the same ID again while an equal change of the same user or sender is
 * still listed. Call prepare() before sending and didMake() after success, which removes the
 * entry. The work runs on one queue that owns the list: it reads the file on first use, searches
 * or edits the entries and writes them back, and results return on the main queue. The list also
 * remembers the last signed-in user, until the session ends for a reason other than expiry.
 */
#include "Core/Networking/Changes/ChangeIDs.h"

#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

#include <QCryptographicHash>
#include <QUuid>

namespace {

// Beyond this the oldest entry is dropped, and its change would get a new ID if it were sent
// again.
constexpr qsizetype mostEntries = 100;
// Files without it may have hashes of whole card numbers, from which the numbers can be computed.
constexpr int fileVersion = 1;

struct Entry
{
    qint64 user = 0; // 0 for changes that were sent while signed out
    // The first three are hashes or empty, and the ID is plain text.
    QString subject, wanted, sender, id;
};

// The file doesn't show what the user reserved or wrote.
QString hashed(const QString &text)
{
    // Empty stays empty, because load() and idOf() recognize a missing sender by it.
    if (text.isEmpty())
        return {};
    return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Sha256).toHex();
}

} // namespace

// Queued blocks share ownership of it, so it outlives this class's object if some are still
// waiting.
struct ChangeIDs::File
{
    const QString path = AppFolders::applicationSupport() + "/Changes.plist";
    bool isLoaded = false;
    // After an expired session the same user repeats the change, until another user signs in.
    qint64 user = 0;
    QList<Entry> entries;

    void load()
    {
        // The flag is set before reading, so a missing file is tried once and leaves an empty
        // list.
        if (std::exchange(isLoaded, true))
            return;
        const QVariantMap stored = PropertyList::readFile(path).toMap();
        // A file without a version reads as 0 and counts as old. A missing file gives an empty map
        // and doesn't.
        const bool mayHaveCardNumbers = !stored.isEmpty() && stored["version"].toInt() < fileVersion;
        user = stored["user"].toLongLong();
        for (const QVariant &value : stored["changes"].toList()) {
            const QVariantMap entry = value.toMap();
            entries.append({entry["user"].toLongLong(), entry["subject"].toString(), entry["wanted"].toString(),
                            entry["sender"].toString(), entry["id"].toString()});
        }
        if (mayHaveCardNumbers) {
            // Cards were added without a sender. Reservations have one, and must not be made twice.
            entries.removeIf([](const Entry &entry) { return entry.sender.isEmpty(); });
            // Writes at once, so that the removed hashes also leave the disk and the new version
            // is recorded.
            save();
        }
    }

    void save() const
    {
        QVariantList changes;
        for (const Entry &entry : entries)
            changes += QVariantMap{{"user", entry.user},
                                   {"subject", entry.subject},
                                   {"wanted", entry.wanted},
                                   {"sender", entry.sender},
                                   {"id", entry.id}};
        if (const Error error = PropertyList::writeFile(
                path, QVariantMap{{"version", fileVersion}, {"user", user}, {"changes", changes}}))
            qWarning("The IDs of changes could not be written: %s", qUtf8Printable(error.message()));
    }

    bool isOfUser(const Entry &entry, const QString &sender) const
    {
        // An entry made while signed out belongs to its sender, whoever is signed in now. Others
        // belong to the remembered user: an entry of user 7 still matches after 7's session
        // expired, but not once user 8 has signed in.
        return entry.user == 0 ? entry.sender == sender : entry.user == user;
    }

    QString idOf(Entry wanted)
    {
        // Tells whether someone is signed in now, unlike the remembered user. While signed out,
        // the sender must match too, even for entries of the remembered user: after 7's session
        // expired, a repeat with another email address gets a new ID.
        const bool isSignedIn = wanted.user != 0;
        const auto known = std::ranges::find_if(entries, [&](const Entry &entry) {
            return isOfUser(entry, wanted.sender) && (isSignedIn || entry.sender == wanted.sender)
                && entry.subject == wanted.subject && entry.wanted == wanted.wanted;
        });
        if (known != entries.end())
            return known->id;
        // Without a sender, a change sent after the session expired is put down to the remembered
        // user. With one, it keeps user 0, by which findOfGuests() finds it.
        if (wanted.sender.isEmpty())
            wanted.user = user;
        wanted.id = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
        entries.append(wanted);
        if (entries.size() > mostEntries)
            entries.removeFirst();
        return entries.last().id;
    }

    void remove(const ServerChange &made)
    {
        load();
        // The entries hold hashes, so the values are hashed once for comparison. With
        // supersedesOthers, what was wanted is ignored: making one change of a stay removes this
        // user's other entries for that stay too.
        const auto isMeant = [&, subject = hashed(made.subject), wanted = hashed(made.wanted),
                              sender = hashed(made.sender)](const Entry &entry) {
            return isOfUser(entry, sender) && entry.subject == subject
                && (made.supersedesOthers || entry.wanted == wanted);
        };
        if (entries.removeIf(isMeant) > 0)
            save();
    }
};

ChangeIDs &ChangeIDs::instance()
{
    return *singleton([] { return std::make_shared<ChangeIDs>(); });
}

ChangeIDs::ChangeIDs()
    : file_(std::make_shared<File>()), sessionEnd_(AccountSession::onEnd([queue = queue_, file = file_](auto reason) {
          // The remembered user is kept, so that a repeat finds its entries. After other ends it
          // becomes 0, and entries of user 7 match nobody until 7 signs in again.
          if (reason == AccountSession::End::TokenExpired)
              return;
          queue.async([file] {
              file->load();
              if (std::exchange(file->user, 0) != 0)
                  file->save();
          });
      }))
{
}

void ChangeIDs::prepare(const ServerChange &change, std::function<void(const QString &id)> prepared)
{
    // Read before queueing, so the change belongs to whoever is signed in at the call, not when
    // the block runs.
    const qint64 user = RequestIdentity::current().userID;
    queue_.async([file = file_, user, change, prepared = std::move(prepared)]() mutable {
        file->load();
        if (user != 0)
            file->user = user;
        const QString id = file->idOf({.user = user,
                                       .subject = hashed(change.subject),
                                       .wanted = hashed(change.wanted),
                                       .sender = hashed(change.sender)});
        // Comes before the callback, because the caller sends the change from there.
        file->save();
        DispatchQueue::main().async([id, prepared = std::move(prepared)] { prepared(id); });
    });
}

void ChangeIDs::didMake(const ServerChange &change)
{
    queue_.async([file = file_, change] { file->remove(change); });
}

void ChangeIDs::findOfGuests(const QString &subject, std::function<void(const QStringList &ids)> found)
{
    queue_.async([file = file_, subject = hashed(subject), found = std::move(found)]() mutable {
        file->load();
        QStringList ids;
        for (const Entry &entry : file->entries) {
            // Includes the entries of all senders, since the subject alone is compared.
            if (entry.user == 0 && entry.subject == subject)
                ids += entry.id;
        }
        DispatchQueue::main().async([ids, found = std::move(found)] { found(ids); });
    });
}

void ChangeIDs::forget(const QString &id)
{
    queue_.async([file = file_, id] {
        if (file->entries.removeIf([&](const Entry &entry) { return entry.id == id; }) > 0)
            file->save();
    });
}

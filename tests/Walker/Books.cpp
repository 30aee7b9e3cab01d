/*
 * Compares the reservations, messages and devices in the servers' world with what the application
 * sends, shows and stores. The constructor notes the reservations that exist already; newer ones
 * enter made_ when the screen is compared, and there it is also noted whether the user has seen
 * their numbers. Faults of requests are collected as they occur and handed out with the next
 * comparison of the screen. The comparison with the stores looks for missing reservations only
 * among those in made_, so the screen has to be compared first.
 */
#include "Walker/Books.h"

#include "Core/Networking/Requests/PushToken.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/UserFiles.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

#include <QDir>
#include <QDirIterator>

static std::vector<StoredRecord> allReservations(World &world)
{
    // Nothing is called on this object. It is built for what its constructor does to the world, so
    // it must come before the table is read.
    Reservations seeded(world);
    return world.table("reservations").all();
}

// Puts a reservation into one text, so that two can be compared with ==. The email tells guests
// apart, who all have the owner 0. Each entry in the rooms adds its block, so one room more makes
// another selection.
static QString selectionIn(const StoredRecord &reservation)
{
    QStringList parts{QString::number(reservation.owner)};
    for (const char *name : {"email", "hotel_id", "checkin", "nights"})
        parts << reservation.values[name].toString();
    for (const QVariant &room : reservation.values["rooms"].toList())
        parts << room.toMap()["block_id"].toString();
    return parts.join(' ');
}

Books::Books(World &world) : world_(world)
{
    for (const StoredRecord &reservation : allReservations(world_))
        earlier_ << reservation.key;
}

QString Books::stateOfOffers() const
{
    QStringList parts{Calendar::today().toString(Qt::ISODate)};
    for (const StoredRecord &reservation : allReservations(world_)) {
        // A reservation without a held room takes nothing from the offers. After a cancellation
        // the text can therefore be the same as before the reservation.
        if (hasHeldRoom(reservation))
            parts << selectionIn(reservation);
    }
    return parts.join('\n');
}

qint64 Books::accountOfUser(const QString &user) const
{
    // No user and an unknown one both give 0, which is also the owner of reservations made without
    // an account.
    const auto account = user.isEmpty() ? std::nullopt : Accounts(world_).findByEmail(user);
    return account ? account->id : 0;
}

QStringList Books::compareWithScreen(const QStringList &texts, const QString &user)
{
    // The exchange empties the list while handing it out, so each fault of a request is reported
    // once.
    return std::exchange(requestFaults_, {}) + findRepeatedReservations(texts) + findRepeatedMessages()
        + findOthersData(texts, user);
}

void Books::compareWithRequest(const ServerCall &call, const QStringList &users)
{
    // The former user is signed out on the server as soon as it can be reached.
    if (call.method().startsWith("control/") || call.method() == "mobile.logout")
        return;
    const auto account = accountOf(call, world_);
    // Calls without an account pass. With an empty list of users, each call that has an account is
    // a fault.
    if (account && !users.contains(account->email()))
        requestFaults_ << QString("%1 was sent as %2, who has signed out").arg(call.method(), account->email());
}

// The same rooms can be reserved again on purpose, but only by a traveller who knows of the first reservation.
QStringList Books::findRepeatedReservations(const QStringList &texts)
{
    QStringList faults;
    for (const StoredRecord &reservation : allReservations(world_)) {
        if (earlier_.contains(reservation.key))
            continue;
        // A new reservation is compared before it is added, or it would match itself. As it is
        // known from then on, the fault appears only once. Example: A is made, but its number
        // never shows up; when B follows with the same selection, A is reported as reserved again.
        if (!made_.contains(reservation.key)) {
            const QString selection = selectionIn(reservation);
            for (const auto &[number, made] : made_) {
                if (!made.isTold && made.selection == selection)
                    faults << QString("%1 was reserved again as %2, without a word about the first")
                                  .arg(number, reservation.key);
            }
            made_[reservation.key] = {selection};
        }
        Made &made = made_[reservation.key];
        // Once told, always told: the number needn't stay on the screen. These texts already count
        // for a reservation that comes later in the same loop.
        made.isTold = made.isTold
            || std::ranges::any_of(texts, [&](const QString &text) { return text.contains(reservation.key); });
    }
    return faults;
}

// The walker never writes the same text twice.
QStringList Books::findRepeatedMessages() const
{
    QStringList faults;
    const Conversations seeded(world_);
    for (const StoredRecord &conversation : world_.table("conversations").all()) {
        // One set for each conversation, as the same text may go to two properties.
        QSet<QString> written;
        for (const QVariant &each : conversation.values["messages"].toList()) {
            const QString text = each.toMap()["text"].toString();
            // Only the walker's own texts start like this. Others may repeat.
            if (!text.startsWith("Note "))
                continue;
            if (written.contains(text))
                faults << QString("\"%1\" was sent twice to %2").arg(text, conversation.key);
            written << text;
        }
    }
    return faults;
}

// A picker shows the pictures that the traveller has saved, also as another user.
static bool isSavedPicture(const QString &text)
{
    const QDir pictures(UserFiles::path(UserFiles::Folder::Pictures));
    // Takes the text as a file name without its ending: "abc" matches "abc.png".
    return !pictures.entryList({text + ".*"}, QDir::Files).isEmpty();
}

QStringList Books::findOthersData(const QStringList &texts, const QString &user) const
{
    QStringList faults;
    const qint64 account = accountOfUser(user);
    for (const StoredRecord &reservation : allReservations(world_)) {
        // Reservations without an account count as nobody's. For a signed-out user the account is
        // 0, so all that have an owner belong to others.
        if (reservation.owner == 0 || reservation.owner == account)
            continue;
        for (const QString &text : texts) {
            // The folder is read only for texts that hold the number.
            if (text.contains(reservation.key) && !isSavedPicture(text))
                faults << QString("%1 sees the reservation %2 of another user: %3")
                              .arg(user.isEmpty() ? "a signed-out user" : user, reservation.key, text);
        }
    }
    return faults;
}

// Reservations of former users, in whatever the application has written.
QStringList Books::findOthersFiles(qint64 account) const
{
    QStringList faults;
    std::vector<QByteArray> others;
    for (const StoredRecord &reservation : allReservations(world_)) {
        // The numbers are turned into bytes once, because the files are searched as raw bytes,
        // whatever their format.
        if (reservation.owner != 0 && reservation.owner != account)
            others.push_back(reservation.key.toUtf8());
    }
    QDirIterator files(qEnvironmentVariable("RESVANA_DATA"), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        // The name includes the whole path, which is why a folder can be looked for in it below.
        QFile file(files.next());
        // What the user has saved, such as a calendar file, stays.
        if (file.fileName().contains("/User/") || !file.open(QFile::ReadOnly))
            continue;
        const QByteArray content = file.readAll();
        for (const QByteArray &number : others) {
            if (content.contains(number))
                faults << QString("the reservation %1 of another user is still in %2").arg(number, file.fileName());
        }
    }
    return faults;
}

QStringList Books::compareWithStores(const QString &user)
{
    const qint64 account = accountOfUser(user);
    QStringList faults = findOthersFiles(account);
    for (const StoredRecord &device : world_.table("devices").all()) {
        // Its late request registers its device for no account, because its session is gone.
        const bool isOfPreviousWalk = device.owner == 0 && "ota" + device.key != pushToken();
        if (device.owner != account && !isOfPreviousWalk)
            faults << QString("the pushes of account %1 reach \"%2\"").arg(device.owner).arg(user);
    }
    const AggregateResvanaCloud &store = *AggregateResvanaCloud::instance();
    for (const auto &[number, made] : made_) {
        // A reservation stays in the table when it is cancelled. If it were gone, value() would
        // throw.
        const StoredRecord reservation = Reservations(world_).find(number).value();
        // Only those of the present user must be listed. Cancelled ones are no exception.
        if (reservation.owner == account && !store.storedResvanaWithIdentifier(number))
            faults << QString("%1 was made, but is in no list").arg(number);
    }
    for (const auto &stored : store.resvanas()) {
        const auto reservation = Reservations(world_).find(stored->resvana_id);
        if (!reservation) {
            faults << QString("%1 is listed, but doesn't exist").arg(stored->resvana_id);
            // The checks below need the record.
            continue;
        }
        if (reservation->owner != 0 && reservation->owner != account)
            faults << QString("%1 of another user is listed").arg(stored->resvana_id);
        if (stored->checkin != reservation->values["checkin"].toDate() || stored->checkout != checkoutOf(*reservation))
            faults << QString("%1 is listed from %2 to %3, but is from %4 to %5")
                          .arg(stored->resvana_id, stored->checkin.toString(Qt::ISODate),
                               stored->checkout.toString(Qt::ISODate), reservation->values["checkin"].toString(),
                               checkoutOf(*reservation).toString(Qt::ISODate));
        // The two must be opposites. Equal values mean that it is listed as cancelled with a room
        // still held, or as held with none.
        if (stored->cancelled == hasHeldRoom(*reservation))
            faults << QString("%1 is listed as %2").arg(stored->resvana_id, stored->cancelled ? "cancelled" : "held");
    }
    return faults;
}

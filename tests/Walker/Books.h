#pragma once

#include <QSet>
#include <QStringList>

#include <map>

class ServerCall;
class World;
struct StoredRecord;

// What the servers hold of a traveller's reservations and messages, compared with what the traveller was told. Each
// fault is one line.
class Books
{
public:
    // What is there already doesn't count.
    explicit Books(World &world);

    // Call it for each request that the application sends, with the users who may have sent it.
    void compareWithRequest(const ServerCall &call, const QStringList &users);
    // Call it whenever the screen may have changed. Includes the faults of the requests.
    QStringList compareWithScreen(const QStringList &texts, const QString &user);
    // Of the application's stores, when they are up to date.
    QStringList compareWithStores(const QString &user);

    // Prices depend on the day, and each reservation takes rooms. Equal texts stand for equal offers.
    QString stateOfOffers() const;
    int reservationsMade() const { return int(made_.size()); }

private:
    struct Made
    {
        QString selection; // who reserved which rooms for which days
        bool isTold = false;
    };

    QStringList findRepeatedReservations(const QStringList &texts);
    QStringList findRepeatedMessages() const;
    QStringList findOthersData(const QStringList &texts, const QString &user) const;
    QStringList findOthersFiles(qint64 account) const;
    qint64 accountOfUser(const QString &user) const;

    World &world_;
    QStringList requestFaults_;
    QSet<QString> earlier_;
    std::map<QString, Made> made_; // by number
};

#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <QDateTime>

#include <functional>
#include <memory>

QString newChangeID();

// Something that is bought or added, and the ID by which the server recognizes it when it is sent again.
struct KeptChange
{
    // The same name and contents get the same ID, but each order gets a new one.
    QString name;          // "attraction pass of reservation 1234567"
    QString contents = {}; // if the last one counts, such as the size of a bed
    bool isOrder = false;
    qint64 user = 0; // who ordered; 0 for a guest

    // Set by KeptIDs, which also replaces name and contents with their hashes.
    QDateTime sent = {};
    QString id = {};
    bool isMentioned = false;
};

// The IDs that must survive a crash, on disk before they are sent. An order keeps its ID until it is forgotten, other
// changes for a day at most. Prefer sendChange(). All callbacks run on the main queue. Main thread only.
class KeptIDs
{
public:
    static KeptIDs &instance();

    // Fails if the ID can't be written, but has one all the same.
    void keep(const KeptChange &change, std::function<void(const KeptChange &kept, const Error &error)> completion);
    void forget(const QString &id);
    // Remembers that a guest knows of the order, which is theirs or a former user's.
    void setMentioned(const QString &id);
    void findOrders(std::function<void(const QList<KeptChange> &orders)> found);

    // The file doesn't show what the user reserved or wrote. Leave out what can be found by trying all values, such as
    // a card number.
    static QString hashed(const QString &text);

private:
    struct File;

    const DispatchQueue queue_{"KeptIDs"};
    const std::shared_ptr<File> file_ = std::make_shared<File>(); // used on the queue only
};

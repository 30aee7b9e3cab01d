#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Subscription.h"

#include <QStringList>

#include <functional>
#include <memory>

// What the user wants to change on the server. Equal values are the same change, sent again. Their hashes are stored,
// so leave out what can be found by trying all values, such as a card number.
struct ServerChange
{
    QString subject; // what changes: "reservation 1234567"
    QString wanted;  // into what: "cancelled", "2026-12-01 2026-12-03"
    // Once it is made, the server's answers to the subject's other changes no longer hold: after a stay is moved and
    // moved back, moving it again is a new change.
    bool supersedesOthers = true;
    // The email address given with a change that is possible while signed out. It tells travellers without an account
    // apart, who would otherwise get each other's response.
    QString sender = {};
};

// The IDs by which the server recognizes a change that is sent again. An ID stays on disk until its change is
// known to be made, and only the same user or sender gets it again. Prefer sendChange(). Main thread only.
class ChangeIDs
{
public:
    static ChangeIDs &instance();
    ChangeIDs();

    // Runs the callback on the main queue when the ID is on disk, so that it survives a crash while the change is sent.
    void prepare(const ServerChange &change, std::function<void(const QString &id)> prepared);
    // The next change with the same values is a new one.
    void didMake(const ServerChange &change);

    // Finds the IDs that are left of the subject's changes from signed-out users. Calls back on the main queue.
    void findOfGuests(const QString &subject, std::function<void(const QStringList &ids)> found);
    void forget(const QString &id);

private:
    struct File;

    const DispatchQueue queue_{"ChangeIDs"};
    const std::shared_ptr<File> file_; // used on the queue only
    const Subscription sessionEnd_;
};

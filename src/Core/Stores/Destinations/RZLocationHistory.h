#pragma once

#include "Core/Stores/Destinations/RZLocationHistoryEntry.h"

#include <optional>

// The destinations chosen on this device. Its key "recents" can be observed. Main thread.
class RZLocationHistory : public Object
{
public:
    static const std::shared_ptr<RZLocationHistory> &instance();
    // With what earlier runs kept.
    RZLocationHistory();

    using Entries = std::vector<RZLocationHistoryEntry>;

    // The newest first.
    const Entries &recents();

    void saveLocation(const Location &location);
    void saveToRecents(const RZLocationHistoryEntry &entry);
    void removeFromRecents(const RZLocationHistoryEntry &entry);
    void clearRecents();

    // One list of both, the newest first, each destination once. Deleting it there deletes it in both.
    static Entries mergeHistories(const Entries &histories, const Entries &others);

private:
    void saveToRecents(const Location &location, const QDateTime &date, bool save);
    void change(const QVariantList &stored);

    QVariantList stored_;            // the oldest first
    std::optional<Entries> recents_; // made when asked for
};

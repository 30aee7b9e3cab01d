#pragma once

#include "Core/Stores/Destinations/RZLocationHistoryEntry.h"

#include <optional>

// The destinations chosen on this device. Its key "recents" can be observed. Main thread only.
class RZLocationHistory : public Object
{
public:
    static const std::shared_ptr<RZLocationHistory> &instance();
    // Loads the stored history.
    RZLocationHistory();

    using Entries = std::vector<RZLocationHistoryEntry>;

    // The newest first.
    const Entries &recents();

    void saveLocation(const Location &location);
    void saveToRecents(const RZLocationHistoryEntry &entry);
    void removeFromRecents(const RZLocationHistoryEntry &entry);
    void clearRecents();

    // Merges both lists, newest first, without duplicates. Deleting a merged entry deletes it from both.
    static Entries mergeHistories(const Entries &histories, const Entries &others);

    const Fields &fields() const override;

private:
    void saveToRecents(const Location &location, const QDateTime &date, bool save);
    void change(const QVariantList &stored);

    QVariantList stored_;            // the oldest first
    std::optional<Entries> recents_; // created lazily, with the names in the current language
    const Subscription languageChanges_;
};

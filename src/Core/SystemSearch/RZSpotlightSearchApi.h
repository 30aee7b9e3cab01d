#pragma once

#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Platform/Foundation/Error.h"

#include <QUrl>

class Hotel;

// The index from which the desktop's search offers what the user has seen or searched for. Each entry has a link that
// opens it. Entries last a month, or until the account's session ends. Main thread only; the work is done in the
// background.
class RZSpotlightSearchApi
{
public:
    struct Entry
    {
        QString title, text;
        QStringList keywords = {};
        QUrl link = {}, image = {};

        friend bool operator==(const Entry &, const Entry &) = default;
    };
    using Completion = std::function<void(const Error &)>;

    static bool enabled() { return true; }

    // Indexes a city with the texts of its web page. Fails for other destinations.
    static void indexUFI(const std::shared_ptr<const Location> &place, const RZSearchOptions &searchOptions,
                         Completion completion = {});
    static void indexHotel(const Hotel &hotel, const RZSearchOptions &searchOptions);
    static void indexRecentSearch(const RZRecentSearch &search);
    static void removeRecentSearch(const UfiWithType &destination);

    static void removeAll();

    // The entries that contain the text, ignoring case and accents, newest first.
    static void find(const QString &text, std::function<void(const std::vector<Entry> &)> completion);
};

#pragma once

#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Core/Stores/Destinations/RZLocationHistoryEntry.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

class City;

// Posted after the searches have changed, and with an "error" when those of the account couldn't be loaded.
inline const QString cloudSearchesUpdated = QStringLiteral("cloudSearchesUpdated");

// The user's recent searches, from this device and their account. The keys "searches", "searchesToShow" and
// "destinationsHistory" are observable. Main thread only.
class RecentSearchesCloud : public Object
{
public:
    static const std::shared_ptr<RecentSearchesCloud> &instance();
    RecentSearchesCloud();
    ~RecentSearchesCloud() override;

    using Searches = std::vector<std::shared_ptr<const RZRecentSearch>>;

    // The newest first, and of each destination only the latest.
    Searches searches() const;
    // The first few whose dates haven't passed.
    Searches searchesToShow() const;
    // Deleting an entry deletes all searches for that destination.
    std::vector<RZLocationHistoryEntry> destinationsHistory();
    // Keyed by destination ID.
    QHash<qint64, std::shared_ptr<const RZRecentSearch>> recentSearchesMap() const;

    void storeSearch(const RZSearchOptions &search);
    void deleteSearchesFor(const UfiWithType &destination);
    // Also clears the account's searches. On failure, nothing changes.
    void clearSearchHistory(const std::function<void(const Error &)> &completion = {});

    // Loads the searches of the account, unless that was done a short while ago.
    void updateSearches(bool force);
    // Restarts a running download, whose texts would be in the old language.
    void updateTexts();
    bool isLoading() const { return isLoading_; }
    // Invalid before the first time.
    const QDateTime &lastUpdate() const { return lastUpdate_; }

    // How the latest search compares with the one that was reserved.
    bool isPreviousSearchDatesEqualToResvanaDates(const RZSearchOptions &reserved) const;
    bool isPreviousSearchLocationEqualToResvanaLocation(const RZSearchOptions &reserved) const;
    bool isPreviousSearchLocationWithinTheSameTimeSession() const;

    const Fields &fields() const override;

private:
    void storeSearchImpl(const RZSearchOptions &search, const std::shared_ptr<const City> &nearestCity);
    void changeRecentSearches(const QVariant &stored);
    void deAuthenticate();
    void cancelDownload();
    void takeDownload(const QVariant &response, const Error &error);
    void merge(const QVariantList &downloaded);

    RequestHandle call_;
    bool isLoading_ = false; // until the downloaded searches are merged
    int downloadNumber_ = 0; // changes when a download is cancelled
    // By destination and time in seconds: deleted searches, which the account may still have.
    QSet<std::pair<UfiWithType, qint64>> deleted_;
    QDateTime lastUpdate_;
    Subscription profileChanges_;
    Subscription sessionEnd_;
};

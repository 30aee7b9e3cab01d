#pragma once

#include "Core/Stores/Destinations/LocationSearch.h"

// Suggestions for a typed text: locally known cities immediately, then the server's results, or addresses if the server
// finds none. Results for outdated texts are dropped.
class DestinationSuggestions : public Object, public LocationSearchDelegate
{
public:
    using Locations = std::vector<std::shared_ptr<const Location>>;

    explicit DestinationSuggestions(std::function<void()> changed) : changed_(std::move(changed)) {}

    static int minimumLength();

    // Local suggestions are available when this returns.
    void find(const QString &text);
    void cancel();

    const Locations &destinations() const { return destinations_; }
    bool isSearching() const { return isSearching_; }
    bool showsNotFoundRow() const;

private:
    void searchLocationReturnedWithResults(LocationSearch &, const Locations &results) override;
    void searchLocationFailedWithError(LocationSearch &, const Error &) override;
    void finish(const Locations &destinations);
    void findAddresses();

    const std::function<void()> changed_;
    LocationSearch search_{{}, this};
    QString text_;
    Locations destinations_;
    QHash<QString, Locations> answers_; // cache, keyed by search text
    bool isSearching_ = false;
    bool hasFoundNothing_ = false;
};

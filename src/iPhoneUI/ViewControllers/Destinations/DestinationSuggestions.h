#pragma once

#include "Core/Stores/Destinations/LocationSearch.h"

// What a typed text may stand for: at once the cities that this device knows, then what the server finds, and where
// that finds nothing, addresses. Only what belongs to the latest text is ever told.
class DestinationSuggestions : public Object, public LocationSearchDelegate
{
public:
    using Locations = std::vector<std::shared_ptr<const Location>>;

    explicit DestinationSuggestions(std::function<void()> changed) : changed_(std::move(changed)) {}

    static int minimumLength();

    // The first suggestions are there when this returns.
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
    QHash<QString, Locations> answers_; // by what was searched for
    bool isSearching_ = false;
    bool hasFailed_ = false;
};

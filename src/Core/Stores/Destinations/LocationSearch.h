#pragma once

#include "Core/Stores/Destinations/LocationSearchDelegate.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

// Autocompletes destinations. One request runs at a time; of the queries entered meanwhile, only the latest is sent.
// Main thread only.
class LocationSearch : public Object
{
public:
    LocationSearch(const QString &searchString, Weak<LocationSearchDelegate> delegate)
        : searchString_(searchString), delegate_(std::move(delegate))
    {
    }

    const QString &searchString() const { return searchString_; }
    void setSearchString(const QString &text) { searchString_ = text; }
    void setDelegate(Weak<LocationSearchDelegate> delegate) { delegate_ = std::move(delegate); }

    void start();
    // The delegate gets no more callbacks for earlier queries.
    void cancel();
    bool inProgress() const { return inProgress_; }

private:
    using Results = std::vector<std::shared_ptr<const Location>>;

    void requestAutocompleteForSearchString(const QString &text);
    void autocompleteCallReturned(const QVariant &response);
    void autocompleteCallFailed(const Error &error);
    void finish(const Results &results);

    QString searchString_;
    QString followUpSearchString_;
    Weak<LocationSearchDelegate> delegate_;
    RequestHandle call_;
    bool inProgress_ = false; // until the results are delivered
    int searchNumber_ = 0;    // changes when a search is cancelled
    const DispatchQueue cpuLoadQueue_{"LocationSearch"};
};

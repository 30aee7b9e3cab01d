#pragma once

#include "Core/Stores/Results/SearchPrefetcher.h"

class RZLoadingSheet;
class UIViewController;

// Runs an earlier search again behind a loading sheet, and pushes its results.
class RepeatedSearch
{
public:
    // The screen owns this object.
    RepeatedSearch(UIViewController &screen, SearchReason reason, QString searchTag);
    ~RepeatedSearch();

    // Searches for what the current stay holds.
    void performAndPresentResultsOfSearch(const QString &message, bool showsSellingPoints);

private:
    SearchPrefetcher::Callbacks callbacks();
    void presentSearchResults();
    void failed(const Error &error);

    UIViewController &screen_;
    const SearchReason reason_;
    const QString searchTag_;
    const std::shared_ptr<SearchPrefetcher> download_;
    std::unique_ptr<RZLoadingSheet> loadingSheet_;
};

#pragma once

#include "Core/Stores/Results/SearchPrefetcher.h"

class RZLoadingSheet;
class UIViewController;

// Searches behind a loading sheet, and pushes the results.
class SearchWithLoadingSheet
{
public:
    // The screen owns this object. `willLeave` is called before the results open, or the start screen.
    SearchWithLoadingSheet(UIViewController &screen, SearchReason reason, QString searchTag,
                           std::function<void()> willLeave = {});
    ~SearchWithLoadingSheet();

    // Searches for what the current stay holds. Returns false if the device has to be located first: then the start
    // screen searches.
    bool performAndPresentResultsOfSearch(const QString &message, bool showsSellingPoints);

private:
    SearchPrefetcher::Callbacks callbacks();
    void presentSearchResults();
    void failed(const Error &error);

    UIViewController &screen_;
    const SearchReason reason_;
    const QString searchTag_;
    const std::function<void()> willLeave_;
    const std::shared_ptr<SearchPrefetcher> download_;
    std::unique_ptr<RZLoadingSheet> loadingSheet_;
};

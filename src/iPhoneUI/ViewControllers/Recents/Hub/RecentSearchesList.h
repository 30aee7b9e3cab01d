/*
 * Declares the list of recent searches, which keeps a copy of the stored searches next to the
 * helpers for running one and for clearing them all. The table uses one section, and row n is
 * entry n of the copy.
 */
#pragma once

#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/LoadingToken.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentsList.h"
#include "iPhoneUI/ViewControllers/Search/SearchWithLoadingSheet.h"

class RecentSearchesList : public RecentsList
{
public:
    explicit RecentSearchesList(RecentHotelsViewController &screen);

    RecentsDescription listDescription() const override;
    void rebuild() override;
    void select(const IndexPath &path) override;
    bool isEmpty() const override { return storedSearches_.empty(); }
    std::shared_ptr<UIBarButtonItem> navigationButton() override;

private:
    void clearSearchHistoryDialog();
    void clearSearchHistory();

    void remove(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(storedSearches_.size()); }

    /* Replaced as a whole by rebuild(); remove() takes out a single entry ahead of the store. */
    RecentSearchesCloud::Searches storedSearches_;
    SearchWithLoadingSheet search_;
    /* Set while the history is being cleared, and hidden by the store's callback. */
    LoadingToken clearing_;
};

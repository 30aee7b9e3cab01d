/*
 * Declares the controller of the viewed hotels list, which is a RecentsViewController that also
 * listens to its own model. The base class asks it for a description, a rebuild and whether the
 * list is empty, and the model reports section reloads and errors back through the privately
 * inherited protocol.
 */
#pragma once

#include "Core/Recents/RZRecentlyViewModelDatasource.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchWithLoadingSheet.h"

class RZRecentlyViewDatasource;
class RecentlyViewedMenuItem;

// The phone's list of viewed properties: a section for each city, priced for that city's latest search.
class RecentlyViewHotelsViewController : public RecentsViewController, private RZRecentlyViewModelDatasourceProtocol
{
public:
    RecentlyViewHotelsViewController();

    void setTitle(const QString &title) override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

private:
    void collapseOrExpandSection(const RZSearchOptions &search);
    void resumeSearch(const RZSearchOptions &search);
    void deleteRow(const IndexPath &path);

    RecentsDescription listDescription() const override;
    void rebuildList() override;
    // Emptiness is judged by sections, so the model must not keep a section without hotels.
    bool isListEmpty() const override { return modelDatasource_.sections().empty(); }

    void modelDatasourceReloadDataAtSection(int section) override;
    void modelDatasourceHandleError(const Error &error) override { handleError(error); }

    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &) override;

    // Has to stay declared before datasource_: members are initialized in declaration order, and
    // the constructor passes this model to datasource_.
    RZRecentlyViewModelDatasource modelDatasource_{*this};
    const std::shared_ptr<RZRecentlyViewDatasource> datasource_;
    const std::shared_ptr<RecentlyViewedMenuItem> menuItem_;
    SearchWithLoadingSheet search_{*this, SearchReason::SearchResumed, "recentSearchs"};
};

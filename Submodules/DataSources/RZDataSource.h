#pragma once

#include "DataSources/RZDataSourceDelegate.h"
#include "DataSources/RZLoadableContentStateMachine.h"
#include "DataSources/RZLoading.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"

class RZContainerDataSource;

// Provides table sections, loads their content and reports changes. Indices are local: its first section is 0 wherever
// the table shows it.
class RZDataSource : public Object,
                     public UITableViewDataSource,
                     public UITableViewDelegate,
                     public RZStateMachineDelegate
{
public:
    ~RZDataSource() override;
    const Fields &fields() const override;

    const QString &title() const { return title_; }
    virtual void setTitle(const QString &title);
    RZDataSourceDelegate *delegate() const { return delegate_.get(); }
    virtual void setDelegate(Weak<RZDataSourceDelegate> delegate);
    UITableView *tableView();

    virtual int numberOfSections() { return 1; }
    virtual std::shared_ptr<Object> itemAtIndexPath(const IndexPath &) { return nullptr; }
    virtual std::vector<IndexPath> indexPathsForItem(const Object &) { return {}; }
    virtual void registerReusableViewsWithTableView(UITableView &) {}

    // Loading
    virtual void loadContent() {}
    // Schedules a load on the next main loop iteration. Repeated calls are coalesced.
    void setNeedsLoadContent();
    void loadContentWithBlock(const std::function<void(const std::shared_ptr<RZLoading> &)> &block);
    virtual void resetContent();
    virtual QString loadingState() const;
    const Error &loadingError() const { return loadingError_; }
    virtual bool shouldDisplayPlaceholder() const;
    // By its own placeholder or an ancestor's.
    virtual bool obscuredByPlaceholder() const;

    // Change notifications; call them after making the change
    void notifyItemsInsertedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemsRemovedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemsRefreshedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemMovedFromIndexPath(const IndexPath &from, const IndexPath &to);
    void notifySectionsInserted(const std::vector<int> &sections);
    void notifySectionsRemoved(const std::vector<int> &sections);
    void notifySectionsRefreshed(const std::vector<int> &sections);
    void notifySectionMovedFrom(int from, int to);
    void notifyDidReloadData();
    // Applies all changes notified by `update` as one table update.
    virtual void notifyBatchUpdate(const std::function<void()> &update, const std::function<void()> &complete = {});
    void notifyWillLoadContent();
    virtual void notifyContentLoadedWithError(const Error &error);
    void notifyPerformBlock(const std::function<void(Object &performer)> &block);

    int numberOfSectionsInTableView(UITableView &) override { return numberOfSections(); }
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 0; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override
    {
        return nullptr;
    }
    QString tableViewTitleForHeaderInSection(UITableView &, int) override { return title_; }

protected:
    // Null for a root data source.
    RZContainerDataSource *container() const { return container_.get(); }
    const QString &ownLoadingState() const;
    void runPendingUpdates();

private:
    friend class RZLoading;
    void finishLoading(const QString &state, const Error &error, const RZLoading::Update &update);
    RZStateMachine &stateMachine();
    void dropLoading();

    QString title_;
    Weak<RZDataSourceDelegate> delegate_;
    Weak<RZContainerDataSource> container_;
    std::unique_ptr<RZStateMachine> stateMachine_; // created on the first load
    std::shared_ptr<RZLoading> loading_;
    Error loadingError_;
    std::vector<RZLoading::Update> pendingUpdates_; // deferred while a placeholder is shown
    Subscription nextLoad_;
};

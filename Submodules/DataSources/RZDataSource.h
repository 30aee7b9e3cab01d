#pragma once

#include "DataSources/RZDataSourceDelegate.h"
#include "DataSources/RZLoadableContentStateMachine.h"
#include "DataSources/RZLoading.h"
#include "Platform/Scrolling/UITableViewDataSource.h"
#include "Platform/Scrolling/UITableViewDelegate.h"

class RZContainerDataSource;

// Some sections of a table: what stands in them, how it is loaded, and what is told when it changes. All places are its
// own: its first section is 0, wherever the table shows it.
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
    // On the next turn of the main thread, once however often it is asked for.
    void setNeedsLoadContent();
    void loadContentWithBlock(const std::function<void(const std::shared_ptr<RZLoading> &)> &block);
    virtual void resetContent();
    virtual QString loadingState() const;
    const Error &loadingError() const { return loadingError_; }
    virtual bool shouldDisplayPlaceholder() const;
    // By its own placeholder or by that of what it is part of.
    virtual bool obscuredByPlaceholder() const;

    // Changes, once they are made
    void notifyItemsInsertedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemsRemovedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemsRefreshedAtIndexPaths(const std::vector<IndexPath> &paths);
    void notifyItemMovedFromIndexPath(const IndexPath &from, const IndexPath &to);
    void notifySectionsInserted(const std::vector<int> &sections);
    void notifySectionsRemoved(const std::vector<int> &sections);
    void notifySectionsRefreshed(const std::vector<int> &sections);
    void notifySectionMovedFrom(int from, int to);
    void notifyDidReloadData();
    // All that the update changes and tells is one change of the table.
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
    // What this is part of, if anything.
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
    std::unique_ptr<RZStateMachine> stateMachine_; // made by the first load
    std::shared_ptr<RZLoading> loading_;
    Error loadingError_;
    std::vector<RZLoading::Update> pendingUpdates_; // until no placeholder is shown any more
    Subscription nextLoad_;
};

/*
 * Gives data sources their loading cycle and their link to a delegate. A load sets the state,
 * tells the delegate and runs a block with a new loading object; finishLoading then records the
 * outcome and queues the content update. Queued updates run as one batch, but only when no
 * placeholder is displayed. The notify methods pass changes to the delegate, which for a nested
 * data source is its container.
 */
#include "DataSources/RZDataSource.h"

#include "DataSources/RZContainerDataSource.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"

RZDataSource::~RZDataSource()
{
    // The loading object is shared with the block and may outlive this data source, so it is
    // marked as no longer current.
    dropLoading();
}

const Fields &RZDataSource::fields() const
{
    static const Fields table =
        Object::fields().with({property("title", &RZDataSource::title, &RZDataSource::setTitle)});
    return table;
}

void RZDataSource::setTitle(const QString &title)
{
    // Only an actual change causes a reload.
    if (change("title", title_, title))
        notifyDidReloadData();
}

void RZDataSource::setDelegate(Weak<RZDataSourceDelegate> delegate)
{
    delegate_ = std::move(delegate);
    // Remembers the delegate as a container if it is one, and null otherwise. Batch and
    // placeholder checks follow this pointer upwards.
    container_ = dynamic_cast<RZContainerDataSource *>(delegate_.get());
}

UITableView *RZDataSource::tableView()
{
    return delegate_ ? delegate_->tableViewForDataSource(*this) : nullptr;
}

// Loading

void RZDataSource::setNeedsLoadContent()
{
    // Posts the load to the main queue instead of calling loadContent directly.
    nextLoad_ = DispatchQueue::main().after(0, [this] { loadContent(); });
}

void RZDataSource::loadContentWithBlock(const std::function<void(const std::shared_ptr<RZLoading> &)> &block)
{
    // The own state is read because loadingState may be overridden to include children. Starting
    // again during a first load still counts as the first, so the state stays at loading, which
    // shows the placeholder; refreshing doesn't.
    const bool isFirst = ownLoadingState() == RZLoadStateInitial || ownLoadingState() == RZLoadStateLoading;
    stateMachine().setCurrentState(isFirst ? RZLoadStateLoading : RZLoadStateRefreshing);
    notifyWillLoadContent();
    // The previous load must lose its current mark before the new one replaces it.
    dropLoading();
    // The local pointer keeps the object alive if the block resets or restarts loading.
    const auto loading = loading_ = std::make_shared<RZLoading>(*this);
    block(loading);
}

void RZDataSource::finishLoading(const QString &state, const Error &error, const RZLoading::Update &update)
{
    // The callbacks below may release the last outside owner.
    const auto keptAlive = weak_from_this().lock();
    // Stored before the state changes, so that code run by the change finds the matching error.
    loadingError_ = error;
    stateMachine().setCurrentState(state);
    if (update)
        pendingUpdates_.push_back(update);
    // With no content, for example, the update stays queued. A later load that ends without a
    // placeholder runs both updates, oldest first.
    if (!shouldDisplayPlaceholder())
        runPendingUpdates();
    notifyContentLoadedWithError(error);
}

void RZDataSource::runPendingUpdates()
{
    if (pendingUpdates_.empty())
        return;
    notifyBatchUpdate([this] {
        // Emptying the queue first means that an update which queues another doesn't alter the
        // vector in use.
        for (const RZLoading::Update &update : std::exchange(pendingUpdates_, {}))
            update(*this);
    });
}

void RZDataSource::resetContent()
{
    dropLoading();
    // Without a state machine the state reads as initial, so the next load counts as a first one.
    stateMachine_.reset();
    loadingError_ = {};
    pendingUpdates_.clear();
}

void RZDataSource::dropLoading()
{
    if (const auto loading = std::exchange(loading_, nullptr))
        loading->isCurrent_ = false;
}

RZStateMachine &RZDataSource::stateMachine()
{
    if (!stateMachine_)
        stateMachine_ = std::make_unique<RZLoadableContentStateMachine>(*this);
    return *stateMachine_;
}

const QString &RZDataSource::ownLoadingState() const
{
    // Reading the state doesn't create the state machine.
    return stateMachine_ ? stateMachine_->currentState() : RZLoadStateInitial;
}

QString RZDataSource::loadingState() const
{
    return ownLoadingState();
}

bool RZDataSource::shouldDisplayPlaceholder() const
{
    // Virtual, so a container decides by the combined state of its children.
    const QString state = loadingState();
    return state == RZLoadStateLoading || state == RZLoadStateNoContent;
}

bool RZDataSource::obscuredByPlaceholder() const
{
    // A placeholder in an enclosing container covers this data source too.
    return shouldDisplayPlaceholder() || (container_ && container_->obscuredByPlaceholder());
}

// Changes

void RZDataSource::notifyItemsInsertedAtIndexPaths(const std::vector<IndexPath> &paths)
{
    if (delegate_)
        delegate_->dataSourceDidInsertItemsAtIndexPaths(*this, paths);
}

void RZDataSource::notifyItemsRemovedAtIndexPaths(const std::vector<IndexPath> &paths)
{
    if (delegate_)
        delegate_->dataSourceDidRemoveItemsAtIndexPaths(*this, paths);
}

void RZDataSource::notifyItemsRefreshedAtIndexPaths(const std::vector<IndexPath> &paths)
{
    if (delegate_)
        delegate_->dataSourceDidRefreshItemsAtIndexPaths(*this, paths);
}

void RZDataSource::notifyItemMovedFromIndexPath(const IndexPath &from, const IndexPath &to)
{
    if (delegate_)
        delegate_->dataSourceDidMoveItemAtIndexPath(*this, from, to);
}

void RZDataSource::notifySectionsInserted(const std::vector<int> &sections)
{
    if (delegate_)
        delegate_->dataSourceDidInsertSections(*this, sections);
}

void RZDataSource::notifySectionsRemoved(const std::vector<int> &sections)
{
    if (delegate_)
        delegate_->dataSourceDidRemoveSections(*this, sections);
}

void RZDataSource::notifySectionsRefreshed(const std::vector<int> &sections)
{
    if (delegate_)
        delegate_->dataSourceDidRefreshSections(*this, sections);
}

void RZDataSource::notifySectionMovedFrom(int from, int to)
{
    if (delegate_)
        delegate_->dataSourceDidMoveSection(*this, from, to);
}

void RZDataSource::notifyDidReloadData()
{
    if (delegate_)
        delegate_->dataSourceDidReloadData(*this);
}

// Unlike the other notifications, this one isn't skipped without a delegate, because update holds
// the actual changes.
void RZDataSource::notifyBatchUpdate(const std::function<void()> &update, const std::function<void()> &complete)
{
    // Without a delegate, fall back to the default implementation.
    RZDataSourceDelegate fallback;
    (delegate_ ? *delegate_.get() : fallback).dataSourcePerformBatchUpdate(*this, update, complete);
}

void RZDataSource::notifyWillLoadContent()
{
    if (delegate_)
        delegate_->dataSourceWillLoadContent(*this);
}

void RZDataSource::notifyContentLoadedWithError(const Error &error)
{
    if (delegate_)
        delegate_->dataSourceDidLoadContentWithError(*this, error);
}

void RZDataSource::notifyPerformBlock(const std::function<void(Object &)> &block)
{
    if (delegate_)
        delegate_->dataSourcePerformBlock(*this, block);
}

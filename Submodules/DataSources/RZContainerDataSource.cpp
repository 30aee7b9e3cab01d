/*
 * Passes table calls down to the child that owns the section and child notifications up to the
 * delegate, converting section numbers on the way. Calls going down use routed, which finds the
 * mapping and hands the child a table in local sections. Notifications going up depend on batches:
 * removals and refreshes are converted at once with the numbers from before the batch, while
 * insertions, reloads and move destinations go through afterInsertion and wait for the new
 * numbers. Deferred work is held by the outermost container that is updating.
 */
#include "DataSources/RZContainerDataSource.h"

#include "Platform/Scrolling/Tables/UITableView.h"

// Overloaded for sections and index paths, as is sectionOf below, so that routed can treat both
// kinds of place with the same expression.
static int localPlace(const RZComposedMapping &mapping, int section)
{
    return mapping.localSectionForGlobalSection(section);
}

static IndexPath localPlace(const RZComposedMapping &mapping, const IndexPath &path)
{
    return mapping.localIndexPathForGlobalIndexPath(path);
}

static int sectionOf(int section)
{
    return section;
}

static int sectionOf(const IndexPath &path)
{
    return path.section;
}

// If no child owns the section, returns the result of an empty data source.
template <class Method, class Place, class... Given>
auto RZContainerDataSource::routed(Method method, UITableView &table, const Place &place, Given &...given)
{
    // The place comes last in the child's method, after the extra arguments. With a child that
    // starts at section 3, a call for section 5 reaches the child as section 2, together with a
    // table that uses the same local numbers. The call through the member pointer is virtual, so
    // the child's own override runs.
    if (RZComposedMapping *mapping = mappingForSection(sectionOf(place)))
        return (mapping->dataSource().get()->*method)(mapping->wrapped(table), given..., localPlace(*mapping, place));
    // Created on first use and then kept. It receives the original table and the unconverted
    // place, as there is no mapping to convert them with.
    static RZDataSource fallback;
    return (fallback.*method)(table, given..., place);
}

std::shared_ptr<Object> RZContainerDataSource::itemAtIndexPath(const IndexPath &path)
{
    const RZComposedMapping *mapping = mappingForIndexPath(path);
    return mapping ? mapping->dataSource()->itemAtIndexPath(mapping->localIndexPathForGlobalIndexPath(path)) : nullptr;
}

// The result follows the order of the children, and an item held by several children gives paths
// for each of them.
std::vector<IndexPath> RZContainerDataSource::indexPathsForItem(const Object &item)
{
    std::vector<IndexPath> found;
    for (const auto &source : dataSources_) {
        // A child without a mapping, such as one added during the current batch, is skipped
        // because its sections have no global numbers yet.
        if (const RZComposedMapping *mapping = mappingForDataSource(*source))
            std::ranges::copy(mapping->globalIndexPathsForLocalIndexPaths(source->indexPathsForItem(item)),
                              std::back_inserter(found));
    }
    return found;
}

void RZContainerDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    RZDataSource::registerReusableViewsWithTableView(table);
    // Children get the container's own table here. No section number is involved, so no mapping is
    // needed, and hidden children register their views too.
    for (const auto &source : dataSources_)
        source->registerReusableViewsWithTableView(table);
}

// Loading. A child may add or remove data sources during the call.

void RZContainerDataSource::loadContent()
{
    // The loop runs over a copy because a change to dataSources_ would invalidate its iterators.
    // The copy also keeps a removed child alive until the loop ends, and a child added meanwhile
    // is not loaded by this loop.
    for (const auto &source : std::vector(dataSources_))
        source->loadContent();
}

void RZContainerDataSource::resetContent()
{
    RZDataSource::resetContent();
    for (const auto &source : std::vector(dataSources_))
        source->resetContent();
}

QString RZContainerDataSource::loadingState() const
{
    // The container's own state takes part beside those of its children, so loads started on the
    // container itself count as well.
    QStringList states = {ownLoadingState()};
    for (const auto &source : dataSources_)
        states.append(source->loadingState());
    // The order of this list sets the priority. With one child loaded, one in error and the rest
    // initial, the result is the error state.
    for (const QString &state :
         {RZLoadStateLoading, RZLoadStateRefreshing, RZLoadStateError, RZLoadStateNoContent, RZLoadStateLoaded}) {
        if (states.contains(state))
            return state;
    }
    return RZLoadStateInitial;
}

// Batches

bool RZContainerDataSource::isUpdating() const
{
    // The question goes up through the enclosing containers, so a batch in the outermost one also
    // freezes the mappings of the containers nested in it.
    return updates_ > 0 || (container() && container()->isUpdating());
}

void RZContainerDataSource::afterInsertion(std::function<void()> work)
{
    if (!isUpdating()) {
        // The mappings have to be refreshed first, because the work reads its section numbers from
        // them.
        placeDataSources();
        work();
        return;
    }
    // The work goes through afterInsertion again when its turn comes, which refreshes this
    // container's mappings just before it runs. The weak reference drops the work if the container
    // is gone by then, which is why callers can capture this.
    std::function<void()> later = [self = Weak<RZContainerDataSource>(this), work = std::move(work)] {
        if (self)
            self->afterInsertion(work);
    };
    // A container above that is still updating takes the work, and may hand it further up in the
    // same way. Queued here instead, it would be stuck, since this container's batch may end while
    // the outer one is still open.
    if (container() && container()->isUpdating())
        container()->afterInsertion(std::move(later));
    else
        waiting_.push_back(std::move(later));
}

void RZContainerDataSource::notifyBatchUpdate(const std::function<void()> &update,
                                              const std::function<void()> &complete)
{
    // The wrapped update travels up through the delegate. If that is a container, it wraps the
    // update again, so the outer count is raised before the inner one and lowered after it.
    RZDataSource::notifyBatchUpdate(
        [this, update] {
            ++updates_;
            update();
            --updates_;
            // With an inner batch inside an outer one, the inner count reaches 0 first, but
            // isUpdating is still true through the container. Only the outer level then runs the
            // waiting work. This happens inside the update function, so the resulting
            // notifications still belong to the batch.
            if (!isUpdating()) {
                // The list is emptied before the loop, so work that queues more work doesn't
                // change the vector being iterated.
                for (const auto &work : std::exchange(waiting_, {}))
                    work();
            }
        },
        complete);
}

// Table data source and delegate

int RZContainerDataSource::tableViewNumberOfRowsInSection(UITableView &table, int section)
{
    // This and the following methods differ only in the child method they name; routed does the
    // lookup and the conversion.
    return routed(&RZDataSource::tableViewNumberOfRowsInSection, table, section);
}

std::shared_ptr<UITableViewCell> RZContainerDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                       const IndexPath &path)
{
    return routed(&RZDataSource::tableViewCellForRowAtIndexPath, table, path);
}

QString RZContainerDataSource::tableViewTitleForHeaderInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewTitleForHeaderInSection, table, section);
}

QString RZContainerDataSource::tableViewTitleForFooterInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewTitleForFooterInSection, table, section);
}

bool RZContainerDataSource::tableViewCanEditRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return routed(&RZDataSource::tableViewCanEditRowAtIndexPath, table, path);
}

void RZContainerDataSource::tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle style,
                                                        const IndexPath &path)
{
    // The path is given before the style because routed takes the place right after the table. The
    // child still receives the style first.
    routed(&RZDataSource::tableViewCommitEditingStyle, table, path, style);
}

double RZContainerDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return routed(&RZDataSource::tableViewHeightForRowAtIndexPath, table, path);
}

double RZContainerDataSource::tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return routed(&RZDataSource::tableViewEstimatedHeightForRowAtIndexPath, table, path);
}

double RZContainerDataSource::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewHeightForHeaderInSection, table, section);
}

double RZContainerDataSource::tableViewHeightForFooterInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewHeightForFooterInSection, table, section);
}

std::shared_ptr<UIView> RZContainerDataSource::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewViewForHeaderInSection, table, section);
}

std::shared_ptr<UIView> RZContainerDataSource::tableViewViewForFooterInSection(UITableView &table, int section)
{
    return routed(&RZDataSource::tableViewViewForFooterInSection, table, section);
}

void RZContainerDataSource::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path)
{
    // Passed by reference through routed, so the child gets this very cell and not a copy.
    routed(&RZDataSource::tableViewWillDisplayCell, table, path, cell);
}

void RZContainerDataSource::tableViewDidEndDisplayingCell(UITableView &table, UITableViewCell &cell,
                                                          const IndexPath &path)
{
    routed(&RZDataSource::tableViewDidEndDisplayingCell, table, path, cell);
}

void RZContainerDataSource::tableViewWillDisplayHeaderView(UITableView &table, UIView &view, int section)
{
    routed(&RZDataSource::tableViewWillDisplayHeaderView, table, section, view);
}

void RZContainerDataSource::tableViewWillDisplayFooterView(UITableView &table, UIView &view, int section)
{
    routed(&RZDataSource::tableViewWillDisplayFooterView, table, section, view);
}

void RZContainerDataSource::tableViewDidEndDisplayingHeaderView(UITableView &table, UIView &view, int section)
{
    routed(&RZDataSource::tableViewDidEndDisplayingHeaderView, table, section, view);
}

void RZContainerDataSource::tableViewDidEndDisplayingFooterView(UITableView &table, UIView &view, int section)
{
    routed(&RZDataSource::tableViewDidEndDisplayingFooterView, table, section, view);
}

bool RZContainerDataSource::tableViewShouldHighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return routed(&RZDataSource::tableViewShouldHighlightRowAtIndexPath, table, path);
}

void RZContainerDataSource::tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    routed(&RZDataSource::tableViewDidHighlightRowAtIndexPath, table, path);
}

void RZContainerDataSource::tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    routed(&RZDataSource::tableViewDidUnhighlightRowAtIndexPath, table, path);
}

IndexPath RZContainerDataSource::tableViewWillSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The child answers in its own sections, so the answer has to be converted back. If the child
    // starts at section 3, its answer of section 2 becomes section 5. An invalid answer stays
    // invalid, and an answer from the fallback needs no conversion.
    const IndexPath chosen = routed(&RZDataSource::tableViewWillSelectRowAtIndexPath, table, path);
    const RZComposedMapping *mapping = mappingForIndexPath(path);
    return mapping ? mapping->globalIndexPathForLocalIndexPath(chosen) : chosen;
}

void RZContainerDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    routed(&RZDataSource::tableViewDidSelectRowAtIndexPath, table, path);
}

IndexPath RZContainerDataSource::tableViewWillDeselectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The answer is in the child's sections, as for selection, and is converted back in the same
    // way.
    const IndexPath chosen = routed(&RZDataSource::tableViewWillDeselectRowAtIndexPath, table, path);
    const RZComposedMapping *mapping = mappingForIndexPath(path);
    return mapping ? mapping->globalIndexPathForLocalIndexPath(chosen) : chosen;
}

void RZContainerDataSource::tableViewDidDeselectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    routed(&RZDataSource::tableViewDidDeselectRowAtIndexPath, table, path);
}

void RZContainerDataSource::tableViewAccessoryButtonTappedForRowWithIndexPath(UITableView &table, const IndexPath &path)
{
    routed(&RZDataSource::tableViewAccessoryButtonTappedForRowWithIndexPath, table, path);
}

UITableViewCellEditingStyle RZContainerDataSource::tableViewEditingStyleForRowAtIndexPath(UITableView &table,
                                                                                          const IndexPath &path)
{
    return routed(&RZDataSource::tableViewEditingStyleForRowAtIndexPath, table, path);
}

QString RZContainerDataSource::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &table,
                                                                                          const IndexPath &path)
{
    return routed(&RZDataSource::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath, table, path);
}

// Child notifications. Those from a hidden child are ignored.

void RZContainerDataSource::afterInsertion(RZDataSource &source, std::function<void(const RZComposedMapping &)> notify)
{
    // Checked now for a child that is already hidden, and again when the work runs, since the
    // batch may remove the child in between.
    if (!mappingForDataSource(source))
        return;
    afterInsertion([this, source = Weak<RZDataSource>(&source), notify = std::move(notify)] {
        if (const RZComposedMapping *mapping = source ? mappingForDataSource(*source.get()) : nullptr)
            notify(*mapping);
    });
}

void RZContainerDataSource::dataSourceDidInsertItemsAtIndexPaths(RZDataSource &source,
                                                                 const std::vector<IndexPath> &paths)
{
    // Inserted rows are counted in the state after the batch. If two sections are added above a
    // child that started at 3, its new rows in local section 0 are reported in section 5. The
    // paths are captured by value because the caller's vector may be gone by then.
    afterInsertion(source, [this, paths](const RZComposedMapping &mapping) {
        notifyItemsInsertedAtIndexPaths(mapping.globalIndexPathsForLocalIndexPaths(paths));
    });
}

void RZContainerDataSource::dataSourceDidRemoveItemsAtIndexPaths(RZDataSource &source,
                                                                 const std::vector<IndexPath> &paths)
{
    // Removed rows are counted in the state before the batch, which the frozen mappings still
    // describe, so this must not be deferred.
    if (const RZComposedMapping *mapping = mappingForDataSource(source))
        notifyItemsRemovedAtIndexPaths(mapping->globalIndexPathsForLocalIndexPaths(paths));
}

void RZContainerDataSource::dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &source,
                                                                  const std::vector<IndexPath> &paths)
{
    // Refreshed rows use the numbers from before the batch too, like removed ones.
    if (const RZComposedMapping *mapping = mappingForDataSource(source))
        notifyItemsRefreshedAtIndexPaths(mapping->globalIndexPathsForLocalIndexPaths(paths));
}

void RZContainerDataSource::dataSourceDidMoveItemAtIndexPath(RZDataSource &source, const IndexPath &from,
                                                             const IndexPath &to)
{
    // The destination is wrapped in a function because it can't be converted until the new numbers
    // are known.
    moved(source, from, [to] { return to; });
}

void RZContainerDataSource::dataSourceDidMoveSection(RZDataSource &source, int from, int to)
{
    // A section move travels as index paths without a row, so that both kinds of move share the
    // same code.
    moved(source, {from}, [to] { return IndexPath{to}; });
}

// The source index path is mapped now, up to the root; the destination only after the batch ends.
void RZContainerDataSource::moved(RZDataSource &source, const IndexPath &from, const std::function<IndexPath()> &to)
{
    const RZComposedMapping *mapping = mappingForDataSource(source);
    if (!mapping)
        return;
    // For a child at 2 in a container that itself starts at 10, local section 1 becomes 3 here and
    // 13 one level up.
    const IndexPath before = mapping->globalIndexPathForLocalIndexPath(from);
    // Each level wraps the function it was given, so the call at the root first asks the innermost
    // level and then adds the offsets outwards. The references are weak because the batch may
    // remove a child or a container before that call.
    const auto now = [self = Weak<RZContainerDataSource>(this), source = Weak<RZDataSource>(&source), to] {
        const RZComposedMapping *mapping = self && source ? self->mappingForDataSource(*source.get()) : nullptr;
        return mapping ? mapping->globalIndexPathForLocalIndexPath(to()) : IndexPath();
    };
    // Handing the move up before any waiting lets the levels above convert the source path while
    // their mappings are still the old ones.
    if (container()) {
        container()->moved(*this, before, now);
        return;
    }
    afterInsertion([this, before, now] {
        // A missing row marks a section move.
        if (before.row < 0)
            notifySectionMovedFrom(before.section, now().section);
        else
            notifyItemMovedFromIndexPath(before, now());
    });
}

void RZContainerDataSource::dataSourceDidInsertSections(RZDataSource &source, const std::vector<int> &sections)
{
    // Like inserted rows, inserted sections are numbered as they stand after the batch.
    afterInsertion(source, [this, sections](const RZComposedMapping &mapping) {
        notifySectionsInserted(mapping.globalSectionsForLocalSections(sections));
    });
}

void RZContainerDataSource::dataSourceDidRemoveSections(RZDataSource &source, const std::vector<int> &sections)
{
    // Converted at once, while the mapping still has the position from before the batch.
    if (const RZComposedMapping *mapping = mappingForDataSource(source))
        notifySectionsRemoved(mapping->globalSectionsForLocalSections(sections));
}

void RZContainerDataSource::dataSourceDidRefreshSections(RZDataSource &source, const std::vector<int> &sections)
{
    if (const RZComposedMapping *mapping = mappingForDataSource(source))
        notifySectionsRefreshed(mapping->globalSectionsForLocalSections(sections));
}

void RZContainerDataSource::dataSourceDidReloadData(RZDataSource &source)
{
    // The mapping itself isn't used, but going through afterInsertion refreshes the section counts
    // before the reload is reported, and drops the reload if the child is hidden.
    afterInsertion(source, [this](const RZComposedMapping &) { notifyDidReloadData(); });
}

void RZContainerDataSource::dataSourcePerformBatchUpdate(RZDataSource &, const std::function<void()> &update,
                                                         const std::function<void()> &complete)
{
    // The child's batch becomes a batch of this container as well, which freezes the mappings here
    // while the child changes its content.
    notifyBatchUpdate(update, complete);
}

void RZContainerDataSource::dataSourceWillLoadContent(RZDataSource &)
{
    notifyWillLoadContent();
}

void RZContainerDataSource::dataSourceDidLoadContentWithError(RZDataSource &, const Error &error)
{
    // The child's new state can change the combined loading state and so end the placeholder.
    // Updates that this container held back because of it can then run, before the load is
    // reported further up.
    if (!shouldDisplayPlaceholder())
        runPendingUpdates();
    notifyContentLoadedWithError(error);
}

UITableView *RZContainerDataSource::tableViewForDataSource(RZDataSource &source)
{
    // tableView asks this container's own delegate, so in nested containers each level adds its
    // wrapper, and the child sees a table in its local sections. The result is null if the child
    // is hidden or no table is attached.
    RZComposedMapping *mapping = mappingForDataSource(source);
    UITableView *table = mapping ? tableView() : nullptr;
    return table ? &mapping->wrapped(*table) : nullptr;
}

void RZContainerDataSource::dataSourcePerformBlock(RZDataSource &, const std::function<void(Object &)> &block)
{
    notifyPerformBlock(block);
}

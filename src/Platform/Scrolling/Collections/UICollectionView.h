/*
 * Declares a list whose items are positioned by a separate layout object and whose views come from
 * a data source. Queries such as cellForItemAtIndexPath bring the content up to date before they
 * answer, so they can call back into the data source and the layout. Changes are collected in
 * changes_ while updates_ is above zero and applied together when the outermost batch ends. Until
 * then items_ holds the old counts, against which the changes are checked.
 */
#pragma once

#include "Platform/Scrolling/Collections/CollectionMoves.h"
#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegate.h"
#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"
#include "Platform/Scrolling/ListView.h"
#include "Platform/Scrolling/ReusableViews.h"

#include <map>

// One bit per position, so a vertical and a horizontal one can be combined: ScrollTop with
// ScrollLeft is 1 + 8 = 9. Start, centre and end of an axis must stay on consecutive bits, because
// scrollToItemAtIndexPath derives the end bit by shifting the centre one.
enum UICollectionViewScrollPosition : unsigned {
    ScrollNone = 0,
    ScrollTop = 1 << 0,
    ScrollCenteredVertically = 1 << 1,
    ScrollBottom = 1 << 2,
    ScrollLeft = 1 << 3,
    ScrollCenteredHorizontally = 1 << 4,
    ScrollRight = 1 << 5,
};

// Items in sections, positioned by a layout. Only visible items have views.
class UICollectionView : public ListView
{
public:
    // Shares ownership of the layout, which must not be null, and makes itself the layout's
    // collection view.
    UICollectionView(const QRectF &frame, std::shared_ptr<UICollectionViewLayout> collectionViewLayout);
    ~UICollectionView() override;

    UICollectionViewDataSource *dataSource() const { return dataSource_.get(); }
    // Held weakly, so the caller must keep the data source alive. Setting it causes a full reload.
    void setDataSource(Weak<UICollectionViewDataSource> dataSource);
    UICollectionViewDelegate *delegate() const { return delegate_.get(); }
    void setDelegate(Weak<UICollectionViewDelegate> delegate);
    const std::shared_ptr<UICollectionViewLayout> &collectionViewLayout() const { return layout_; }

    // Reuse
    template <std::derived_from<UICollectionViewCell> Cell>
    void registerClassForCellWithReuseIdentifier(const QString &identifier)
    {
        // The class must be default constructible; use registerCellWithReuseIdentifier for cells
        // that need arguments.
        registerCellWithReuseIdentifier(identifier, [] { return std::make_shared<Cell>(); });
    }
    void registerCellWithReuseIdentifier(const QString &identifier,
                                         std::function<std::shared_ptr<UICollectionViewCell>()> make);
    // The same identifier can be registered for several kinds, since the kind is part of the key.
    // Cells use the identifier alone.
    template <std::derived_from<UICollectionReusableView> View>
    void registerClassForSupplementaryViewOfKind(const QString &kind, const QString &identifier)
    {
        reusable_.setMaker(kind + identifier, [] { return std::make_shared<View>(); });
    }
    // Returns null, with a logged warning, if nothing is registered for the identifier. The path
    // isn't used here but is available to overrides.
    virtual std::shared_ptr<UICollectionViewCell> dequeueReusableCellWithReuseIdentifier(const QString &identifier,
                                                                                         const IndexPath &path);
    // Goes through the virtual method above, so overrides apply here too. The result is null if
    // the registered cell is of another class.
    template <std::derived_from<UICollectionViewCell> Cell>
    std::shared_ptr<Cell> dequeueReusableCellWithReuseIdentifier(const QString &identifier, const IndexPath &path)
    {
        return std::dynamic_pointer_cast<Cell>(dequeueReusableCellWithReuseIdentifier(identifier, path));
    }
    template <std::derived_from<UICollectionReusableView> View = UICollectionReusableView>
    std::shared_ptr<View> dequeueReusableSupplementaryViewOfKind(const QString &kind, const QString &identifier,
                                                                 const IndexPath &)
    {
        return std::dynamic_pointer_cast<View>(dequeue(kind, identifier));
    }

    // Asks the data source if the counts are out of date, and otherwise answers from the stored
    // ones.
    int numberOfSections();
    // Gives 0 for a section that doesn't exist.
    int numberOfItemsInSection(int section);
    // Works for off-screen items too, because it asks the layout and needs no view.
    std::shared_ptr<UICollectionViewLayoutAttributes> layoutAttributesForItemAtIndexPath(const IndexPath &path);
    IndexPath indexPathForItemAtPoint(const QPointF &point);
    // Gives an empty path for a cell that isn't in use at the moment. It searches all shown views
    // and doesn't trigger a layout.
    IndexPath indexPathForCell(const UICollectionViewCell &cell) const;

    // Visible elements. These return null for off-screen ones.
    std::shared_ptr<UICollectionViewCell> cellForItemAtIndexPath(const IndexPath &path);
    std::vector<std::shared_ptr<UICollectionViewCell>> visibleCells();
    std::vector<IndexPath> indexPathsForVisibleItems();
    std::shared_ptr<UICollectionReusableView> supplementaryViewForElementKind(const QString &kind,
                                                                              const IndexPath &path);
    // With ScrollNone this scrolls just far enough to reveal the item. The target is clamped and
    // does nothing if the layout has no attributes for the path.
    void scrollToItemAtIndexPath(const IndexPath &path, unsigned position, bool animated);

    // Selection. Programmatic changes don't call the delegate.
    std::vector<IndexPath> indexPathsForSelectedItems() const { return {selected().begin(), selected().end()}; }
    // Here ScrollNone means no scrolling at all, unlike in scrollToItemAtIndexPath. A path that
    // doesn't exist selects nothing.
    void selectItemAtIndexPath(const IndexPath &path, bool animated, unsigned position);
    void deselectItemAtIndexPath(const IndexPath &path, bool animated);

    // Updates. Call these after changing the data source. Calls within performBatchUpdates form one update, and the
    // data may change inside the block. Updates that don't match the data source are logged and cause a full reload.
    void reloadData() override;
    void performBatchUpdates(const std::function<void()> &updates, std::function<void(bool finished)> completion = {});
    void insertItemsAtIndexPaths(const std::vector<IndexPath> &paths) { note(ListChange::Kind::Insert, paths); }
    void deleteItemsAtIndexPaths(const std::vector<IndexPath> &paths) { note(ListChange::Kind::Delete, paths); }
    void reloadItemsAtIndexPaths(const std::vector<IndexPath> &paths) { note(ListChange::Kind::Reload, paths); }
    void moveItemAtIndexPath(const IndexPath &from, const IndexPath &to);
    // Section changes travel through the same list as item changes, as paths that name only a
    // section.
    void insertSections(const std::vector<int> &sections) { note(ListChange::Kind::Insert, pathsOfSections(sections)); }
    void deleteSections(const std::vector<int> &sections) { note(ListChange::Kind::Delete, pathsOfSections(sections)); }
    void reloadSections(const std::vector<int> &sections) { note(ListChange::Kind::Reload, pathsOfSections(sections)); }
    void moveSection(int from, int to) { moveItemAtIndexPath({from}, {to}); }

    // Both setters are overridden to let the layout decide, before the change, whether the new
    // bounds invalidate it.
    void setFrame(const QRectF &frame) override;
    void setBounds(const QRectF &bounds) override;

protected:
    void showContent() override;
    IndexPath pathOf(const UIView &cell) const override;
    bool mayHighlight(const IndexPath &path) override;
    void didHighlight(const IndexPath &path, bool highlighted) override;
    IndexPath willSelect(const IndexPath &path, bool selected) override;
    void didSelect(const IndexPath &path, bool selected) override;
    void showSelected(const IndexPath &path, bool selected, bool animated) override;

private:
    friend class UICollectionViewCell;
    friend class UICollectionViewLayout;
    using Attributes = std::shared_ptr<UICollectionViewLayoutAttributes>;
    using View = std::shared_ptr<UICollectionReusableView>;
    // A view that is animating out.
    struct Leaving
    {
        // No longer in shown_, but still a subview until discard removes it.
        View view;
        // Where the view animates to; null leaves it in place.
        Attributes end;
    };

    UICollectionViewDelegate &delegateOrDefault() const;
    std::vector<int> countItems();
    void invalidateLayout();
    void invalidateForBounds(const QRectF &bounds);
    // Must run before the layout is asked for attributes. It does nothing if counts and layout are
    // up to date.
    void prepare();
    UICollectionViewElements visibleElements();

    View viewFor(const UICollectionElement &element);
    View makeView(const UICollectionElement &element);
    View shownView(const UICollectionElement &element);
    View dequeue(const QString &kind, const QString &identifier);
    // Applies only what differs from the last attributes, and announces the view to the delegate
    // the first time.
    void place(const View &view, const UICollectionViewLayoutAttributes &attributes);
    void putInOrder(const View &view, int zIndex);
    void notifyDisplay(const UICollectionElement &element, const View &view, bool begins);
    // Takes a view off the screen and offers it for reuse, unless shown_ still holds it.
    void discard(const View &view);

    void note(ListChange::Kind kind, const std::vector<IndexPath> &paths);
    void beginMoves();
    void apply(const std::vector<ListChange> &changes, std::function<void(bool)> completion);
    void moveToNewPlaces(std::vector<Leaving> leaving, std::function<void(bool)> completion);

    std::shared_ptr<UICollectionViewLayout> layout_;
    Weak<UICollectionViewDataSource> dataSource_;
    Weak<UICollectionViewDelegate> delegate_;
    ReusableViews<UICollectionReusableView> reusable_; // by kind and identifier

    // Out of date while needsCounts_ is set, so read it through numberOfSections or
    // numberOfItemsInSection.
    std::vector<int> items_; // item count per section
    // May contain null for elements that got no view, and an off-screen view that holds the first
    // responder.
    std::map<UICollectionElement, View> shown_;
    bool needsCounts_ = true;
    // Separate from needsCounts_, because a change of bounds needs a new layout but no new counts.
    bool needsPrepare_ = true;
    double screenScale_; // as of the last layout

    int updates_ = 0; // nesting depth of batch updates
    std::vector<ListChange> changes_;
    // Begun by the outermost batch before the data changes, and given the old-to-new mapping in
    // apply.
    CollectionMoves moves_;
};

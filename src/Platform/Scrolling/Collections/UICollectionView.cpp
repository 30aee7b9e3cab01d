/*
 * Keeps a map from layout elements to views and fills it on demand. In a layout pass, prepare
 * refreshes the item counts and the layout, then showContent matches the elements within the
 * bounds with views, makes the ones it lacks and recycles the rest. A batch update records old
 * positions, collects changes, and lets apply compare old and new counts, rekey the map and pass
 * the views to moveToNewPlaces for animation. These paths share the attributes_ of a view: place
 * sets them and discard clears them, so null marks a view that isn't on display.
 */
#include "Platform/Scrolling/Collections/UICollectionView.h"

#include "Platform/Scrolling/CellContents.h"
#include "Platform/Scrolling/ListMapping.h"
#include "Platform/Views/UIScreen.h"

UICollectionView::UICollectionView(const QRectF &frame, std::shared_ptr<UICollectionViewLayout> layout)
    : ListView(frame), layout_(std::move(layout)), screenScale_(UIScreen::main().scale())
{
    layout_->collectionView_ = this;
}

UICollectionView::~UICollectionView() = default;

// Reloading drops the views, counts and selection that belong to the previous source.
void UICollectionView::setDataSource(Weak<UICollectionViewDataSource> dataSource)
{
    dataSource_ = std::move(dataSource);
    reloadData();
}

void UICollectionView::setDelegate(Weak<UICollectionViewDelegate> delegate)
{
    // The base class gets a copy first, because the next line moves the pointer away.
    UIScrollView::setDelegate(delegate);
    delegate_ = std::move(delegate);
    layout_->invalidateLayout();
}

// The delegate, or a default implementation if there is none.
UICollectionViewDelegate &UICollectionView::delegateOrDefault() const
{
    static UICollectionViewDelegate standard;
    return delegate_ ? *delegate_.get() : standard;
}

// Reuse

void UICollectionView::registerCellWithReuseIdentifier(const QString &identifier,
                                                       std::function<std::shared_ptr<UICollectionViewCell>()> make)
{
    reusable_.setMaker(identifier, std::move(make));
}

std::shared_ptr<UICollectionViewCell>
UICollectionView::dequeueReusableCellWithReuseIdentifier(const QString &identifier, const IndexPath &)
{
    return std::dynamic_pointer_cast<UICollectionViewCell>(dequeue({}, identifier));
}

UICollectionView::View UICollectionView::dequeue(const QString &kind, const QString &identifier)
{
    // The key joins kind and identifier, and cells pass an empty kind. It has to match the key
    // that discard builds, or recycled views would not be found again.
    const View view = reusable_.take(kind + identifier);
    if (view)
        view->reuseIdentifier_ = identifier;
    else
        qWarning("No class is registered for the reuse identifier %s.", qPrintable(identifier));
    return view;
}

// Layout

std::vector<int> UICollectionView::countItems()
{
    // Without a data source the list is empty, which means zero sections. The result is returned
    // rather than stored, so that apply can still compare it with the old items_.
    std::vector<int> items(dataSource_ ? size_t(dataSource_->numberOfSectionsInCollectionView(*this)) : 0);
    for (size_t section = 0; section < items.size(); ++section)
        items[section] = dataSource_->collectionViewNumberOfItemsInSection(*this, int(section));
    return items;
}

int UICollectionView::numberOfSections()
{
    // The flag is cleared before counting, so a data source that asks for the counts from its own
    // callbacks gets the old items_ instead of starting another count.
    if (std::exchange(needsCounts_, false))
        items_ = countItems();
    return int(items_.size());
}

int UICollectionView::numberOfItemsInSection(int section)
{
    return section >= 0 && section < numberOfSections() ? items_[size_t(section)] : 0;
}

void UICollectionView::invalidateLayout()
{
    // While moves_ reports an update the counts are left alone, because apply stores the new ones
    // itself. Otherwise any invalidation also makes the next reader count again.
    needsCounts_ = needsCounts_ || !moves_.isUpdate();
    needsPrepare_ = true;
    setNeedsLayout();
}

void UICollectionView::invalidateForBounds(const QRectF &bounds)
{
    // Callers run this before the base setter, while bounds() still holds the old value;
    // afterwards both would be equal and the layout would not be asked. The item counts stay
    // valid, since scrolling or resizing doesn't change the data.
    if (bounds == this->bounds() || !layout_->shouldInvalidateLayoutForBoundsChange(bounds))
        return;
    needsPrepare_ = true;
    setNeedsLayout();
}

void UICollectionView::setFrame(const QRectF &frame)
{
    // The predicted bounds combine the current scroll position with the new size.
    invalidateForBounds({bounds().topLeft(), frame.size()});
    UIScrollView::setFrame(frame);
}

void UICollectionView::setBounds(const QRectF &bounds)
{
    invalidateForBounds(bounds);
    UIScrollView::setBounds(bounds);
}

void UICollectionView::prepare()
{
    // Called for its side effect: the counts must be fresh before the layout prepares from them.
    // The flag below is cleared before prepareLayout runs, so a nested call to prepare returns at
    // once instead of recursing.
    numberOfSections();
    if (!std::exchange(needsPrepare_, false))
        return;
    showing([this] { layout_->prepareLayout(); });
    setContentSize(layout_->collectionViewContentSize());
}

UICollectionViewElements UICollectionView::visibleElements()
{
    prepare();
    return layout_->layoutAttributesForElementsInRect(bounds());
}

// Visible elements

void UICollectionView::showContent()
{
    if (const double scale = UIScreen::main().scale(); std::exchange(screenScale_, scale) != scale)
        layout_->invalidateLayout(); // the texts in the cells have other sizes
    const UICollectionViewElements elements = visibleElements();
    // Views still needed are moved back from here into shown_, where viewFor finds them. Whatever
    // remains at the end has left the visible area.
    std::map<UICollectionElement, View> before = std::exchange(shown_, {});
    for (const auto &attributes : elements) {
        if (isOutdated())
            break;
        if (auto kept = before.extract(attributes->element()))
            shown_.insert(std::move(kept));
        if (const View view = viewFor(attributes->element()))
            place(view, *attributes);
    }
    // A view that holds the first responder stays in shown_ although it is off-screen, so
    // scrolling doesn't interrupt typing. For the others the delegate is told first, because
    // discard clears the attributes that notifyDisplay requires.
    for (const auto &[element, view] : before) {
        if (view && holdsFirstResponder(*view)) {
            shown_.emplace(element, view);
            continue;
        }
        notifyDisplay(element, view, false);
        discard(view);
    }
}

UICollectionView::View UICollectionView::viewFor(const UICollectionElement &element)
{
    // The entry exists even if makeView returns null. Such a null entry keeps the data source from
    // being asked again on each pass while the element stays visible, so callers must check the
    // result.
    const auto [place, isNew] = shown_.try_emplace(element);
    if (isNew)
        place->second = makeView(element);
    return place->second;
}

UICollectionView::View UICollectionView::makeView(const UICollectionElement &element)
{
    // Decoration views come from the layout, so they are made even without a data source.
    if (element.category == UICollectionElementCategory::DecorationView)
        return layout_->makeDecorationView(element.kind);
    if (!dataSource_)
        return nullptr;
    if (element.category == UICollectionElementCategory::SupplementaryView)
        return dataSource_->collectionViewViewForSupplementaryElementOfKind(*this, element.kind, element.path);
    const auto cell = dataSource_->collectionViewCellForItemAtIndexPath(*this, element.path);
    // A recycled cell may carry the state of its previous item, so the selection is set from the
    // list's own record.
    if (cell)
        cell->setSelected(selected().contains(element.path));
    else
        qWarning("The data source has no cell for item %d of section %d.", element.path.item(), element.path.section);
    return cell;
}

void UICollectionView::place(const View &view, const UICollectionViewLayoutAttributes &attributes)
{
    // This pointer also keeps the old attributes alive for the comparisons below, after the view
    // has received its new copy. It is null when the view is being shown for the first time.
    const Attributes before = view->attributes_;
    if (before && before->isEqual(attributes))
        return;
    view->attributes_ = attributes.copy();
    // Only apply attributes that differ from the defaults, so that the view's own settings are kept.
    static const UICollectionViewLayoutAttributes plain;
    const UICollectionViewLayoutAttributes &last = before ? *before : plain;
    if (attributes.transform() != last.transform())
        view->setTransform(attributes.transform());
    if (attributes.alpha() != last.alpha())
        view->setAlpha(attributes.alpha());
    if (attributes.isHidden() != last.isHidden())
        view->setHidden(attributes.isHidden());
    // Only the size is set here; the origin is kept because the view may use it as its own scroll
    // position.
    if (view->bounds().size() != attributes.size())
        view->setBounds({view->bounds().topLeft(), attributes.size()});
    view->setCenter(attributes.center());
    // A new view needs inserting in any case, even when its zIndex equals the default.
    if (!before || attributes.zIndex() != last.zIndex())
        putInOrder(view, attributes.zIndex());
    // The view applies its attributes before the delegate hears that it will be displayed, so the
    // delegate has the last word on its appearance.
    view->applyLayoutAttributes(attributes);
    if (!before)
        notifyDisplay(attributes.element(), view, true);
}

void UICollectionView::putInOrder(const View &view, int zIndex)
{
    const auto isAbove = [&](const std::shared_ptr<UIView> &other) {
        const auto *element = dynamic_cast<const UICollectionReusableView *>(other.get());
        return element && element != view.get() && element->attributes_ && element->attributes_->zIndex() > zIndex;
    };
    // The view goes just below the first element with a higher zIndex, and on top if there is
    // none. With subviews at 0, 0 and 5, a new view at 1 is inserted at index 2. Subviews that
    // aren't collection elements are skipped in the search.
    const auto above = std::ranges::find_if(subviews(), isAbove);
    insertSubview(view, size_t(above - subviews().begin()));
}

void UICollectionView::notifyDisplay(const UICollectionElement &element, const View &view, bool begins)
{
    // A view without attributes was not announced as displayed, so its end isn't reported either.
    // Decoration views match neither branch below and are not reported at all.
    if (!view || !view->attributes_)
        return;
    UICollectionViewDelegate &delegate = delegateOrDefault();
    if (element.category == UICollectionElementCategory::Cell) {
        auto &cell = static_cast<UICollectionViewCell &>(*view);
        begins ? delegate.collectionViewWillDisplayCell(*this, cell, element.path)
               : delegate.collectionViewDidEndDisplayingCell(*this, cell, element.path);
    } else if (element.category == UICollectionElementCategory::SupplementaryView) {
        begins ? delegate.collectionViewWillDisplaySupplementaryView(*this, *view, element.kind, element.path)
               : delegate.collectionViewDidEndDisplayingSupplementaryView(*this, *view, element.kind, element.path);
    }
}

void UICollectionView::discard(const View &view)
{
    // The same view may already serve another element, in which case it must stay in place and out
    // of the reuse pool.
    const bool isShown = std::ranges::any_of(shown_, [&](const auto &one) { return one.second == view; });
    if (!view || isShown)
        return;
    // Clearing the attributes makes a second discard of the same view return here.
    const Attributes attributes = std::exchange(view->attributes_, nullptr);
    if (!attributes)
        return;
    // These properties go back to their defaults because place compares the first attributes of a
    // reused view with the defaults. A leftover alpha of 0.5 would otherwise survive when the next
    // item wants 1.
    if (!attributes->transform().isIdentity())
        view->setTransform({});
    if (attributes->alpha() != 1)
        view->setAlpha(1);
    if (attributes->isHidden())
        view->setHidden(false);
    view->removeFromSuperview();
    if (!view->reuseIdentifier_.isEmpty())
        reusable_.keep(attributes->representedElementKind() + view->reuseIdentifier_, view);
}

// Geometry

UICollectionView::Attributes UICollectionView::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    prepare();
    return layout_->layoutAttributesForItemAtIndexPath(path);
}

IndexPath UICollectionView::indexPathForItemAtPoint(const QPointF &point)
{
    prepare();
    // The layout may return elements that merely lie near the point, as well as headers, so both
    // category and frame are checked. Where cells overlap, the first one in the layout's order
    // wins.
    for (const auto &attributes : layout_->layoutAttributesForElementsInRect({point, QSizeF(1, 1)})) {
        if (attributes->representedElementCategory() == UICollectionElementCategory::Cell
            && attributes->frame().contains(point))
            return attributes->indexPath();
    }
    return {};
}

IndexPath UICollectionView::indexPathForCell(const UICollectionViewCell &cell) const
{
    const auto found = std::ranges::find_if(shown_, [&](const auto &one) { return one.second.get() == &cell; });
    return found == shown_.end() ? IndexPath() : found->first.path;
}

std::shared_ptr<UICollectionViewCell> UICollectionView::cellForItemAtIndexPath(const IndexPath &path)
{
    // The static cast is valid because makeView fills Cell entries only with what the data source
    // returns as cells.
    return std::static_pointer_cast<UICollectionViewCell>(shownView({UICollectionElementCategory::Cell, {}, path}));
}

UICollectionView::View UICollectionView::supplementaryViewForElementKind(const QString &kind, const IndexPath &path)
{
    return shownView({UICollectionElementCategory::SupplementaryView, kind, path});
}

UICollectionView::View UICollectionView::shownView(const UICollectionElement &element)
{
    showNow();
    const auto found = shown_.find(element);
    return found == shown_.end() ? nullptr : found->second;
}

std::vector<IndexPath> UICollectionView::indexPathsForVisibleItems()
{
    showNow();
    std::vector<IndexPath> paths;
    for (const auto &[element, view] : shown_) {
        if (element.category == UICollectionElementCategory::Cell && view)
            paths.push_back(element.path);
    }
    return paths;
}

std::vector<std::shared_ptr<UICollectionViewCell>> UICollectionView::visibleCells()
{
    std::vector<std::shared_ptr<UICollectionViewCell>> cells;
    for (const IndexPath &path : indexPathsForVisibleItems())
        cells.push_back(cellForItemAtIndexPath(path));
    return cells;
}

void UICollectionView::scrollToItemAtIndexPath(const IndexPath &path, unsigned position, bool animated)
{
    const Attributes attributes = layoutAttributesForItemAtIndexPath(path);
    if (!attributes)
        return;
    // The visible part excludes the content inset, so an item aligned to an edge isn't placed
    // underneath it.
    const QRectF item = attributes->frame(), seen = inset(bounds(), contentInset());
    // Works out the scroll distance for one axis. Take an item from 300 to 350 and a visible range
    // from 0 to 200: start gives 300, middle gives (650 - 200) / 2 = 225, and end gives 150. With
    // no flag for the axis the distance is the smallest one that reveals the item, here 150, or 0
    // for an item from 50 to 100. If several flags are set, start wins over middle and middle over
    // end.
    const auto delta = [position](unsigned start, unsigned middle, double itemStart, double itemEnd, double seenStart,
                                  double seenEnd) {
        // Relies on the enum placing the end bit of each axis right after its middle bit: 2
        // becomes 4, and 16 becomes 32.
        const unsigned end = middle << 1;
        return position & start     ? itemStart - seenStart
            : position & middle     ? (itemStart + itemEnd - seenStart - seenEnd) / 2
            : position & end        ? itemEnd - seenEnd
            : itemStart < seenStart ? itemStart - seenStart
                                    : std::max(0.0, itemEnd - seenEnd);
    };
    const QPointF offset(
        delta(ScrollLeft, ScrollCenteredHorizontally, item.left(), item.right(), seen.left(), seen.right()),
        delta(ScrollTop, ScrollCenteredVertically, item.top(), item.bottom(), seen.top(), seen.bottom()));
    setContentOffset(clamped(contentOffset() + offset), animated);
}

// Selection

IndexPath UICollectionView::pathOf(const UIView &cell) const
{
    const auto *item = dynamic_cast<const UICollectionViewCell *>(&cell);
    return item ? indexPathForCell(*item) : IndexPath();
}

bool UICollectionView::mayHighlight(const IndexPath &path)
{
    return delegateOrDefault().collectionViewShouldHighlightItemAtIndexPath(*this, path);
}

void UICollectionView::didHighlight(const IndexPath &path, bool highlighted)
{
    // An item without a visible cell has nothing to redraw, but the delegate is still told.
    if (const auto cell = cellForItemAtIndexPath(path))
        cell->setHighlighted(highlighted);
    highlighted ? delegateOrDefault().collectionViewDidHighlightItemAtIndexPath(*this, path)
                : delegateOrDefault().collectionViewDidUnhighlightItemAtIndexPath(*this, path);
}

IndexPath UICollectionView::willSelect(const IndexPath &path, bool selected)
{
    // In single selection the delegate can't refuse a deselection, since choosing another item has
    // to release the old one. An empty path tells the caller that the change was refused.
    const bool may = selected
        ? delegateOrDefault().collectionViewShouldSelectItemAtIndexPath(*this, path)
        : !allowsMultipleSelection() || delegateOrDefault().collectionViewShouldDeselectItemAtIndexPath(*this, path);
    return may ? path : IndexPath();
}

void UICollectionView::didSelect(const IndexPath &path, bool selected)
{
    selected ? delegateOrDefault().collectionViewDidSelectItemAtIndexPath(*this, path)
             : delegateOrDefault().collectionViewDidDeselectItemAtIndexPath(*this, path);
}

void UICollectionView::showSelected(const IndexPath &path, bool selected, bool)
{
    if (const auto cell = cellForItemAtIndexPath(path))
        cell->setSelected(selected);
}

void UICollectionView::selectItemAtIndexPath(const IndexPath &path, bool animated, unsigned position)
{
    // Asking for the count refreshes it if needed. A path outside the data becomes an empty one,
    // and no scrolling follows.
    const bool isThere = path.item() >= 0 && path.item() < numberOfItemsInSection(path.section);
    selectOnly(isThere ? path : IndexPath(), animated);
    if (isThere && position != ScrollNone)
        scrollToItemAtIndexPath(path, position, animated);
}

void UICollectionView::deselectItemAtIndexPath(const IndexPath &path, bool animated)
{
    setSelected(path, false, animated);
}

// Updates

void UICollectionView::reloadData()
{
    if (deferReloadIfUpdating())
        return;
    changes_.clear();
    forgetSelection();
    // The map is emptied before the loop, because discard leaves alone any view that it still
    // finds in shown_.
    for (const auto &[element, view] : std::exchange(shown_, {})) {
        notifyDisplay(element, view, false);
        discard(view);
    }
    // Set directly, because invalidateLayout doesn't request a recount while moves_ reports an
    // update.
    needsCounts_ = true;
    layout_->invalidateLayout();
}

void UICollectionView::note(ListChange::Kind kind, const std::vector<IndexPath> &paths)
{
    // Going through performBatchUpdates makes a lone call an update of its own, while a call
    // inside an outer block just adds to that one.
    performBatchUpdates([&] {
        for (const IndexPath &path : paths)
            changes_.push_back(ListChange::at(kind, path));
    });
}

void UICollectionView::moveItemAtIndexPath(const IndexPath &from, const IndexPath &to)
{
    performBatchUpdates([&] { changes_.push_back({ListChange::Kind::Move, from, to}); });
}

void UICollectionView::performBatchUpdates(const std::function<void()> &updates, std::function<void(bool)> completion)
{
    // Only the outermost call records the old positions, and it must do so before the block can
    // change the data.
    if (updates_ == 0)
        beginMoves();
    ++updates_;
    if (updates)
        updates();
    // The list is emptied as it is handed over, so the next batch starts without old changes.
    if (--updates_ == 0)
        apply(std::exchange(changes_, {}), std::move(completion));
}

void UICollectionView::beginMoves()
{
    const QSizeF size = bounds().size();
    // Negative insets enlarge the rectangle by one view size on each side, so items that move in
    // from just outside have a known starting place. Bounds of 320 by 480 become 960 by 1440.
    const QRectF nearby = inset(bounds(), -size.width(), -size.height());
    moves_.begin(bounds(),
                 needsPrepare_ ? UICollectionViewElements() : layout_->layoutAttributesForElementsInRect(nearby));
}

void UICollectionView::apply(const std::vector<ListChange> &changes, std::function<void(bool)> completion)
{
    // The completion still has to run, so it is passed to an animation of zero length.
    if (deferReloadIfUpdating()) {
        UIView::animate(0, [] {}, std::move(completion));
        return;
    }
    const std::vector<int> items = countItems();
    const ListMapping mapping(items_, items, changes);
    // The old counts plus the changes must give the new counts: 3 items with one deletion need 2
    // now. If needsCounts_ is set, items_ is out of date and there is nothing to check against.
    if (!needsCounts_ && !mapping.fault().isEmpty()) {
        qWarning("Collection view updates don't match the data source; reloading. %s", qPrintable(mapping.fault()));
        reloadData();
    }
    // Reached with stale counts or after the reload above, which sets the flag. The next layout
    // pass then reads everything anew, so there is nothing to animate.
    if (needsCounts_) {
        UIView::animate(0, [] {}, std::move(completion));
        return;
    }
    // The new counts must be in place before prepare runs, since the layout positions its items by
    // them.
    items_ = items;
    moves_.setMapping(mapping);
    layout_->invalidateLayout();
    prepare();
    layout_->prepareForCollectionViewUpdates(changes);

    followChanges(mapping);
    std::vector<Leaving> leaving;
    // Views are filed under the new paths of their items. If item 0 of 3 is deleted, the view of
    // item 2 becomes that of item 1, and the view of item 0 leaves. A leaving view stays in the
    // view hierarchy until it is discarded.
    for (const auto &[element, view] : std::exchange(shown_, {})) {
        if (const UICollectionElement now = moves_.after(element); now.path) {
            shown_.emplace(now, view);
        } else if (view) {
            notifyDisplay(element, view, false);
            leaving.push_back({view, layout_->finalLayoutAttributesForDisappearingElement(element)});
        }
    }
    moveToNewPlaces(std::move(leaving), std::move(completion));
    // These two calls come last because moveToNewPlaces still asks the layout for initial
    // attributes and moves_ for the old bounds.
    layout_->finalizeCollectionViewUpdates();
    moves_.end();
}

void UICollectionView::moveToNewPlaces(std::vector<Leaving> leaving, std::function<void(bool)> completion)
{
    std::vector<std::pair<View, Attributes>> arriving;
    const auto show = [&] {
        // A copy, because viewFor adds to shown_ during the loop. What is left in it afterwards
        // belongs to items that still exist but have moved out of sight.
        std::map<UICollectionElement, View> before = shown_;
        for (const auto &attributes : visibleElements()) {
            const UICollectionElement &element = attributes->element();
            before.erase(element);
            const View view = viewFor(element);
            if (!view)
                continue;
            // A view without attributes is new. It starts at the layout's initial attributes, or
            // directly at its final place if the layout names none.
            if (!view->attributes_) {
                const Attributes start = layout_->initialLayoutAttributesForAppearingElement(element);
                place(view, start ? *start : *attributes);
            }
            arriving.emplace_back(view, attributes);
        }
        for (const auto &[element, view] : before) {
            shown_.erase(element);
            if (!view)
                continue;
            notifyDisplay(element, view, false);
            leaving.push_back({view, layout_->layoutAttributesForElement(element)});
        }
    };
    // Starting positions must take effect at once; otherwise new views would animate in from
    // wherever they were created.
    UIView::performWithoutAnimation([&] { showing(show); });
    const auto move = [&] {
        // Laying out each view inside the animation lets its subviews move along with the new
        // size.
        for (const auto &[view, attributes] : arriving) {
            place(view, *attributes);
            view->layoutIfNeeded();
        }
        // Without end attributes the view stays where it is until it is discarded.
        for (const Leaving &one : leaving) {
            if (one.end)
                place(one.view, *one.end);
        }
        animateBoundsFrom(moves_.boundsBefore(), updateAnimationDuration);
    };
    // With no animation to wait for, the leaving views can be recycled right away.
    if (!window() || !UIView::areAnimationsEnabled()) {
        UIView::animate(0, move, std::move(completion));
        for (const Leaving &one : leaving)
            discard(one.view);
        return;
    }
    // The completion holds its own copy of the leaving views, since the local list is gone by
    // then. The collection view may be gone too, so it is checked through a weak pointer, while
    // the caller's completion runs either way.
    UIView::animate(
        updateAnimationDuration, move,
        [this, self = Weak<UICollectionView>(this), leaving, completion = std::move(completion)](bool finished) {
            for (size_t i = 0; self && i < leaving.size(); ++i)
                discard(leaving[i].view);
            if (completion)
                completion(finished);
        });
}

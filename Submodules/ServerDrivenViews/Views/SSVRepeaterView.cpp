/*
 * Turns a list of values into a row or column of item views. Each rebind takes all subviews out,
 * then fetches a view for each element up to the limit, binds it and adds it again, and finally
 * constrains the whole sequence. Views are cached by index and stay alive in reusableItemViews_
 * while they are out of the hierarchy, so a list that shrinks and grows again makes no new ones.
 */
#include "ServerDrivenViews/Views/SSVRepeaterView.h"

#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Layouts/SSVAttributes.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

const Fields &SSVRepeaterView::fields() const
{
    const auto setClassname = [](Object &repeater, const QVariant &name) {
        return static_cast<SSVRepeaterView &>(repeater).setItemViewClassname(name.toString());
    };
    // The class name can be written but not read back, since only the maker found for it is kept.
    static const Fields table = UIView::fields().with({
        {"itemViewClassname", fieldType<QString>, [](const Object &) { return QVariant(QString()); }, setClassname, {}},
        field("itemName", &SSVRepeaterView::itemName),
        field("horizontalLayout", &SSVRepeaterView::horizontalLayout),
        field("viewSize", &SSVRepeaterView::viewSize),
        field("repeatLimit", &SSVRepeaterView::repeatLimit),
        field("insets", &SSVRepeaterView::insets),
        field("padding", &SSVRepeaterView::padding),
        field("defaults", &SSVRepeaterView::defaults),
        field("items", &SSVRepeaterView::items),
    });
    return table;
}

bool SSVRepeaterView::setItemViewClassname(const QString &name)
{
    // An unknown name also clears the previous maker, so the next rebind leaves the repeater
    // without items.
    makeItemView_ = SSVViewRegistry::shared().maker(name);
    return makeItemView_ != nullptr;
}

// A value that the view refuses is ignored.
static void setItemAttribute(UIView &view, const QString &name, const QVariant &value)
{
    if (const Field *attribute = findLayoutAttribute(view, name.toStdString()))
        attribute->write(view, value);
}

std::shared_ptr<UIView> SSVRepeaterView::itemViewAtIndex(size_t index)
{
    if (!makeItemView_)
        return nullptr;
    // Fills the cache up to the index: asking for index 2 of an empty cache makes three views. The
    // defaults are applied only here, so changing them later doesn't affect views that exist.
    while (reusableItemViews_.size() <= index) {
        const auto &view = reusableItemViews_.emplace_back(makeItemView_());
        for (const auto &[name, value] : std::as_const(defaults).asKeyValueRange())
            setItemAttribute(*view, name, value);
    }
    return reusableItemViews_[index];
}

void SSVRepeaterView::rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects)
{
    // This also removes the items' constraints.
    while (!subviews().empty())
        subviews().back()->removeFromSuperview();
    if (!makeItemView_)
        return;
    // With five items, a limit of 3 shows three and a limit of 0 or less shows five.
    const qsizetype count = repeatLimit > 0 ? std::min<qsizetype>(repeatLimit, items.size()) : items.size();
    for (qsizetype index = 0; index < count; ++index) {
        const std::shared_ptr<UIView> view = itemViewAtIndex(size_t(index));
        view->setFrame({QPointF(), viewSize});
        bindItemView(*view, index, *objects);
        addConstrainedSubviews(*this, {view});
    }
    constrainItemViews();
}

void SSVRepeaterView::bindItemView(UIView &view, qsizetype index, SSVBindingsDictionary &objects) const
{
    auto *component = dynamic_cast<SSVContainerView *>(&view);
    if (!component)
        return setItemAttribute(view, itemName, items[index]);
    // The element and its index go into the component's own dictionary, so siblings don't
    // overwrite each other's values; other names are looked up in the enclosing objects.
    component->boundObjects()->setParent(&objects);
    component->boundObjects()->set(itemName.isEmpty() ? "item" : itemName, items[index]);
    component->boundObjects()->set("index", index);
    // Also loads the component's layout if this is its first binding.
    component->rebindProperties();
}

void SSVRepeaterView::constrainItemViews()
{
    const double x = insets.width(), y = insets.height();
    UIView *previous = nullptr;
    // The subviews are exactly the item views here, because the rebind has removed everything
    // else.
    for (const auto &view : subviews()) {
        const bool isLast = view == subviews().back();
        activate({
            view->leading() == (horizontalLayout && previous ? previous->trailing() + padding : leading() + x),
            view->top() == (!horizontalLayout && previous ? previous->bottom() + padding : top() + y),
        });
        // Across the direction of the list, each item is tied to both edges; along it, only the
        // last one closes the chain, which gives the repeater its size. Three rows of height 20
        // with a vertical inset of 10 and padding of 5 start at 10, 35 and 60, and the height is
        // 90.
        if (isLast || !horizontalLayout)
            activate({trailing() == view->trailing() + x});
        if (isLast || horizontalLayout)
            activate({bottom() == view->bottom() + y});
        previous = view.get();
    }
}

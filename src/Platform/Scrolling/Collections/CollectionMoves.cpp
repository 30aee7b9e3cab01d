/*
 * Works out where a collection view's elements start and end in an animated update. begin copies
 * the old attributes, setMapping links old and new index paths, and appearance and disappearance
 * combine both with the new layout until end clears them. The mapping is held by pointer, so it
 * must outlive its use here and be set before elements are mapped.
 */
#include "Platform/Scrolling/Collections/CollectionMoves.h"

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"
#include "Platform/Scrolling/ListMapping.h"

using PathMapping = IndexPath (ListMapping::*)(const IndexPath &) const;

// Supplementary views are mapped by section; their item index is ignored.
static IndexPath mappedPath(const UICollectionElement &element, const ListMapping &mapping, PathMapping other)
{
    const IndexPath item = element.category == UICollectionElementCategory::SupplementaryView
        ? IndexPath()
        : (mapping.*other)(element.path);
    if (item || element.category == UICollectionElementCategory::Cell)
        return item;
    // Follows the section and keeps the item index: if a section is inserted in front, a header at
    // section 2, item 0 maps to section 3, item 0. A deleted section gives an empty path.
    const IndexPath section = (mapping.*other)({element.path.section});
    return section ? IndexPath{section.section, element.path.row} : IndexPath();
}

void CollectionMoves::begin(const QRectF &bounds, const std::vector<Attributes> &elements)
{
    boundsBefore_ = bounds;
    before_.clear();
    // Copied so that later changes to the layout's own attributes do not alter the old state.
    for (const auto &attributes : elements)
        before_[attributes->element()] = attributes->copy();
}

void CollectionMoves::end()
{
    mapping_ = nullptr;
    before_.clear();
}

UICollectionElement CollectionMoves::after(const UICollectionElement &before) const
{
    return {before.category, before.kind, mappedPath(before, *mapping_, &ListMapping::after)};
}

CollectionMoves::Attributes CollectionMoves::appearance(const UICollectionElement &element,
                                                        UICollectionViewLayout &layout) const
{
    // The element is named by its new path, so it is mapped back to find its old attributes.
    const IndexPath before = mappedPath(element, *mapping_, &ListMapping::before);
    const auto known = before_.find({element.category, element.kind, before});
    const Attributes now = layout.layoutAttributesForElement(element);
    // The old look comes first. An element that existed but was not recorded, or a new one, starts
    // from its new place.
    const Attributes look = before && known != before_.end() ? known->second->copy() : now ? now->copy() : nullptr;
    if (!look)
        return nullptr;
    // The copy may still carry the old path, for instance item 2 for what is now item 3.
    look->setElement(element);
    if (!before)
        look->setAlpha(0);
    return look;
}

CollectionMoves::Attributes CollectionMoves::disappearance(const UICollectionElement &element,
                                                           UICollectionViewLayout &layout) const
{
    // A surviving element moves to its new place without fading. Only if it was deleted or the
    // layout has no attributes for it does it fade out where it was.
    const UICollectionElement now = after(element);
    if (const Attributes there = now.path ? layout.layoutAttributesForElement(now) : nullptr)
        return there->copy();
    const auto known = before_.find(element);
    if (known == before_.end())
        return nullptr;
    // Copied so that the fade leaves the recorded attributes unchanged.
    const Attributes look = known->second->copy();
    look->setAlpha(0);
    return look;
}

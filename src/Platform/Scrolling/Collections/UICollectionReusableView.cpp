/*
 * Measures the view at the size the layout proposes and returns an adjusted copy, which keeps the
 * proposed size if measuring yields an empty one.
 */
#include "Platform/Scrolling/Collections/UICollectionReusableView.h"

std::shared_ptr<UICollectionViewLayoutAttributes>
UICollectionReusableView::preferredLayoutAttributesFittingAttributes(const UICollectionViewLayoutAttributes &attributes)
{
    auto preferred = attributes.copy();
    const QSizeF fitting = systemLayoutSizeFitting(attributes.size());
    if (!fitting.isEmpty())
        preferred->setSize(fitting);
    return preferred;
}

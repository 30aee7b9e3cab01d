/*
 * Supplies the fallback for each flow layout metric by reading the matching property of the layout
 * that asks. The index path or section is ignored, so an override is needed only for a metric that
 * varies between items or sections.
 */
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

using Measures = UICollectionViewDelegateFlowLayout;
using Flow = UICollectionViewFlowLayout;

QSizeF Measures::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, Flow &layout, const IndexPath &)
{
    return layout.itemSize();
}

UIEdgeInsets Measures::collectionViewLayoutInsetForSectionAtIndex(UICollectionView &, Flow &layout, int)
{
    return layout.sectionInset();
}

double Measures::collectionViewLayoutMinimumLineSpacingForSectionAtIndex(UICollectionView &, Flow &layout, int)
{
    return layout.minimumLineSpacing();
}

double Measures::collectionViewLayoutMinimumInteritemSpacingForSectionAtIndex(UICollectionView &, Flow &layout, int)
{
    return layout.minimumInteritemSpacing();
}

QSizeF Measures::collectionViewLayoutReferenceSizeForHeaderInSection(UICollectionView &, Flow &layout, int)
{
    return layout.headerReferenceSize();
}

#include "UI/Presentation/Scrolling/PagedCollectionView.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

std::shared_ptr<RZCollectionView> makePagedCollectionView()
{
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setMinimumLineSpacing(0);
    layout->setMinimumInteritemSpacing(0);
    auto view = std::make_shared<RZCollectionView>(QRectF(), layout);
    view->setPagingEnabled(true);
    view->setShowsHorizontalScrollIndicator(false);
    return view;
}

#include "UI/Presentation/Scrolling/PagedCollectionView.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

namespace {

// Keeps the current page when it is resized.
class PagedCollectionView : public RZCollectionView
{
public:
    using RZCollectionView::RZCollectionView;

    void setFrame(const QRectF &frame) override
    {
        keepingPage([&] { RZCollectionView::setFrame(frame); });
    }
    // In right-to-left languages the view is mirrored, and layouts place a transformed view with this function.
    void setBounds(const QRectF &bounds) override
    {
        keepingPage([&] { RZCollectionView::setBounds(bounds); });
    }

private:
    void keepingPage(const std::function<void()> &change)
    {
        const QSizeF size = bounds().size();
        const double offset = contentOffset().x();
        change();
        if (bounds().size() == size)
            return;
        // A horizontal layout measures its items again only when its height changes.
        collectionViewLayout()->invalidateLayout();
        if (offset > 0 && size.width() > 0)
            scrollToItemAtIndexPath({0, qRound(offset / size.width())}, ScrollLeft, false);
    }
};

} // namespace

std::shared_ptr<RZCollectionView> makePagedCollectionView()
{
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setMinimumLineSpacing(0);
    layout->setMinimumInteritemSpacing(0);
    auto view = std::make_shared<PagedCollectionView>(QRectF(), layout);
    view->setPagingEnabled(true);
    view->setShowsHorizontalScrollIndicator(false);
    return view;
}

/*
 * Lays out one self-sizing tab per title in a horizontal collection view that is its own data
 * source and delegate. The position of a title in titles_ is the tab number throughout: it picks
 * the cell's text, its width and the number passed to tabTapped.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/GuideTabLine.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZTabLineCollectionViewCell.h"

static const QString tabIdentifier = QStringLiteral("RZTabLineCollectionViewCell");

static std::shared_ptr<UICollectionViewLayout> sidewaysLayout()
{
    constexpr double margin = 18;
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setSectionInset({0, margin, 0, margin});
    return layout;
}

GuideTabLine::GuideTabLine(const QStringList &titles, Actions actions)
    : UICollectionView({}, sidewaysLayout()), titles_(titles), actions_(std::move(actions))
{
    registerClassForCellWithReuseIdentifier<RZTabLineCollectionViewCell>(tabIdentifier);
    setBackgroundColor(Qt::white);
    setShowsHorizontalScrollIndicator(false);
    setAccessibilityTraits(TraitTabBar);
    setDataSource(this);
    setDelegate(this);
    // Matches the owning screen, which opens tab 0 itself when it loads its view.
    selectItemAtIndexPath({0, 0}, false, ScrollNone);
}

std::shared_ptr<UICollectionViewCell> GuideTabLine::collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                                         const IndexPath &path)
{
    const auto cell = dequeueReusableCellWithReuseIdentifier<RZTabLineCollectionViewCell>(tabIdentifier, path);
    // Cells are reused for other tabs, so the title is set each time one is handed out.
    cell->setTitle(titles_[path.item()]);
    return cell;
}

QSizeF GuideTabLine::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                                const IndexPath &path)
{
    // The width is measured from the title without creating a cell.
    return {RZTabLineCollectionViewCell::widthForTitle(titles_[path.item()]), RZTabLineCollectionViewCell::height};
}

void GuideTabLine::collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    // The owner switches the content first, then the tapped tab glides to the middle, which brings
    // its neighbours into view.
    actions_.tabTapped(size_t(path.item()));
    scrollToItemAtIndexPath(path, ScrollCenteredHorizontally, true);
}

/*
 * Shows the same coloured tiles in four collection view layouts. Tiles acts as its own data source
 * and delegate, and its whole model is a number: there is no list of items behind it. A tap
 * removes the tapped tile, in all of the layouts, so tiles only become fewer until the page is
 * opened again. showTiles picks the layout, the number of tiles and the height.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Scrolling/RZCollectionView.h"
#include "UI/Presentation/Scrolling/RZCollectionViewFoursLayout.h"
#include "UI/Presentation/Scrolling/RZCollectionViewStackLayout.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayout.h"
#include "UI/Presentation/Scrolling/RZHorizontalPagesCollectionViewLayout.h"

namespace {

// Shows a number of coloured tiles in the given layout.
class Tiles : public RZCollectionView, public UICollectionViewDataSource, public UICollectionViewDelegate
{
public:
    Tiles(const std::shared_ptr<UICollectionViewLayout> &layout, int count)
        : RZCollectionView({}, layout), count_(count)
    {
        registerClassForCellWithReuseIdentifier<UICollectionViewCell>("tile");
        // Both kinds of header share one class and one name. A kind has to be registered before it
        // can be dequeued, so a layout that asks for another kind needs it added here.
        for (const QString &kind : {RZHeaderFlowLayoutStickHeader, UICollectionElementKindSectionHeader})
            registerClassForSupplementaryViewOfKind<UICollectionReusableView>(kind, "header");
        setDataSource(this);
        setDelegate(this);
    }

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return count_; }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override
    {
        static const QColor colors[] = {resvanaNavyBlueColor02(), resvanaBrightBlueColor03(), resvanaYellowColor02(),
                                        resvanaGreenColor03(), resvanaOrangeColor03()};
        const auto tile = dequeueReusableCellWithReuseIdentifier("tile", path);
        // Colours repeat after five tiles: item 7 gets colour 7 % 5 = 2, the yellow one. The 5 has
        // to match the length of the array above.
        tile->contentView()->setBackgroundColor(colors[path.item() % 5]);
        tile->contentView()->layer()->setCornerRadius(6);
        tile->contentView()->layer()->setBorderWidth(2);
        tile->contentView()->layer()->setBorderColor(Qt::white);
        return tile;
    }
    std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &, const QString &kind,
                                                    const IndexPath &path) override
    {
        const auto header = dequeueReusableSupplementaryViewOfKind(kind, "header", path);
        // The kind tells the two headers apart: the sticky one is navy blue and the section's own
        // is grey.
        const bool isOnTop = kind == RZHeaderFlowLayoutStickHeader;
        header->setBackgroundColor(isOnTop ? resvanaNavyBlueColor() : resvanaGrayColor04());
        return header;
    }
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override
    {
        // The count has to go down before the deletion, because the collection view compares the
        // new number of items with the old one less those deleted. From 9 tiles, deleting one must
        // leave 8.
        --count_;
        deleteItemsAtIndexPaths({path});
    }

private:
    int count_;
};

} // namespace

void showTiles(CatalogueSheet &sheet)
{
    sheet.card("A large one and four small ones");
    sheet.add(std::make_shared<Tiles>(std::make_shared<RZCollectionViewFoursLayout>(), 9), 140);
    sheet.card("Pages");
    const auto pages = std::make_shared<Tiles>(std::make_shared<RZHorizontalPagesCollectionViewLayout>(), 8);
    // Set on the view and not by the layout, so scrolling stops at whole pages only with this
    // line.
    pages->setPagingEnabled(true);
    sheet.add(pages, 240);
    sheet.card("A stack: tap the top card");
    sheet.add(std::make_shared<Tiles>(std::make_shared<RZCollectionViewStackLayout>(), 5), 200);

    const auto flow = std::make_shared<RZHeaderFlowLayout>();
    // Three tiles with their gaps take 3 * 96 + 2 * 4 = 296 in width.
    flow->setItemSize({96, 70});
    flow->setMinimumLineSpacing(4);
    flow->setMinimumInteritemSpacing(4);
    flow->setHeaderReferenceSize({300, 24});
    // The header is 90 high at first and may shrink to 24, where it stays on top while the tiles
    // move on below.
    flow->setParallaxHeaderReferenceSize({311, 90});
    flow->setParallaxHeaderMinimumReferenceSize({311, 24});
    flow->setParallaxHeaderAlwaysOnTop(true);
    sheet.card("A header that shrinks");
    // At three in a row, 30 tiles make ten rows, 10 * 70 + 9 * 4 = 736 high. That is well over the
    // 260 of the view, so there is enough to scroll to see the header shrink.
    sheet.add(std::make_shared<Tiles>(flow, 30), 260);
}

/*
 * Puts a collection view of 300 by 400 into a test window and compares the cells it shows, by
 * frame and text, with what its data and layout call for. One object serves as data source and
 * delegate: tests change its lists and sizes directly and then reload, update or lay out the view.
 * The flow layout is checked with fixed frames, with random batch updates against a freshly built
 * view, and with pages at many widths and screen scales. A small custom layout covers frames that
 * depend on the scroll position.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/UIScreen.h"
#include "RandomChanges.h"
#include "Support/Driver.h"

#include <gmock/gmock.h>

namespace {

class Tile : public UICollectionViewCell
{
public:
    Tile()
    {
        contentView()->addSubview(label);
        // Otherwise the constraints made from the label's frame would compete with the four below,
        // which keep it 5 points inside the cell.
        label->setTranslatesAutoresizingMaskIntoConstraints(false);
        activate({
            label->leading() == contentView()->leading() + 5,
            label->trailing() == contentView()->trailing() - 5,
            label->top() == contentView()->top() + 5,
            label->bottom() == contentView()->bottom() - 5,
        });
    }

    const std::shared_ptr<UILabel> label = std::make_shared<UILabel>();
};

// Serves the contents of its public lists, which tests fill or replace directly. The view learns
// of such a change only through a reload or a batch update. Taps are recorded in their order,
// including those whose selection has since been replaced.
class Tiles : public Object, public UICollectionViewDataSource, public UICollectionViewDelegateFlowLayout
{
public:
    int numberOfSectionsInCollectionView(UICollectionView &) override { return int(sections.size()); }
    int collectionViewNumberOfItemsInSection(UICollectionView &, int section) override
    {
        return int(sections[size_t(section)].size());
    }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &collection,
                                                                               const IndexPath &path) override
    {
        auto tile = collection.dequeueReusableCellWithReuseIdentifier<Tile>("tile", path);
        tile->label->setText(sections[size_t(path.section)][path.item()]);
        return tile;
    }
    std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &collection, const QString &kind,
                                                    const IndexPath &path) override
    {
        return collection.dequeueReusableSupplementaryViewOfKind(kind, "header", path);
    }
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &layout,
                                                      const IndexPath &path) override
    {
        // The sizes go by the item's index alone, whatever its section. Items beyond the end of
        // the list get the layout's common size, so an empty list gives all items the same one.
        return sizes.value(path.item(), layout.itemSize());
    }
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override
    {
        chosen.push_back(path);
    }

    std::vector<QStringList> sections;
    QList<QSizeF> sizes;
    std::vector<IndexPath> chosen;
};

// Full-width, sticky cards: the first visible one grows.
class Cards : public UICollectionViewLayout
{
public:
    Cards() { registerClassForDecorationViewOfKind<UICollectionReusableView>("line"); }

    void prepareLayout() override { ++preparations; }
    QSizeF collectionViewContentSize() override { return {300, collectionView()->numberOfItemsInSection(0) * 100.0}; }
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override
    {
        UICollectionViewElements elements;
        // Each card owns a slot 100 points high, so the first one needed follows from a division.
        // For a rect from 250 to 400 these are cards 2 and 3: card 4 would start at 400, which is
        // no longer above the bottom. The lower bound of 0 covers a rect that begins above the
        // content.
        for (int i = std::max(0, int(rect.top() / 100));
             i < collectionView()->numberOfItemsInSection(0) && i * 100 < rect.bottom(); ++i) {
            elements.push_back(layoutAttributesForItemAtIndexPath({0, i}));
            elements.push_back(layoutAttributesForDecorationViewOfKind("line", {0, i}));
        }
        return elements;
    }
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override
    {
        auto attributes = UICollectionViewLayoutAttributes::forCell(path);
        // Measures how far the card's slot is from the top of the visible area. At an offset of
        // 100, card 1 has a distance of 0 and is 100 high, while card 2 has 100 and stays at 80.
        // At an offset of 50, cards 0 and 1 are both exactly 50 away and neither grows.
        const double distance = std::abs(path.item() * 100 - collectionView()->contentOffset().y());
        attributes->setFrame({0, path.item() * 100.0, 300, distance < 50 ? 100.0 : 80.0});
        return attributes;
    }
    Attributes layoutAttributesForDecorationViewOfKind(const QString &kind, const IndexPath &path) override
    {
        auto attributes = UICollectionViewLayoutAttributes::forDecorationView(kind, path);
        // The line takes the last point of the card's slot, from 99 to 100 for the first card. The
        // negative z index puts it behind the cards, as a grown one covers the whole slot.
        attributes->setFrame({0, path.item() * 100.0 + 99, 300, 1});
        attributes->setZIndex(-1);
        return attributes;
    }
    // The heights depend on the scroll offset, so attributes computed for one offset are wrong at
    // the next.
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &) override { return true; }

    // Counts the layout passes, so that a test can notice superfluous ones.
    int preparations = 0;
};

class UICollectionViewTests : public testing::Test
{
protected:
    UICollectionViewTests()
    {
        flow->setItemSize({90, 50});
        flow->setMinimumLineSpacing(10);
        flow->setMinimumInteritemSpacing(10);
        show(flow);
    }

    // Makes a new collection view the current one and adds it to the window. The previous view
    // isn't removed, so a caller that still needs it has to keep its own pointer.
    void show(const std::shared_ptr<UICollectionViewLayout> &layout)
    {
        collection = std::make_shared<UICollectionView>(QRectF(0, 0, 300, 400), layout);
        collection->registerClassForCellWithReuseIdentifier<Tile>("tile");
        collection->registerClassForSupplementaryViewOfKind<UICollectionReusableView>(
            UICollectionElementKindSectionHeader, "header");
        collection->setDataSource(tiles);
        collection->setDelegate(tiles);
        window->addSubview(collection);
    }

    std::vector<QRectF> frames()
    {
        std::vector<QRectF> frames;
        for (const auto &cell : collection->visibleCells())
            frames.push_back(cell->frame());
        return frames;
    }
    // Takes the view as a parameter, unlike the frames above, because the random test compares two
    // of them. The cast requires that all cells are tiles.
    QStringList seen(UICollectionView &of) const
    {
        QStringList texts;
        for (const auto &cell : of.visibleCells())
            texts << std::static_pointer_cast<Tile>(cell)->label->text();
        return texts;
    }

    Driver driver;
    // Refers to the driver's own window, so the driver must be declared first in order to be
    // constructed first.
    const std::shared_ptr<UIWindow> &window = driver.window();
    // Not const, since some tests put in a subclass with other sizes. They must then set the data
    // source and the delegate again, because the view was given the former object.
    std::shared_ptr<Tiles> tiles = std::make_shared<Tiles>();
    std::shared_ptr<UICollectionViewFlowLayout> flow = std::make_shared<UICollectionViewFlowLayout>();
    std::shared_ptr<UICollectionView> collection;
};

} // namespace

TEST_F(UICollectionViewTests, ItemsFlowInLines)
{
    using Frames = std::vector<QRectF>;
    // In the first case three items of 90 with gaps of 10 need 290 of the 300 points, and a fourth
    // doesn't fit. The remaining 30 points are split into two gaps of 15, hence the columns at 0,
    // 105 and 210, which the last line keeps. In the second, the lower item moves down by half the
    // difference in height, (80 - 40) / 2 = 20, from 20 to 40.
    const struct
    {
        const char *name;
        QList<QSizeF> sizes;
        UIEdgeInsets inset;
        UICollectionViewScrollDirection direction;
        // In the third case two items of 200 don't fit side by side, so each is centred at (300 -
        // 200) / 2 = 50. Sideways, two heights of 195 and a gap of 10 fill the 400 points exactly,
        // so the third item opens a new column at 5 + 90 + 10 = 105.
        Frames frames;
    } cases[] = {
        {"full lines reach from side to side, the last keeps to their columns",
         {{90, 50}, {90, 50}, {90, 50}, {90, 50}, {90, 50}},
         {},
         UICollectionViewScrollDirection::Vertical,
         {{0, 0, 90, 50}, {105, 0, 90, 50}, {210, 0, 90, 50}, {0, 60, 90, 50}, {105, 60, 90, 50}}},
        {"a lower item stands in the middle of its line",
         {{100, 80}, {100, 40}},
         {20, 10, 0, 10},
         UICollectionViewScrollDirection::Vertical,
         {{10, 20, 100, 80}, {120, 40, 100, 40}}},
        {"one item a line stands in the middle",
         {{200, 50}, {200, 50}},
         {},
         UICollectionViewScrollDirection::Vertical,
         {{50, 0, 200, 50}, {50, 60, 200, 50}}},
        {"sideways, columns are filled first",
         {{90, 195}, {90, 195}, {90, 195}},
         {0, 5, 0, 0},
         UICollectionViewScrollDirection::Horizontal,
         {{5, 0, 90, 195}, {5, 205, 90, 195}, {105, 0, 90, 195}}},
    };
    // The same view and layout serve all cases, so a reload also has to clear away what the
    // previous case left behind.
    for (const auto &one : cases) {
        tiles->sections = {{}};
        for (int i = 0; i < one.sizes.size(); ++i)
            tiles->sections[0] << QString::number(i);
        tiles->sizes = one.sizes;
        flow->setScrollDirection(one.direction);
        flow->setSectionInset(one.inset);
        collection->reloadData();
        EXPECT_EQ(frames(), one.frames) << one.name;
    }
}

TEST_F(UICollectionViewTests, LinesStartAtLeadingEdge)
{
    tiles->sections = {{"1", "2", "3", "4"}};
    collection->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
    // These are the usual columns mirrored within 300 points: the first item, otherwise at 0,
    // moves to 300 - 90 = 210. The last line holds one item and starts at the right as well.
    EXPECT_EQ(frames(), (std::vector<QRectF>{{210, 0, 90, 50}, {105, 0, 90, 50}, {0, 0, 90, 50}, {210, 60, 90, 50}}));
    // The point lies in the fourth item, which spans 210 to 300 across and 60 to 110 down. The
    // search must therefore use the mirrored frames too.
    EXPECT_EQ(collection->indexPathForItemAtPoint({250, 70}), (IndexPath{0, 3}));
}

TEST_F(UICollectionViewTests, RandomUpdatesMatchFullReload)
{
    // The fixed seed repeats the same sequence in each run, so a failing round can be reproduced.
    RandomChanges random(3);
    flow->setHeaderReferenceSize({0, 20});
    tiles->sections = {{"a", "b", "c"}, QStringList(30, "d"), {"e"}};
    window->layoutIfNeeded();
    for (int round = 0; round < 300; ++round) {
        // The sections are changed inside the block, so the view can still compare its old state
        // with the new counts when the block ends. The changes are passed on in their shuffled
        // order.
        collection->performBatchUpdates([&] {
            for (const ListChange &change : random.apply(tiles->sections)) {
                const bool isSection = change.isOfSection();
                switch (change.kind) {
                case ListChange::Kind::Insert:
                    isSection ? collection->insertSections({change.after.section})
                              : collection->insertItemsAtIndexPaths({change.after});
                    break;
                case ListChange::Kind::Delete:
                    isSection ? collection->deleteSections({change.before.section})
                              : collection->deleteItemsAtIndexPaths({change.before});
                    break;
                case ListChange::Kind::Reload: collection->reloadItemsAtIndexPaths({change.before}); break;
                case ListChange::Kind::Move:
                    isSection ? collection->moveSection(change.before.section, change.after.section)
                              : collection->moveItemAtIndexPath(change.before, change.after);
                    break;
                }
            }
        });
        Clock::advance(random.below(2) * 0.2); // some updates start while others are still animating

        // Builds a second view from the final data, with an equal layout and the same scroll
        // offset, as the model of the right result. Showing it replaces the current view, so the
        // updated one is kept aside first.
        const auto other = std::make_shared<UICollectionViewFlowLayout>();
        other->setItemSize(flow->itemSize());
        other->setHeaderReferenceSize(flow->headerReferenceSize());
        const auto changed = collection;
        show(other);
        collection->setContentOffset(changed->contentOffset());
        ASSERT_EQ(seen(*changed), seen(*collection)) << "round " << round;
        // The texts alone can't reveal each mistake, as thirty rows start out with the same one.
        // The frames are therefore compared path by path.
        for (const IndexPath &path : changed->indexPathsForVisibleItems())
            ASSERT_EQ(changed->cellForItemAtIndexPath(path)->frame(),
                      collection->cellForItemAtIndexPath(path)->frame());
        // Removes the model and continues with the updated view, so that errors in its state could
        // build up over the rounds.
        collection->removeFromSuperview();
        collection = changed;
        // The furthest offset leaves the view's 400 points filled. For shorter content the limit
        // becomes 1, which yields an offset of 0.
        collection->setContentOffset(
            {0, double(random.below(int(std::max(1.0, collection->contentSize().height() - 400))))});
        window->layoutIfNeeded();
    }
    Clock::advance(1);
    window->layoutIfNeeded();
    // Once the animations are over, no more than the visible cells and one header a section may
    // remain. Views that were faded out but never removed would exceed this.
    EXPECT_LE(collection->subviews().size(), collection->visibleCells().size() + tiles->sections.size());
}

TEST_F(UICollectionViewTests, InconsistentUpdatesCauseFullReload)
{
    tiles->sections = {{"a", "b"}};
    window->layoutIfNeeded();
    bool isOver = false;
    collection->performBatchUpdates(
        [this] {
            tiles->sections = {{"c", "d", "e"}};
            // Two items less one deleted make one, but the data source now reports three. The view
            // must then drop the reported change and show the data as it is.
            collection->deleteItemsAtIndexPaths({{0, 0}});
        },
        [&](bool) { isOver = true; });
    EXPECT_EQ(seen(*collection), (QStringList{"c", "d", "e"}));
    Clock::advance(0.1);
    // The completion block has to be called even though the updates weren't carried out as
    // reported.
    EXPECT_TRUE(isOver);
}

TEST_F(UICollectionViewTests, CustomLayoutTracksScrolling)
{
    const auto cards = std::make_shared<Cards>();
    tiles->sections = {QStringList(30, "card")};
    show(cards);
    EXPECT_EQ(frames()[0].height(), 100);
    collection->setContentOffset({0, 100});
    EXPECT_EQ(collection->cellForItemAtIndexPath({0, 1})->frame(), QRectF(0, 100, 300, 100));
    EXPECT_EQ(collection->cellForItemAtIndexPath({0, 2})->frame(), QRectF(0, 200, 300, 80));
    // One pass for the first display and one for the scrolling. The queries for cells and frames
    // in between must not cause more.
    EXPECT_EQ(cards->preparations, 2);
    EXPECT_EQ(collection->subviews().size(), 2 * frames().size()); // each with its separator
}

TEST_F(UICollectionViewTests, ATapSelectsAnItem)
{
    tiles->sections = {{"a", "b", "c"}};
    window->layoutIfNeeded();
    // Three items of 90 fill the line with gaps of 15, so 20 falls into the first item and 150
    // into the second, which spans 105 to 195.
    for (const double x : {20.0, 150.0})
        driver.tap({x, 20});
    EXPECT_THAT(tiles->chosen, testing::ElementsAre(IndexPath{0, 0}, IndexPath{0, 1}));
    // The second tap replaces the first selection, while the delegate was told of both.
    EXPECT_THAT(collection->indexPathsForSelectedItems(), testing::ElementsAre(IndexPath{0, 1}));
    EXPECT_FALSE(collection->cellForItemAtIndexPath({0, 0})->isSelected());
}

TEST_F(UICollectionViewTests, MeasuresItemsAgainWhenScreenScaleChanges)
{
    struct MeasuredTiles : Tiles
    {
        QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                          const IndexPath &) override
        {
            // Measures a separate tile that is in no window, so the size follows from the text and
            // the margins of 5 points, not from the layout's item size.
            Tile tile;
            tile.label->setText("Hotel");
            return tile.systemLayoutSizeFitting(UILayoutFittingCompressedSize);
        }
    };
    tiles = std::make_shared<MeasuredTiles>();
    tiles->sections = {{"Hotel"}};
    collection->setDataSource(tiles);
    collection->setDelegate(tiles);
    window->layoutIfNeeded();
    // The window keeps its size and only the scale changes, so no change of bounds can prompt the
    // new measurement.
    UIScreen::main().resize(window->bounds().size(), 1.5);
    window->layoutIfNeeded();
    const auto &label = static_cast<Tile &>(*collection->visibleCells().front()).label;
    // With a size measured at the old scale, the label could end up lower than its text now needs.
    EXPECT_GE(label->bounds().height(), label->sizeThatFits({}).height());
}

TEST_F(UICollectionViewTests, ShowsOnlyTheCurrentPageAtEachScreenScale)
{
    struct Pages : Tiles
    {
        QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &collection, UICollectionViewFlowLayout &,
                                                          const IndexPath &) override
        {
            // A page is as large as the view itself, so its size changes with the window's width.
            return collection.bounds().size();
        }
    };
    tiles = std::make_shared<Pages>();
    tiles->sections = {{"0", "1", "2"}};
    flow->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    // Without a gap the pages adjoin, and page 2 starts at exactly two widths. A gap would shift
    // each further page.
    flow->setMinimumLineSpacing(0);
    collection->setDataSource(tiles);
    collection->setDelegate(tiles);
    collection->setTranslatesAutoresizingMaskIntoConstraints(false);
    activate({
        collection->leading() == window->leading() + 10,
        collection->trailing() == window->trailing() - 10,
        collection->top() == window->top(),
        collection->height() == 400,
    });
    // Many of these widths aren't whole numbers of pixels: a window of 321 leaves 301 points for
    // the view, which are 376.25 pixels at a scale of 1.25. Rounding the pages and the offset
    // differently would let the edge of a neighbour show.
    for (const double scale : {1.0, 1.25, 1.5, 1.75, 2.0}) {
        for (int width = 320; width < 480; ++width) {
            UIScreen::main().resize({double(width), 667}, scale);
            window->layoutIfNeeded();
            // The item sizes come from the delegate and depend on the view's bounds, so they have
            // to be asked for again after the resize.
            flow->invalidateLayout();
            for (int page = 0; page < 3; ++page) {
                collection->scrollToItemAtIndexPath({0, page}, ScrollLeft, false);
                window->layoutIfNeeded();
                // A neighbour that reaches into the view by a fraction of a point would count as
                // visible and add a second text.
                EXPECT_EQ(seen(*collection), QStringList(QString::number(page))) << width << " at " << scale;
            }
        }
    }
}

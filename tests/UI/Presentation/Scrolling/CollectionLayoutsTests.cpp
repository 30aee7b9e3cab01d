/*
 * Lays out collection views and element strips of known size and compares the resulting frames
 * with numbers worked out by hand. For collection views, show() stores the item counts, builds a
 * view with the fixture as its data source, puts it in the window and forces a layout. Tests then
 * change the offset, frame, language or items, and lay out again where the change needs it before
 * reading frames. The data source answers from the shared counts, so these must match the view
 * being laid out.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/Presentation/Scrolling/FlowLayoutWithSeparators.h"
#include "UI/Presentation/Scrolling/FlowLayoutWithSeparatorsSeparatorView.h"
#include "UI/Presentation/Scrolling/RZCollectionView.h"
#include "UI/Presentation/Scrolling/RZCollectionViewFoursLayout.h"
#include "UI/Presentation/Scrolling/RZCollectionViewStackLayout.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayout.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayoutAttributes.h"
#include "UI/Presentation/Scrolling/RZHorizontalPagesCollectionViewLayout.h"
#include "UI/Presentation/Scrolling/RZScrollView.h"
#include "UI/Presentation/Scrolling/RZSeriesViewGalleryLayout.h"

namespace {

// Keeps the progressiveness that the layout sends with the header's attributes so that a test can
// read it. The cast is to a reference, so attributes of another type throw instead of passing
// unnoticed. The initial -1 lies outside the expected values, 0 to 1.2, and so reveals a header
// that was never given attributes.
class ParallaxHeader : public UICollectionReusableView
{
public:
    void applyLayoutAttributes(const UICollectionViewLayoutAttributes &attributes) override
    {
        progressiveness = dynamic_cast<const RZHeaderFlowLayoutAttributes &>(attributes).progressiveness;
    }
    double progressiveness = -1;
};

class CollectionLayoutsTests : public ControlsFixture, public Object, public UICollectionViewDataSource
{
protected:
    template <class View = UICollectionView>
    std::shared_ptr<View> show(const std::shared_ptr<UICollectionViewLayout> &layout, const QSizeF &size,
                               std::vector<int> items)
    {
        // Set before the view gets its data source, because the first layout already asks for
        // these numbers. A later show() changes the answers for earlier views too.
        counts = std::move(items);
        auto view = std::make_shared<View>(QRectF({}, size), layout);
        // The view's type depends on the template parameter, so the template keyword is needed for
        // the compiler to parse these calls.
        view->template registerClassForCellWithReuseIdentifier<UICollectionViewCell>("cell");
        view->template registerClassForSupplementaryViewOfKind<UICollectionReusableView>(
            UICollectionElementKindSectionHeader, "header");
        view->template registerClassForSupplementaryViewOfKind<ParallaxHeader>(RZHeaderFlowLayoutStickHeader, "header");
        view->setDataSource(this);
        window->addSubview(view);
        window->layoutIfNeeded();
        return view;
    }
    static QRectF frameOf(UICollectionView &view, const IndexPath &path)
    {
        return view.layoutAttributesForItemAtIndexPath(path)->frame();
    }

    int numberOfSectionsInCollectionView(UICollectionView &) override { return int(counts.size()); }
    int collectionViewNumberOfItemsInSection(UICollectionView &, int section) override
    {
        return counts[size_t(section)];
    }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &view,
                                                                               const IndexPath &path) override
    {
        return view.dequeueReusableCellWithReuseIdentifier("cell", path);
    }
    std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &view, const QString &kind,
                                                    const IndexPath &path) override
    {
        return view.dequeueReusableSupplementaryViewOfKind(kind, "header", path);
    }

    std::vector<int> counts;
};

} // namespace

TEST_F(CollectionLayoutsTests, ParallaxHeaderShrinksAndSticks)
{
    const auto layout = std::make_shared<RZHeaderFlowLayout>();
    layout->setItemSize({300, 100});
    layout->setMinimumLineSpacing(0);
    layout->setHeaderReferenceSize({300, 40});
    layout->setParallaxHeaderReferenceSize({300, 200});
    layout->setParallaxHeaderMinimumReferenceSize({300, 50});
    layout->setParallaxHeaderAlwaysOnTop(true);
    const auto view = show(layout, {300, 400}, {5, 5});
    // The parallax header takes 200, and both sections take 40 for the header plus 5 * 100 for the
    // items.
    EXPECT_EQ(view->contentSize().height(), 200 + 2 * 540);

    // The parallax header's top follows the offset and its height is 200 minus the offset, but not
    // under 50. Progressiveness is (height - 50) / (200 - 50): 125 gives 0.5, and 230 while pulled
    // down gives 1.2. A section header sticks right below, at offset + 50, so offset 300 puts the
    // first one at 350. At 680 it would be at 730, but the second section starts at 740 and a
    // header is 40 high, so it is pushed up to 700.
    const struct
    {
        double offset, top, height, progressiveness, firstSection, secondSection;
    } cases[] = {
        {-30, -30, 230, 1.2, 200, 740}, // pulled down
        {0, 0, 200, 1, 200, 740},       {75, 75, 125, 0.5, 200, 740}, {150, 150, 50, 0, 200, 740},
        {300, 300, 50, 0, 350, 740},    {680, 680, 50, 0, 700, 740}, // the next section pushes
        {750, 750, 50, 0, 700, 800},
    };
    const auto header = [&](const QString &kind, const IndexPath &path) {
        return view->supplementaryViewForElementKind(kind, path);
    };
    for (const auto &at : cases) {
        view->setContentOffset({0, at.offset});
        window->layoutIfNeeded();
        const auto parallax = std::dynamic_pointer_cast<ParallaxHeader>(header(RZHeaderFlowLayoutStickHeader, {0}));
        ASSERT_TRUE(parallax) << at.offset;
        EXPECT_EQ(parallax->frame(), QRectF(0, at.top, 300, at.height)) << at.offset;
        EXPECT_NEAR(parallax->progressiveness, at.progressiveness, 1e-9) << at.offset;
        // A section header has a view only while it is near the visible area, so its position is
        // compared only when it exists.
        if (const auto first = header(UICollectionElementKindSectionHeader, {0, 0}))
            EXPECT_EQ(first->frame().top(), at.firstSection) << at.offset;
        if (const auto second = header(UICollectionElementKindSectionHeader, {1, 0}))
            EXPECT_EQ(second->frame().top(), at.secondSection) << at.offset;
    }
    // At the last offset, 750, the first header ends at 740 and has scrolled out of sight.
    EXPECT_FALSE(header(UICollectionElementKindSectionHeader, {0, 0}));
    layout->setDisableStickyHeaders(true);
    view->setContentOffset({0, 745});
    window->layoutIfNeeded();
    // While sticking, the header would be at 745 + 50 = 795; with that off it stays at its natural
    // 740.
    EXPECT_EQ(header(UICollectionElementKindSectionHeader, {1, 0})->frame().top(), 740);
}

TEST_F(CollectionLayoutsTests, RepeatsOneLargeTileAndFourSmallOnes)
{
    // A full group is one tile 440 wide and two columns of two small tiles, 100 wide, so the sixth
    // item starts a new group at 440 + 100 + 100 = 640. A small tile alone in its column takes the
    // whole height and is 150 wide, which the third or fifth item turns back into a pair.
    const struct
    {
        int items;
        QRectF last;
    } cases[] = {
        {1, {0, 0, 440, 200}},     {2, {440, 0, 150, 200}}, // alone in its column
        {3, {440, 100, 100, 100}}, {4, {540, 0, 150, 200}}, {5, {540, 100, 100, 100}}, {6, {640, 0, 440, 200}},
    };
    for (const auto &[items, last] : cases) {
        const auto view = show(std::make_shared<RZCollectionViewFoursLayout>(), {320, 200}, {items});
        EXPECT_EQ(frameOf(*view, {0, items - 1}), last) << items;
        EXPECT_EQ(view->contentSize(), QSizeF(last.right(), 200)) << items;
    }
    const auto view = show(std::make_shared<RZCollectionViewFoursLayout>(), {320, 200}, {2, 5});
    // The second section is expected at 640, the width of a full group, although the two items of
    // the first one end at 590.
    EXPECT_EQ(frameOf(*view, {1, 0}).left(), 640);
    view->setContentOffset({300, 0});
    view->reloadData();
    window->layoutIfNeeded();
    // Reloading while scrolled must not work the offset into the frames.
    EXPECT_EQ(frameOf(*view, {0, 0}).left(), 0);
}

TEST_F(CollectionLayoutsTests, RecomputesPagesOnWidthChange)
{
    const auto layout = std::make_shared<RZHorizontalPagesCollectionViewLayout>();
    const auto view = show(layout, {320, 200}, {7});
    // Three items fit on a page of 320 by 200, so seven items need three pages: 3 * 320 = 960.
    EXPECT_EQ(view->contentSize(), QSizeF(960, 200));
    EXPECT_EQ(frameOf(*view, {0, 3}).left(), 320);
    EXPECT_NEAR(frameOf(*view, {0, 0}).width(), 105.67, 0.01);
    EXPECT_EQ(frameOf(*view, {0, 0}).height(), 120);

    view->setFrame({0, 0, 600, 410});
    window->layoutIfNeeded();
    // The larger page holds two rows of three. Item 3 starts the second row, item 6 opens the
    // second page, and seven items need two pages.
    EXPECT_EQ(view->contentSize(), QSizeF(1200, 410));
    EXPECT_EQ(frameOf(*view, {0, 3}).topLeft(), QPointF(0, 199));
    EXPECT_EQ(frameOf(*view, {0, 6}).topLeft(), QPointF(600, 0));

    layout->setItemSize({1000, 1000});
    window->layoutIfNeeded();
    // An item larger than the page still gets a page to itself, so there are seven pages of 600.
    EXPECT_EQ(view->contentSize().width(), 7 * 600);
    EXPECT_EQ(show(layout, {320, 200}, {0})->contentSize().width(), 0);
}

TEST_F(CollectionLayoutsTests, StacksCardsAndAnimatesThemOut)
{
    const auto view = show(std::make_shared<RZCollectionViewStackLayout>(), {375, 300}, {3});
    const QRectF top = frameOf(*view, {0, 0});
    EXPECT_EQ(top.bottomLeft(), QPointF(0, 300));
    // Cards further back are shifted right and up, by 16 both ways for item 2, so their edges show
    // behind the front card.
    EXPECT_EQ(frameOf(*view, {0, 2}), top.translated(16, -16));
    // The last subview is drawn in front, so item 0 has to be the last one.
    EXPECT_EQ(view->subviews().back(), view->cellForItemAtIndexPath({0, 0}));

    const auto card = view->cellForItemAtIndexPath({0, 0});
    // The data source must already give the new count when the deletion is announced, because the
    // view asks it again.
    counts = {2};
    view->deleteItemsAtIndexPaths({{0, 0}});
    // The card's centre takes its final value at once, while the card stays in the view until the
    // animation has ended.
    EXPECT_EQ(card->center(), QPointF());
    driver.wait(1);
    EXPECT_EQ(card->superview(), nullptr);
    EXPECT_EQ(view->cellForItemAtIndexPath({0, 0})->frame(), top);
}

TEST_F(CollectionLayoutsTests, CollectionScrollsRightToLeft)
{
    application.readsRightToLeft = true;
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setItemSize({100, 100});
    const auto view = show<RZCollectionView>(layout, {300, 100}, {9});
    const auto expectFirstCellAt = [&](double x) {
        const auto cell = view->cellForItemAtIndexPath({0, 0});
        // Window coordinates, since the cell's own frame does not tell where it ends up on screen.
        // Reading right to left, the first cell is at the right edge: 300 - 100 = 200.
        EXPECT_EQ(cell->convertRectTo(cell->bounds(), nullptr), QRectF(x, 0, 100, 100));
        // The cell's x axis must still run from left to right, otherwise its content would appear
        // mirrored.
        EXPECT_LT(cell->convertPointTo({0, 0}, nullptr).x(), cell->convertPointTo({1, 0}, nullptr).x());
    };
    expectFirstCellAt(200);
    application.readsRightToLeft = false;
    // The flag is changed first so that whatever reacts to this call reads the new direction.
    UIApplication::languageChanged();
    window->layoutIfNeeded();
    expectFirstCellAt(0);
}

TEST_F(CollectionLayoutsTests, SeparatorsHaveTheirColour)
{
    FlowLayoutWithSeparatorsSeparatorLayoutAttributes line;
    const auto same = line.copy();
    EXPECT_TRUE(line.isEqual(*same));
    line.separatorColor = Qt::red;
    // The colour has to count in the comparison, or a line that changed nothing but its colour
    // would pass as unchanged.
    EXPECT_FALSE(line.isEqual(*same));
    FlowLayoutWithSeparatorsSeparatorView view;
    view.applyLayoutAttributes(line);
    EXPECT_EQ(view.backgroundColor(), QColor(Qt::red));
}

TEST_F(CollectionLayoutsTests, LaysOutGroupsSideBySideUnderTitles)
{
    struct Groups : Object, RZSeriesViewLayoutConfiguration
    {
        int numberOfGroupsInSeriesLayout(RZSeriesViewLayout &) override { return 3; }
        // Returns the group's index as its size, so the groups have 0, 1 and 2 elements and the
        // first one covers the empty case.
        int seriesLayoutNumberOfElementsInGroup(RZSeriesViewLayout &, int group) override { return group; }
    } groups;
    const auto strip = add<RZScrollView>({0, 0, 768, 200});
    RZSeriesViewGalleryLayout layout;
    EXPECT_TRUE(layout.elementsInRect({}).empty());
    layout.elementSize = {240, 160};
    layout.minimumHorizontalElementOffset = 5;
    layout.groupInsets = {0, 16, 0, 10};
    layout.headerHeight = 20;
    layout.setConfigurator(&groups);
    layout.setSeriesView(strip);
    layout.recalculateLayout();
    const auto elements = layout.elementsInRect({});
    // Three elements and two titles; the empty group gets no title. The empty rectangle does not
    // filter anything out here.
    ASSERT_EQ(elements.size(), 5);
    // Below the title of 20 there are 180 left, and an element 160 high is centred in them: 20 +
    // (180 - 160) / 2 = 30.
    EXPECT_EQ(elements[0].frame, QRectF(16, 30, 240, 160));
    EXPECT_EQ(elements[1].indexPath, IndexPath{1});
    EXPECT_EQ(elements[1].frame, QRectF(16, 0, 245, 20));
    // The first filled group takes 16 + 245 + 10 = 271, where 245 is the element plus its offset
    // of 5. The second element of the next group follows after another inset of 16 and one step of
    // 245.
    EXPECT_EQ(elements[3].frame, QRectF(271 + 16 + 245, 30, 240, 160));

    strip->setFrame({0, 0, 768, 100});
    layout.recalculateLayout();
    // With a strip of 100 only 80 remain below the title, so the element shrinks to 80 and starts
    // right at 20.
    EXPECT_EQ(layout.elementsInRect({})[0].frame, QRectF(16, 20, 240, 80));
}

TEST_F(CollectionLayoutsTests, SeparatorsFillTheGapsBetweenItems)
{
    const auto layout = std::make_shared<FlowLayoutWithSeparators>();
    layout->setItemSize({300, 40});
    layout->setMinimumLineSpacing(1);
    layout->setSeparatorInset(5);
    const auto view = show(layout, {300, 200}, {3});
    const auto separator = [&](int item) {
        return layout->layoutAttributesForDecorationViewOfKind(FlowLayoutWithSeparators::separatorKind, {0, item});
    };
    // Three items and three separators: the one after the last item is still returned, but hidden.
    EXPECT_EQ(layout->layoutAttributesForElementsInRect(view->bounds()).size(), 6u);
    // Two items of 40 and one gap of 1 come before it, so it starts at 81. The inset of 5 on both
    // sides leaves 290 of the 300.
    EXPECT_EQ(separator(1)->frame(), QRectF(5, 81, 290, 1));
    EXPECT_FALSE(separator(1)->isHidden());
    EXPECT_TRUE(separator(2)->isHidden());
}

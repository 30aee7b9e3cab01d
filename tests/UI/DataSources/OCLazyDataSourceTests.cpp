/*
 * Runs lazy enumerators on their own, then drives a real table through a data source built from
 * them. A section pairs source objects with a cell factory and offers the result as an enumerable
 * of items. The source takes a list of such enumerables and passes their items to the bridge,
 * which answers the table's questions about sections, rows, headers and heights. The table tests
 * share one window, table, bridge and source, and read results back from the table or from
 * callbacks.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DataSources/OCLazyDataSource.h"
#include "UI/DataSources/OCLazyTableViewCellFactory.h"
#include "UI/DataSources/OCLazyTableViewHeaderFooterFactory.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// A source object that is not a string, so a row can reach it only through sourceObject, which
// checks the type held by the variant.
class Place : public Object
{
public:
    explicit Place(const QString &name) : name(name) {}
    const QString name;
};

class ScrollListener : public Object, public UIScrollViewDelegate
{
public:
    void scrollViewDidScroll(UIScrollView &) override { ++scrolls; }
    int scrolls = 0;
};

class LazyDataSourceTests : public testing::Test
{
protected:
    // The table has to be inside the window, because tests lay it out by calling layoutIfNeeded on
    // the window.
    LazyDataSourceTests() { window->addSubview(table); }

    // Makes a factory whose cells show the item converted to a string, so it suits sections made
    // from a QStringList.
    static std::shared_ptr<OCLazyTableViewCellFactory> textRows(const QString &reuseIdentifier)
    {
        auto factory = OCLazyTableViewCellFactoryWithClass<UITableViewCell>(reuseIdentifier);
        factory->setConfigureBlock([](const QVariant &item, const OCLazyTableViewCellContext &context) {
            context.cell->textLabel()->setText(item.toString());
        });
        return factory;
    }
    // Reads the texts from the table's own cells rather than from the source, so a result here has
    // passed through the bridge, the factory and its configure block.
    QStringList shown(int section) const
    {
        QStringList texts;
        for (int row = 0; row < table->numberOfRowsInSection(section); ++row)
            texts.append(table->cellForRowAtIndexPath({section, row})->textLabel()->text());
        return texts;
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QRectF(0, 0, 320, 600));
    std::shared_ptr<UITableView> table = std::make_shared<UITableView>(QRectF(0, 0, 320, 600));
    // The bridge needs the table and the source needs the bridge. Members are initialised in the
    // order of declaration, so these lines must stay in this order.
    std::shared_ptr<OCLazyDataSourceBridge> bridge = OCLazyDataSourceBridgeForTableView(*table);
    std::shared_ptr<OCLazyDataSource> source = OCLazyDataSourceMake(bridge);
};

} // namespace

TEST(LazyEnumeratorsTests, EvaluatesOnlyConsumedElements)
{
    int made = 0;
    const auto numbers = OCLazyDataSourceEnumerableMake([&] {
        // The position lives in the closure, so a new enumerator starts at 0, while the counter is
        // shared by reference. The generator has no end of its own: the loop below stops only
        // because take limits it.
        return OCLazyDataSourceEnumeratorMake([&made, next = 0]() mutable {
            ++made;
            return std::optional(next++);
        });
    });
    std::vector<int> taken;
    // Skipping 2 drops 0 and 1, taking 3 gives 2, 3 and 4, and the second enumerator then adds 7
    // and 8.
    for (int number : numbers.enumerator().skip(2).take(3).concat(OCLazyDataSourceEnumeratorOver(std::vector{7, 8})))
        taken.push_back(number);
    EXPECT_THAT(taken, ElementsAre(2, 3, 4, 7, 8));
    // The generator ran for 0 to 4 only. A sixth call would mean that take looks one element too
    // far before it ends.
    EXPECT_EQ(made, 5);
    EXPECT_EQ(numbers.enumerator().next(), 0); // from the start again
    // Skipping more elements than there are gives an ended enumerator, not an error.
    EXPECT_EQ(OCLazyDataSourceEnumeratorOver(std::vector{1}).skip(4).next(), std::nullopt);
}

TEST_F(LazyDataSourceTests, ConsecutiveItemsOfSectionFormOneTableSection)
{
    const auto places = OCLazyDataSourceSectionMake(QStringList{"a", "b", "c"}, textRows("place"));
    const auto banners = OCLazyDataSourceSectionMake(QStringList{"sign in"}, textRows("banner"));
    const auto header =
        OCLazyTableViewHeaderFooterFactoryMake([](UITableView &) { return std::make_shared<UIView>(); });
    header->setHeightBlock([](UITableView &) { return 30; });
    places->setHeaderViewFactory(header);
    // Yields a, b, sign in, c. The items keep a link to the section they came from, and the table
    // starts a new section wherever that link changes, so this single enumerable gives three table
    // sections.
    const auto mixed = OCLazyDataSourceEnumerableMake([&] {
        return places->items()
            .enumerator()
            .take(2)
            .concat(banners->items().enumerator())
            .concat(places->items().enumerator().skip(2));
    });
    // The second enumerable has no items and therefore adds no table section: the count below is
    // 3, not 4.
    source->setSource({mixed, OCLazyDataSourceSectionMake(QStringList(), textRows("none"))->items()});

    ASSERT_EQ(table->numberOfSections(), 3);
    EXPECT_THAT(shown(0), ElementsAre("a", "b"));
    EXPECT_THAT(shown(1), ElementsAre("sign in"));
    EXPECT_THAT(shown(2), ElementsAre("c"));
    // Table sections 0 and 2 both come from the places section. Its header factory therefore
    // serves the later run too, while the banners have no factory and get height 0.
    EXPECT_EQ(table->rectForHeaderInSection(2).height(), 30);
    EXPECT_EQ(table->rectForHeaderInSection(1).height(), 0);
    EXPECT_EQ(bridge->itemForIndexPath({1, 0}).section, banners);
    // A row past the end of its section yields an item with a null section, so callers can test
    // for that instead of checking the range first.
    EXPECT_EQ(bridge->itemForIndexPath({1, 1}).section, nullptr);

    source->setSource({});
    EXPECT_EQ(table->numberOfSections(), 0);
}

TEST_F(LazyDataSourceTests, RowsReceiveTheirSourceObjects)
{
    const std::vector places = {std::make_shared<Place>("Lisbon"), std::make_shared<Place>("Porto")};
    const auto rows = OCLazyTableViewCellFactoryWithStyle(UITableViewCellStyle::Subtitle, "place");
    QStringList events;
    // The height depends on both the position and the object. Porto in row 1 gives 1 * 10 + 5 =
    // 15.
    rows->setHeightBlock([](const QVariant &item, const OCLazyTableViewCellContext &context) {
        return context.sourceIndexPath.row * 10 + sourceObject<Place>(item)->name.size();
    });
    rows->setWillDisplayBlock([&](const QVariant &item, const OCLazyTableViewCellContext &) {
        events.append("shown " + sourceObject<Place>(item)->name);
    });
    // Empties the source from inside its own callback, so the bridge must cope with losing its
    // items while it reports a selection. The name is read before that, while the item is surely
    // still there.
    rows->setDidSelectBlock([&](const QVariant &item, const OCLazyTableViewCellContext &context) {
        context.deselectCellAnimated(false);
        events.append("chosen " + sourceObject<Place>(item)->name);
        source->setSource({});
    });
    source->setSource({OCLazyDataSourceSectionMake(places, rows)->items()});
    window->layoutIfNeeded();
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 1}).height(), 15);

    table->selectRowAtIndexPath({0, 1}, false, UITableViewScrollPosition::None);
    // Selecting a row in code does not run the selection block, so the test makes the delegate
    // call itself. The single "chosen" event below confirms this.
    bridge->tableViewDidSelectRowAtIndexPath(*table, {0, 1});
    EXPECT_THAT(events, ElementsAre("shown Lisbon", "shown Porto", "chosen Porto"));
    // A variant that holds something other than an object gives null.
    EXPECT_EQ(sourceObject<Place>(QVariant(3)), nullptr);
}

TEST_F(LazyDataSourceTests, ForwardsScrollCallbacksExceptDuringReload)
{
    const auto listener = std::make_shared<ScrollListener>();
    bridge->setScrollViewDelegate(listener);
    source->setSource({OCLazyDataSourceSectionMake(QStringList(100, "row"), textRows("row"))->items()});
    window->layoutIfNeeded();
    table->setContentOffset({0, 2000}, false);
    window->layoutIfNeeded();
    // Reads the count and resets it in one step, so the final check sees only callbacks from the
    // reload.
    EXPECT_GT(std::exchange(listener->scrolls, 0), 0);
    // Three rows cannot reach down to an offset of 2000, so the table has to change its position.
    // That movement comes from the reload and not from the user, and the listener must not hear of
    // it.
    source->setSource({OCLazyDataSourceSectionMake(QStringList(3, "row"), textRows("row"))->items()});
    window->layoutIfNeeded();
    EXPECT_EQ(listener->scrolls, 0);
}

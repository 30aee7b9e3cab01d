/*
 * Tests that a composed data source translates between the sections of its children and those of
 * the table, also when containers are nested. Tests change the texts of a child, notify it, and
 * compare the cells that the table really shows with the expected texts. The fixture also counts
 * the messages logged through Qt, since an inconsistent update may be reported without a visible
 * error. Tests that compare content after updates expect that count to be zero.
 */
#include "DataSources/RZComposedDataSource.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/RandomChanges.h"
#include "Platform/Views/UIWindow.h"

#include "Texts.h"

#include <gmock/gmock.h>

namespace {

// Global because Qt takes a plain function as message handler, and a lambda can be one only if it
// captures nothing.
int warningCount = 0;

class ComposedDataSourceTests : public testing::Test
{
protected:
    ComposedDataSourceTests()
    {
        // Time stands still, except where a test advances it.
        Clock::hold();
        warningCount = 0;
        // Counts messages of every type, debug output included, and still prints them. The
        // previous handler is kept for the destructor to restore.
        before_ = qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &message) {
            ++warningCount;
            fprintf(stderr, "%s\n", qPrintable(message));
        });
        window->addSubview(table);
    }
    ~ComposedDataSourceTests() override { qInstallMessageHandler(before_); }

    // Connects the root to the table. Sources added to the root later aren't covered by this
    // registration of views.
    void show()
    {
        root->registerReusableViewsWithTableView(*table);
        root->setDelegate(delegate);
        table->setDataSource(root);
        table->setDelegate(root);
        window->layoutIfNeeded();
    }

    // Reads the texts back from the cells instead of the data sources. A row without a cell gives
    // an empty text and so differs from the expected one.
    std::vector<QStringList> shown() const
    {
        std::vector<QStringList> sections(size_t(table->numberOfSections()));
        for (int section = 0; section < int(sections.size()); ++section) {
            for (int row = 0; row < table->numberOfRowsInSection(section); ++row) {
                const auto cell = table->cellForRowAtIndexPath({section, row});
                sections[size_t(section)].append(cell ? cell->textLabel()->text() : QString());
            }
        }
        return sections;
    }

    // High enough for all rows of these tests to be visible, since shown() needs a cell for each.
    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QRectF(0, 0, 200, 5000));
    std::shared_ptr<UITableView> table = std::make_shared<UITableView>(QRectF(0, 0, 200, 5000));
    std::shared_ptr<RZDefaultDataSourceDelegate> delegate = std::make_shared<RZDefaultDataSourceDelegate>(*table);
    std::shared_ptr<RZComposedDataSource> root = std::make_shared<RZComposedDataSource>();
    std::shared_ptr<RZComposedDataSource> inner = std::make_shared<RZComposedDataSource>();

private:
    QtMessageHandler before_;
};

// Reports a change that was already made to the texts. Insertions are named by their place after
// the update, removals and reloads by the place before it, and moves by both.
void tell(RZDataSource &source, const ListChange &change)
{
    const bool isSection = change.isOfSection();
    switch (change.kind) {
    case ListChange::Kind::Insert:
        isSection ? source.notifySectionsInserted({change.after.section})
                  : source.notifyItemsInsertedAtIndexPaths({change.after});
        break;
    case ListChange::Kind::Delete:
        isSection ? source.notifySectionsRemoved({change.before.section})
                  : source.notifyItemsRemovedAtIndexPaths({change.before});
        break;
    case ListChange::Kind::Reload: source.notifyItemsRefreshedAtIndexPaths({change.before}); break;
    case ListChange::Kind::Move:
        isSection ? source.notifySectionMovedFrom(change.before.section, change.after.section)
                  : source.notifyItemMovedFromIndexPath(change.before, change.after);
        break;
    }
}

} // namespace

TEST_F(ComposedDataSourceTests, UpdatesTableWhenChildrenAreAddedOrRemoved)
{
    const auto first = std::make_shared<Texts>(std::vector<QStringList>{{"a", "b"}, {"c"}});
    const auto empty = std::make_shared<Texts>();
    const auto second = std::make_shared<Texts>(std::vector<QStringList>{{"d"}});
    const auto last = std::make_shared<Texts>(std::vector<QStringList>{{"e"}});
    // Three of them join only after show(), so they register their cells themselves.
    for (const auto &source : {first, empty, second, last})
        source->registerReusableViewsWithTableView(*table);
    root->addDataSource(first);
    show();
    root->addDataSource(last);
    EXPECT_EQ(shown(), (std::vector<QStringList>{{"a", "b"}, {"c"}, {"e"}}));
    // A child without sections takes a place among the children but none in the table: second
    // becomes child 2 and also section 2, after the two sections of first.
    root->insertDataSource(empty, 1);
    root->insertDataSource(second, 2);
    EXPECT_EQ(shown(), (std::vector<QStringList>{{"a", "b"}, {"c"}, {"d"}, {"e"}}));
    EXPECT_EQ(root->dataSourceForSectionAtIndex(2), second);

    root->removeDataSource(first);
    EXPECT_EQ(shown(), (std::vector<QStringList>{{"d"}, {"e"}}));
    EXPECT_EQ(first->delegate(), nullptr);

    // All of this at once
    root->notifyBatchUpdate([&] {
        // The children go from empty, second, last to empty, last, first. As first joins in the
        // same batch that adds its section "f", that section must appear once, not twice.
        root->removeDataSource(second);
        root->addDataSource(first);
        first->sections.push_back({"f"});
        first->notifySectionsInserted({2});
        last->sections[0].append("g");
        last->notifyItemsInsertedAtIndexPaths({{0, 1}});
    });
    EXPECT_EQ(shown(), (std::vector<QStringList>{{"e", "g"}, {"a", "b"}, {"c"}, {"f"}}));
    EXPECT_EQ(warningCount, 0);
}

TEST_F(ComposedDataSourceTests, MapsBatchedChangesFromSeveralChildren)
{
    RandomChanges random(11);
    std::vector<std::shared_ptr<Texts>> leaves;
    for (int i = 0; i < 4; ++i) {
        // The root ends up with leaf 0, inner (leaves 1 and 2) and leaf 3. With two sections each
        // at the start, leaf 2 begins at section 4 of the table.
        leaves.push_back(std::make_shared<Texts>(std::vector<QStringList>{{random.newText(), random.newText()}, {}}));
        (i == 1 || i == 2 ? inner : root)->addDataSource(leaves.back());
        if (i == 1)
            root->addDataSource(inner);
    }
    show();
    for (int round = 0; round < 100; ++round) {
        const auto change = [&] {
            std::vector<std::pair<RZDataSource *, ListChange>> changes;
            for (const auto &leaf : leaves) {
                // Each change goes to a random place in the list, so the children's notifications
                // are mixed and even those of one leaf lose their order. The result mustn't depend
                // on it.
                for (const ListChange &one : random.apply(leaf->sections))
                    changes.insert(changes.begin() + random.below(int(changes.size()) + 1), {leaf.get(), one});
            }
            // Notifications start only after all leaves have changed, so the sources already hold
            // their final texts.
            for (const auto &[leaf, one] : changes)
                tell(*leaf, one);
        };
        // Started by the root, an inner container or a leaf
        const std::vector<RZDataSource *> batchSources = {root.get(), inner.get(), leaves[2].get()};
        batchSources[size_t(round % 3)]->notifyBatchUpdate(change);
        // The leaves were added in table order, so joining their sections gives the whole table.
        std::vector<QStringList> expected;
        for (const auto &leaf : leaves)
            std::ranges::copy(leaf->sections, std::back_inserter(expected));
        // Stops at the first difference, because each round builds on the one before.
        ASSERT_EQ(shown(), expected) << "round " << round;
        ASSERT_EQ(warningCount, 0) << "round " << round;
        Clock::advance(1);
    }
}

TEST_F(ComposedDataSourceTests, ChildrenUseLocalSections)
{
    const auto first = std::make_shared<Texts>(std::vector<QStringList>{{"a"}, {"b"}});
    const auto second = std::make_shared<Texts>(std::vector<QStringList>{{}, {"c", "d"}});
    inner->addDataSource(first);
    inner->addDataSource(second);
    // Added before inner, so "0" is section 0, first has sections 1 and 2, and second has 3 and 4.
    root->addDataSource(std::make_shared<Texts>(std::vector<QStringList>{{"0"}}));
    root->addDataSource(inner);
    show();

    // The child's own view of the table, in which table section 4 is section 1.
    UITableView &own = *second->tableView();
    EXPECT_EQ(own.numberOfSections(), 2);
    EXPECT_EQ(own.bounds().size(), table->bounds().size());
    EXPECT_EQ(own.cellForRowAtIndexPath({1, 1}), table->cellForRowAtIndexPath({4, 1}));
    EXPECT_EQ(own.indexPathsForVisibleRows(), (std::vector<IndexPath>{{1, 0}, {1, 1}}));
    // A cell that belongs to another child has no index path here.
    EXPECT_EQ(own.indexPathForCell(*table->cellForRowAtIndexPath({0, 0})), IndexPath());
    // Section 3 is empty, so the first row of second is in section 4.
    EXPECT_EQ(root->firstIndexPathForDataSource(*second), (IndexPath{4, 0}));
    EXPECT_EQ(root->firstIndexPathForDataSource(Texts()), IndexPath());

    table->selectRowAtIndexPath({4, 1}, false, UITableViewScrollPosition::None);
    // The child is asked in its own sections, but the answer returns in those of the table.
    EXPECT_EQ(root->tableViewWillSelectRowAtIndexPath(*table, {4, 1}), (IndexPath{4, 1}));
    root->tableViewDidSelectRowAtIndexPath(*table, {4, 1});
    EXPECT_EQ(second->chosen, (IndexPath{1, 1}));
    EXPECT_EQ(table->indexPathForSelectedRow(), IndexPath());
}

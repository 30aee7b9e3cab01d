/*
 * Runs a table view inside a simulated window and compares what it shows with what its data says.
 * Rows is both data source and delegate: a test usually changes its lists first, then tells the
 * table, and reads the outcome back through the visible texts, row rects and recorded events. The
 * fixture's table is 320 by 440 points with rows of 44, so ten rows fill it and expected places
 * can be computed by hand. Tests advance the time themselves, which lets them inspect or interrupt
 * updates halfway through an animation.
 */
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"

#include "RandomChanges.h"

#include <gmock/gmock.h>

using enum UITableViewRowAnimation;

namespace {

// A data source of strings that records the delegate callbacks.
class Rows : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    int numberOfSectionsInTableView(UITableView &) override { return int(sections.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override
    {
        return int(sections[size_t(section)].size());
    }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        // Bypasses the reuse queue, so that a test can follow one particular cell through reloads.
        // It belongs to the place and not to the text: whichever row comes first gets it.
        if (kept && path == IndexPath{0, 0})
            return kept;
        // The fixture registers something for this identifier, which is why the result is used
        // without a null check.
        auto cell = table.dequeueReusableCellWithIdentifier("row");
        cell->textLabel()->setText(text(path));
        cell->textLabel()->setNumberOfLines(0);
        return cell;
    }
    // value() returns an empty string past the end of the list, so a test without headers can
    // leave titles empty.
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override { return titles.value(section); }
    QStringList sectionIndexTitlesForTableView(UITableView &) override { return indexTitles; }
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        // Heights are looked up by text, so a height follows its row when rows are inserted or
        // moved, and rows with the same text share one.
        return heights.contains(text(path)) ? heights[text(path)] : table.rowHeight();
    }
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &) override
    {
        if (willDisplay)
            willDisplay();
    }
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return isEditable; }
    bool tableViewCanMoveRowAtIndexPath(UITableView &, const IndexPath &) override { return isEditable; }
    void tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle, const IndexPath &path) override
    {
        // The data has to change before the table is told, because the table compares its new row
        // counts with the reported change.
        sections[size_t(path.section)].removeAt(path.row);
        table.deleteRowsAtIndexPaths({path}, Automatic);
    }
    void tableViewMoveRowAtIndexPath(UITableView &, const IndexPath &from, const IndexPath &to) override
    {
        // The target is a place in the list after the removal, so the text is taken out before it
        // is inserted. Moving row 0 of b, c, d to row 1 first leaves c, d and then gives c, b, d.
        const QString text = sections[size_t(from.section)].takeAt(from.row);
        sections[size_t(to.section)].insert(to.row, text);
    }
    // Goes up when a swipe opens and down when it ends, so a value other than 0 with no swipe open
    // means that the two calls didn't pair up.
    void tableViewWillBeginEditingRowAtIndexPath(UITableView &, const IndexPath &) override { ++openSwipes; }
    void tableViewDidEndEditingRowAtIndexPath(UITableView &, const IndexPath &) override { --openSwipes; }
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        // An empty path tells the table to refuse the selection.
        return text(path) == refused ? IndexPath() : path;
    }
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        events << "selected " + text(path);
    }
    void tableViewDidDeselectRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        events << "deselected " + text(path);
    }

    const QString &text(const IndexPath &path) const { return sections[size_t(path.section)][path.row]; }

    std::vector<QStringList> sections;
    QStringList titles, indexTitles;
    QHash<QString, double> heights;
    QStringList events;
    QString refused;
    std::function<void()> willDisplay;
    std::shared_ptr<UITableViewCell> kept; // of the first row
    bool isEditable = false;
    int openSwipes = 0;
};

// Lays its text out by constraints.
class Paragraph : public UITableViewCell
{
public:
    Paragraph()
    {
        const auto &content = contentView();
        content->addSubview(text);
        text->setNumberOfLines(0);
        text->setTranslatesAutoresizingMaskIntoConstraints(false);
        activate({
            text->leading() == content->leading() + 20,
            text->trailing() == content->trailing() - 20,
            text->top() == content->top() + 10,
            text->bottom() == content->bottom() - 10,
        });
    }

    const std::shared_ptr<UILabel> text = std::make_shared<UILabel>();
};

QStringList numbers(int count)
{
    QStringList texts;
    for (int i = 0; i < count; ++i)
        texts << QString::number(i);
    return texts;
}

class UITableViewTests : public testing::Test
{
protected:
    UITableViewTests() { show(UITableViewStyle::Plain); }

    void show(UITableViewStyle style)
    {
        // Can be called again within a test, for another style or a fresh table. The new table
        // shares the data of the old one, which leaves the window first.
        if (table)
            table->removeFromSuperview();
        table = std::make_shared<UITableView>(QRectF(0, 0, 320, 440), style);
        table->registerClassForCellReuseIdentifier<UITableViewCell>("row");
        table->setRowHeight(44);
        table->setDataSource(rows);
        table->setDelegate(rows);
        window->addSubview(table);
    }

    QStringList seen() const
    {
        QStringList texts;
        for (const auto &cell : table->visibleCells())
            texts << cell->textLabel()->text();
        return texts;
    }

    void drag(const QPointF &from, const QPointF &to, double rest = 0)
    {
        // The touch must meet the cells where the latest data puts them, so pending layout is done
        // first.
        window->layoutIfNeeded();
        driver.touch(from);
        // Holding still before moving is what tells the dragging of a row from scrolling or
        // swiping.
        driver.wait(rest);
        driver.moveTo(to, 0.2);
        driver.lift();
    }
    void tap(const QPointF &point)
    {
        window->layoutIfNeeded();
        driver.tap(point);
        // Leaves time for the animations that the tap starts, so callers see the settled state.
        driver.wait(1);
    }

    Driver driver;
    const std::shared_ptr<UIWindow> &window = driver.window();
    std::shared_ptr<Rows> rows = std::make_shared<Rows>();
    std::shared_ptr<UITableView> table;
};

} // namespace

TEST_F(UITableViewTests, CreatesOnlyVisibleRows)
{
    rows->sections = {numbers(10000)};
    table->reloadData();
    EXPECT_EQ(table->contentSize().height(), 440000);
    EXPECT_EQ(seen(), numbers(10));
    // The offset is in the middle of row 5000, so half a row shows at either end: nine whole rows
    // and two halves make 11, or ten rows of height in all.
    table->setContentOffset({0, 44 * 5000 + 22});
    EXPECT_EQ(seen().size(), 11);
    EXPECT_EQ(seen().front(), "5000");
    // Allows one subview besides the 11 cells, so cells that scrolled out can't pile up.
    EXPECT_LE(table->subviews().size(), 12);
}

TEST_F(UITableViewTests, AccessibilityLabelOfRowOmitsTransparentTexts)
{
    rows->sections = {{"Lisbon"}};
    table->reloadData();
    const auto cell = table->visibleCells().front();
    const auto badge = std::make_shared<UILabel>();
    badge->setText("Saved");
    cell->contentView()->addSubview(badge);
    EXPECT_EQ(cell->accessibilityLabel(), "Lisbon, Saved");
    badge->setAlpha(0);
    EXPECT_EQ(cell->accessibilityLabel(), "Lisbon");
}

TEST_F(UITableViewTests, PinsHeadersUntilTheirSectionEnds)
{
    rows->sections = {numbers(5), numbers(20)};
    rows->titles = {"A", "B"};
    table->setSectionHeaderHeight(28);
    // Gives the place of a header relative to the top of the visible part, or -1 if the section
    // has no header view at the moment.
    const auto headerTop = [this](int section) {
        const auto header = table->headerViewForSection(section);
        return header ? header->frame().top() - table->contentOffset().y() : -1;
    };
    table->setContentOffset({0, 100});
    EXPECT_EQ(headerTop(0), 0);
    for (const double inset : {60, 0}) {
        table->setContentInset({.top = inset});
        // A pinned header stops below the inset, not at the very top of the table.
        EXPECT_EQ(headerTop(0), inset);
    }
    table->setContentOffset({0, 5 * 44 + 10});
    // Section 1 begins at 28 + 5 * 44 = 248, which is 18 points below the offset of 230. That
    // leaves too little room for the first header of 28, so it is pushed up by 10.
    EXPECT_EQ(headerTop(0), -10);
    EXPECT_EQ(headerTop(1), 18);

    show(UITableViewStyle::Grouped);
    table->setContentOffset({0, 30});
    // Headers of a grouped table aren't pinned and scroll away with their rows.
    EXPECT_LT(headerTop(0), 0);
}

TEST_F(UITableViewTests, MeasuresRowsAgainWhenTextSizeChanges)
{
    rows->sections = {numbers(100)};
    // Replaces the registration made by the fixture, because these cells need a font that follows
    // the preferred text size.
    table->registerCellReuseIdentifier("row", [] {
        auto cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "row");
        cell->textLabel()->setFont(UIFont::preferredFont(UIFontTextStyle::Body));
        return cell;
    });
    table->setRowHeight(UITableViewAutomaticDimension);
    table->scrollToRowAtIndexPath({0, 50}, UITableViewScrollPosition::Top, false);
    table->selectRowAtIndexPath({0, 51}, false, UITableViewScrollPosition::None);
    // Besides the new height, the row at the top and the selection must survive measuring, even
    // though all the rows above may change their heights.
    const auto expectRows = [&](double height) {
        EXPECT_EQ(seen().front(), "50");
        EXPECT_EQ(table->rectForRowAtIndexPath({0, 50}).height(), height);
        EXPECT_EQ(table->indexPathForSelectedRow(), (IndexPath{0, 51}));
    };
    window->layoutIfNeeded();
    const double usual = table->rectForRowAtIndexPath({0, 50}).height();
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    window->layoutIfNeeded();
    const double large = table->rectForRowAtIndexPath({0, 50}).height();
    EXPECT_GT(large, usual + 10);
    expectRows(large);

    table->removeFromSuperview();
    // Now the text size changes while the table is outside any window, so it has to catch up when
    // it is added again.
    setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    window->addSubview(table);
    expectRows(usual);
}

TEST_F(UITableViewTests, KeepsEditingRowWhenTextSizeOrLanguageChanges)
{
    struct Field : UIView
    {
        bool canBecomeFirstResponder() const override { return true; }
    };
    const auto field = std::make_shared<Field>();
    // The first row keeps the cell with the focused field. If the table replaced or removed that
    // cell, the field would lose its focus.
    rows->kept = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, "row");
    rows->kept->contentView()->addSubview(field);
    rows->sections = {numbers(20)};
    table->reloadData();
    window->layoutIfNeeded();
    field->becomeFirstResponder();
    // The table isn't told about this change. If it shows the new text later, it must have asked
    // for its cells again because of the text size.
    rows->sections = {{"0", "new"}};
    for (int row = 2; row < 20; ++row)
        rows->sections[0] << QString::number(row);
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    window->layoutIfNeeded();
    EXPECT_TRUE(field->isFirstResponder());
    EXPECT_EQ(seen().value(1), "new"); // the other rows are made anew
    rows->sections[0][1] = "neu";
    UIApplication::languageChanged();
    window->layoutIfNeeded();
    EXPECT_TRUE(field->isFirstResponder());
    EXPECT_EQ(seen().value(1), "neu");
}

TEST_F(UITableViewTests, CorrectingEstimatedHeightsAboveKeepsScrollPosition)
{
    rows->sections = {numbers(200)};
    // Heights run from 40 to 100 and average 70, well away from the estimate of 44, so nearly
    // every row that gets measured needs a correction.
    for (int i = 0; i < 200; ++i)
        rows->heights[QString::number(i)] = 40 + i % 7 * 10;
    table->setEstimatedRowHeight(44);
    table->scrollToRowAtIndexPath({0, 100}, UITableViewScrollPosition::Top, false);
    EXPECT_EQ(seen().front(), "100");
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 100}).top(), table->contentOffset().y());

    const auto placeOf100 = [this] {
        return table->rectForRowAtIndexPath({0, 100}).top() - table->contentOffset().y();
    };
    for (int step = 1; step <= 10; ++step) {
        table->setContentOffset(table->contentOffset() - QPointF(0, 20));
        window->layoutIfNeeded();
        // Scrolling up brings in rows whose estimates turn out wrong. The offset has to absorb
        // each correction, so that row 100 moves by just the 20 points scrolled.
        EXPECT_EQ(placeOf100(), 20 * step);
    }

    // The rows on the way are measured during the animation, which moves the target. The scrolling
    // must end at its final place and not where it was estimated at the start.
    table->scrollToRowAtIndexPath({0, 20}, UITableViewScrollPosition::Top, true);
    Clock::advance(1);
    window->layoutIfNeeded();
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 20}).top(), table->contentOffset().y());
}

TEST_F(UITableViewTests, ScrollsToNewEndWhenTargetRowIsRemoved)
{
    // 21 rows take 924 points, so the end is at 484. Without the last row it is at 440.
    constexpr double end = 21 * 44 - 440;
    // Starts once far from the target, so that the animation is under way when the row goes, and
    // once already at it.
    for (const double start : {0.0, end}) {
        rows->sections = {numbers(20), {"last"}};
        table->reloadData();
        window->layoutIfNeeded();
        table->setContentOffset({0, start});
        window->layoutIfNeeded();
        table->scrollToRowAtIndexPath({1, 0}, UITableViewScrollPosition::Bottom, true);
        driver.wait(0.1);
        // The row being scrolled to disappears here, so the table must find another place to stop.
        rows->sections.pop_back();
        table->deleteSections({1}, Fade);
        driver.wait(1);
        EXPECT_EQ(table->contentOffset().y(), end - 44) << start;
    }
}

TEST_F(UITableViewTests, UpdateInPlaceKeepsVisibleRowsWhereTheyAre)
{
    rows->sections = {numbers(50)};
    table->setEstimatedRowHeight(44);
    table->setContentOffset({0, 100});
    const auto cell = table->cellForRowAtIndexPath({0, 5});
    const double before = cell->frame().top() - table->contentOffset().y();

    // The first visible row changes its height too.
    rows->heights = {{"2", 70}, {"new", 90}};
    rows->sections.front().insert(0, "new");
    rows->sections.front().insert(0, "new");
    table->beginUpdates();
    table->insertRowsAtIndexPaths({{0, 0}, {0, 1}}, Automatic);
    // The two new rows and the taller row "2" all push row "5" down. The offset must grow by the
    // same amount for its cell to stay put on the screen, although its path goes from 5 to 7.
    UIView::performWithoutAnimation([this] { table->endUpdatesInPlace(); });
    EXPECT_EQ(table->indexPathForCell(*cell), (IndexPath{0, 7}));
    EXPECT_EQ(cell->frame().top() - table->contentOffset().y(), before);
}

TEST_F(UITableViewTests, ReloadingAboveVisiblePartMovesNothing)
{
    rows->sections = {{"a", "b"}, {"c", "d"}, numbers(50)};
    rows->heights = {{"a", 70}, {"b", 90}, {"c", 110}, {"d", 130}};
    table->setEstimatedRowHeight(44);
    window->layoutIfNeeded(); // measures the rows above
    table->setContentOffset({0, 600});
    window->layoutIfNeeded();
    const auto cell = table->visibleCells().front();
    // Converted to window coordinates, because the frame and the offset may both change as long as
    // the changes cancel out.
    const QRectF before = cell->convertRectTo(cell->bounds(), window.get());
    const auto expectUnmoved = [&] {
        // Waits before comparing, so that a late correction or animation would be noticed too.
        driver.wait(1);
        EXPECT_EQ(cell->convertRectTo(cell->bounds(), window.get()), before);
    };
    table->reloadRowsAtIndexPaths({{0, 1}}, None);
    expectUnmoved();
    table->reloadSections({0, 1}, None);
    expectUnmoved();
}

TEST(UITableViewCellTests, MeasuresTextBesideImage)
{
    UITableViewCell cell;
    cell.textLabel()->setNumberOfLines(0);
    cell.textLabel()->setText(QString("long ").repeated(12));
    const double withoutImage = cell.sizeThatFits({320, 0}).height();
    // The image takes 150 points from the width of the text, which then wraps into more lines.
    cell.imageView()->setImage(UIImage::drawn({150, 20}, [](QPainter &) {}));
    EXPECT_GT(cell.sizeThatFits({320, 0}).height(), withoutImage);
}

TEST_F(UITableViewTests, SelfSizingRowsFitTheirContent)
{
    rows->sections = {{"short", QString("long ").repeated(60), "short"}};
    table->setRowHeight(UITableViewAutomaticDimension);
    const auto height = [this](int row) { return table->rectForRowAtIndexPath({0, row}).height(); };
    window->layoutIfNeeded();
    EXPECT_EQ(height(0), 44);
    EXPECT_GT(height(1), 100);
    EXPECT_LE(table->cellForRowAtIndexPath({0, 1})->textLabel()->sizeThatFits({290, 0}).height(), height(1));

    // After the text changes, an empty update makes the table query the heights again.
    rows->sections[0][1] = "short";
    table->cellForRowAtIndexPath({0, 1})->textLabel()->setText("short");
    table->beginUpdates();
    table->endUpdates();
    EXPECT_EQ(height(1), 44);
    // The last row belongs at 2 * 44 + 22 = 110, measured at its center. A presented position
    // beyond 150 shows that it is still on its way up from below the long text.
    EXPECT_GT(table->cellForRowAtIndexPath({0, 2})->layer()->presented("position").toPointF().y(),
              150); // still animating
    Clock::advance(1);
    EXPECT_EQ(table->contentSize().height(), 3 * 44);
}

TEST_F(UITableViewTests, ConstraintsGiveARowItsHeight)
{
    rows->sections = {{"a", "b"}};
    const auto paragraph = std::make_shared<Paragraph>();
    paragraph->text->setText(QString("words that wrap ").repeated(12));
    rows->kept = paragraph;
    table->setRowHeight(UITableViewAutomaticDimension);
    window->layoutIfNeeded();
    // The margins of 20 on both sides leave 280 of the table's 320 points for the text.
    const double height = paragraph->text->sizeThatFits({280, 0}).height();
    EXPECT_GT(height, 80);
    EXPECT_EQ(paragraph->text->frame().topLeft().toPoint(), QPoint(20, 10));
    EXPECT_EQ(paragraph->text->frame().size(), QSizeF(280, height));
    EXPECT_NEAR(table->rectForRowAtIndexPath({0, 1}).top(), height + 20.6, 0.5); // including the separator

    // Narrows the text to 160 points, so it wraps into more lines and the row must be measured
    // again.
    table->setFrame({0, 0, 200, 440});
    window->layoutIfNeeded();
    EXPECT_EQ(paragraph->text->frame().height(), paragraph->text->sizeThatFits({160, 0}).height());

    // Another screen scale changes how heights are rounded to pixels, so the heights measured
    // before are out of date even though the width is the same.
    UIScreen::main().resize(window->bounds().size(), 1);
    window->layoutIfNeeded();
    EXPECT_EQ(paragraph->text->frame().height(), paragraph->text->sizeThatFits({160, 0}).height());
}

TEST_F(UITableViewTests, RandomUpdatesMatchFullReload)
{
    RandomChanges random(7);
    rows->sections = {numbers(8), numbers(30), numbers(3), numbers(12)};
    window->layoutIfNeeded();
    for (int round = 0; round < 300; ++round) {
        // Changes the lists in place and returns the steps that led there, so the data is already
        // in its new state when the table starts its update.
        const std::vector<ListChange> changes = random.apply(rows->sections);
        table->beginUpdates();
        for (const ListChange &change : changes) {
            const auto animation = UITableViewRowAnimation(random.below(7));
            // Deletes and reloads name places from before the whole update, inserts name places
            // after it, and moves take one of each. The order of the calls within the update
            // therefore doesn't shift any paths.
            const std::vector<IndexPath> before{change.before}, after{change.after};
            const bool isSection = change.isOfSection();
            switch (change.kind) {
            case ListChange::Kind::Insert:
                isSection ? table->insertSections({change.after.section}, animation)
                          : table->insertRowsAtIndexPaths(after, animation);
                break;
            case ListChange::Kind::Delete:
                isSection ? table->deleteSections({change.before.section}, animation)
                          : table->deleteRowsAtIndexPaths(before, animation);
                break;
            case ListChange::Kind::Reload: table->reloadRowsAtIndexPaths(before, animation); break;
            case ListChange::Kind::Move:
                isSection ? table->moveSection(change.before.section, change.after.section)
                          : table->moveRowAtIndexPath(change.before, change.after);
                break;
            }
        }
        table->endUpdates();
        Clock::advance(random.below(2) * 0.2); // some updates start while others are still animating

        // Keeps the updated table alive while show() puts a fresh one in its place. The fresh
        // table loads the same data at the same offset and serves as the expected result.
        const auto shown = table;
        const QStringList texts = seen();
        const QPointF offset = table->contentOffset();
        show(UITableViewStyle::Plain);
        table->setContentOffset(offset);
        ASSERT_EQ(texts, seen()) << "round " << round;
        // Equal texts aren't enough: a cell could show the right row at a wrong place, so the
        // frames are compared with the rects of the fresh table.
        for (const IndexPath &path : shown->indexPathsForVisibleRows())
            ASSERT_EQ(shown->cellForRowAtIndexPath(path)->frame(), table->rectForRowAtIndexPath(path));
        table->removeFromSuperview();
        // Brings the updated table back, so that an error in its state can build up and show in a
        // later round.
        table = shown;
        window->addSubview(table);
        // Picks an offset within the scrollable range. The lower bound of 1 keeps the argument
        // positive when the content is shorter than the table.
        table->setContentOffset({0, double(random.below(int(std::max(1.0, table->contentSize().height() - 440))))});
        window->layoutIfNeeded();
    }
    Clock::advance(1);
    EXPECT_LE(table->subviews().size(), table->visibleCells().size() + 1); // no leaked subviews
}

TEST_F(UITableViewTests, InconsistentUpdatesCauseFullReload)
{
    // Each change contradicts the data, which goes from five rows to three. Deleting row 1 twice
    // is the subtle one: counted naively, 5 - 2 gives the expected 3, so the duplicate itself must
    // be noticed.
    const std::pair<const char *, std::function<void()>> cases[] = {
        {"too many rows", [this] { table->insertRowsAtIndexPaths({{0, 0}}, Fade); }},
        {"twice the same", [this] { table->deleteRowsAtIndexPaths({{0, 1}, {0, 1}}, Fade); }},
        {"no such row", [this] { table->reloadRowsAtIndexPaths({{0, 99}}, Fade); }},
        {"no such section", [this] { table->deleteRowsAtIndexPaths({{7, 0}}, Fade); }},
        {"too few sections", [this] { table->deleteSections({0}, Fade); }},
    };
    for (const auto &[name, change] : cases) {
        rows->sections = {numbers(5)};
        table->reloadData();
        window->layoutIfNeeded();
        rows->sections = {{"a", "b", "c"}};
        change();
        // The table must fall back to what the data source says instead of failing or showing a
        // mixture.
        EXPECT_EQ(seen(), (QStringList{"a", "b", "c"})) << name;
    }
}

TEST_F(UITableViewTests, TapSelectsRowIfDelegateAllows)
{
    rows->sections = {{"a", "b", "c", "d"}};
    tap({100, 20});
    tap({100, 60});
    EXPECT_EQ(rows->events, (QStringList{"selected a", "deselected a", "selected b"}));
    EXPECT_TRUE(table->cellForRowAtIndexPath({0, 1})->isSelected());
    EXPECT_FALSE(table->cellForRowAtIndexPath({0, 0})->isSelected());

    // The selection moves with its row.
    rows->sections[0].prepend("new");
    // Row b moves from 1 to 2, and the selection has to follow it without any further events.
    table->insertRowsAtIndexPaths({{0, 0}}, Fade);
    EXPECT_EQ(table->indexPathForSelectedRow(), (IndexPath{0, 2}));

    rows->events.clear();
    rows->refused = "c";
    // Row c is now at index 3. Its refusal must leave the old selection alone, so not even a
    // deselection is recorded.
    tap({100, 3 * 44 + 20});
    EXPECT_TRUE(rows->events.isEmpty());
    EXPECT_EQ(table->indexPathForSelectedRow(), (IndexPath{0, 2}));

    table->setAllowsMultipleSelection(true);
    tap({100, 20});
    // With multiple selection the first tap adds a row and deselects nothing. This one hits the
    // selected row b and only takes that out.
    tap({100, 2 * 44 + 20});
    EXPECT_EQ(rows->events, (QStringList{"selected new", "deselected b"}));
}

TEST_F(UITableViewTests, TouchedRowStaysHighlightedWhenRowsAreInserted)
{
    rows->sections = {{"a", "b"}};
    window->layoutIfNeeded();
    driver.touch({100, 20});
    // Held long enough for the row to be highlighted before the insertion moves it down.
    driver.wait(0.5);
    rows->sections[0].prepend("new");
    table->insertRowsAtIndexPaths({{0, 0}}, None);
    EXPECT_TRUE(table->cellForRowAtIndexPath({0, 1})->isHighlighted());
    driver.lift();
    // The touch belongs to the row it began on: the finger is now over "new", but "a" is selected.
    EXPECT_EQ(rows->events, QStringList("selected a"));
    EXPECT_FALSE(table->cellForRowAtIndexPath({0, 1})->isHighlighted());
}

TEST_F(UITableViewTests, IndexScrollsToTappedSectionEachTime)
{
    rows->sections = {numbers(30), numbers(30)};
    rows->indexTitles = {"A", "B"};
    for (int times = 0; times < 2; ++times) {
        // The index is a strip at the right edge. A point in its lower half stands for the second
        // title, whose section begins after 30 rows.
        tap({315, 300});
        EXPECT_EQ(table->contentOffset().y(), 30 * 44);
        // Goes back to the top, so that the second tap on the same title has to scroll again.
        table->setContentOffset({0, 0});
    }

    // Headers are measured when they are shown.
    rows->sections = std::vector<QStringList>(8, numbers(20));
    rows->titles = rows->indexTitles = QString("ABCDEFGH").split(QString(), Qt::SkipEmptyParts);
    table->reloadData();
    driver.settle();
    tap({315, 253});
    const auto header = table->headerViewForSection(6);
    ASSERT_TRUE(header);
    // The jump passes sections whose headers haven't been shown yet. The table must still end
    // where this header really is, after correcting for the measured heights.
    EXPECT_EQ(header->frame().top(), table->contentOffset().y());
}

TEST_F(UITableViewTests, ScrollingDoesNotSelect)
{
    rows->sections = {numbers(100)};
    // The touch starts on a row, which must lose its highlight once the movement turns into
    // scrolling.
    drag({100, 200}, {100, 100});
    Clock::advance(2);
    EXPECT_GT(table->contentOffset().y(), 50);
    EXPECT_TRUE(rows->events.isEmpty());
    for (const auto &cell : table->visibleCells())
        EXPECT_FALSE(cell->isHighlighted());
}

TEST_F(UITableViewTests, SwipeRevealsDeleteButton)
{
    rows->sections = {{"a", "b", "c"}};
    rows->isEditable = true;
    drag({250, 60}, {150, 62});
    Clock::advance(1);
    // An open swipe shifts the bounds of the cell, not its frame, so the left edge of the bounds
    // tells how far it is open.
    EXPECT_GT(table->cellForRowAtIndexPath({0, 1})->bounds().left(), 70);

    // Any other touch only closes it.
    tap({100, 20});
    EXPECT_EQ(table->cellForRowAtIndexPath({0, 1})->bounds().left(), 0);
    EXPECT_TRUE(rows->events.isEmpty());

    drag({250, 60}, {150, 62});
    Clock::advance(1);
    EXPECT_EQ(rows->openSwipes, 1);
    // With the swipe open, this point is on the delete button. The tap goes through the commit
    // callback, which removes "b" from the data and then from the table.
    tap({300, 60});
    EXPECT_EQ(seen(), (QStringList{"a", "c"}));
    EXPECT_EQ(rows->openSwipes, 0);
    // Checks that no cell carries the shift of the deleted row over to its next use.
    for (const auto &cell : table->visibleCells())
        EXPECT_EQ(cell->bounds().left(), 0);

    drag({250, 60}, {150, 62});
    // Reloading closes the open swipe, and the delegate has to hear of that end as well.
    table->reloadData();
    EXPECT_EQ(rows->openSwipes, 0);

    rows->isEditable = false;
    drag({250, 60}, {150, 62});
    EXPECT_EQ(table->cellForRowAtIndexPath({0, 1})->bounds().left(), 0);
}

TEST_F(UITableViewTests, DeletesAndReordersRowsWhileEditing)
{
    rows->sections = {{"a", "b", "c", "d"}, {"e", "f"}};
    rows->isEditable = true;
    table->setEditing(true, true);
    Clock::advance(1);
    // Deleting takes two taps while editing: the control at the left edge reveals the button, and
    // the button at the right deletes.
    tap({19, 20});
    tap({300, 20});
    EXPECT_EQ(rows->sections[0], (QStringList{"b", "c", "d"}));

    // Holding the right edge for half a second picks up the row. Moving it down by 45 points,
    // about one row, swaps it with its neighbor.
    drag({300, 20}, {300, 65}, 0.5);
    Clock::advance(1);
    EXPECT_EQ(rows->sections[0], (QStringList{"c", "b", "d"}));
    // Row "c" goes to y 162, which is in the fourth row of the table. Without "c", rows b, d and e
    // come before that, so it lands at index 1 of the second section.
    drag({300, 20}, {300, 3 * 44 + 30}, 0.5);
    Clock::advance(1);
    EXPECT_EQ(rows->sections, (std::vector<QStringList>{{"b", "d"}, {"e", "c", "f"}}));
    EXPECT_EQ(seen(), (QStringList{"b", "d", "e", "c", "f"}));
    // The other direction: the last row of the second section becomes the first row of the first
    // one.
    drag({300, 4 * 44 + 20}, {300, 20}, 0.5);
    Clock::advance(1);
    EXPECT_EQ(seen(), (QStringList{"f", "b", "d", "e", "c"}));
}

TEST_F(UITableViewTests, RowsScrolledInWhileEditingShowEditingControls)
{
    rows->sections = {numbers(100)};
    rows->isEditable = true;
    table->setEditing(true);
    window->layoutIfNeeded();
    const double start = table->visibleCells().front()->contentView()->frame().left();
    EXPECT_GT(start, 30);
    // Brings in rows that weren't there when editing began. They must get the same indentation as
    // those that were.
    table->setContentOffset({0, 2000});
    window->layoutIfNeeded();
    for (const auto &cell : table->visibleCells())
        EXPECT_EQ(cell->contentView()->frame().left(), start);
}

TEST_F(UITableViewTests, RetainedCellStaysVisibleWhenItsRowIsReloaded)
{
    rows->sections = {{"a", "b"}};
    const auto kept = std::make_shared<UITableViewCell>();
    rows->kept = kept;
    window->layoutIfNeeded();
    // The old and the new cell of the reload are the same object, so the fading out of the old one
    // must neither hide nor remove it. The second round starts from whatever state the first one
    // left.
    for (int i = 0; i < 2; ++i) {
        table->reloadRowsAtIndexPaths({{0, 0}}, Fade);
        Clock::advance(1);
        EXPECT_EQ(table->cellForRowAtIndexPath({0, 0}), kept);
        EXPECT_EQ(kept->superview(), table.get());
        EXPECT_EQ(kept->alpha(), 1);
    }
}

TEST_F(UITableViewTests, RowsCanAppearAndLeaveWithinOneUpdate)
{
    rows->sections = {numbers(100)};
    window->layoutIfNeeded();
    // Scrolls away while the update is still displaying its rows, so rows that have just appeared
    // leave again before the update is complete.
    rows->willDisplay = [this](auto &&...) { table->setContentOffset({0, 50 * 44}); };
    table->reloadSections({0}, Fade);
    Clock::advance(1);
    window->layoutIfNeeded();
    EXPECT_EQ(seen().front(), "50");
}

TEST_F(UITableViewTests, ReloadKeepsScrollPositionAndReusesCells)
{
    rows->sections = {numbers(100)};
    table->setContentOffset({0, 1000});
    const auto before = table->visibleCells();
    table->reloadData();
    EXPECT_EQ(table->contentOffset().y(), 1000);
    // Comparing the cells in order shows that each one returned to the row it had, so nothing
    // needs to change on the screen.
    EXPECT_EQ(table->visibleCells(), before) << "each row has its own";
    rows->sections = {numbers(12)};
    table->reloadData();
    // Twelve rows leave only 528 - 440 = 88 points to scroll, so the old offset of 1000 is brought
    // back to that.
    EXPECT_EQ(table->contentOffset().y(), 12 * 44 - 440);
}

TEST_F(UITableViewTests, ReloadRemovesHeadersOfSectionsThatAreStillLeaving)
{
    show(UITableViewStyle::Grouped);
    rows->sections = {numbers(2), numbers(1), numbers(1)};
    rows->titles = {"Contact", "Rooms", "Payment"};
    window->layoutIfNeeded();
    // Rows and titles must lose the same section before the table is told, or the remaining
    // headers would get the wrong titles.
    rows->sections.erase(rows->sections.begin());
    rows->titles.removeFirst();
    table->deleteSections({0}, Fade);
    Clock::advance(0.1);
    // The deleted section is still fading out at this moment, and its header has to go as well.
    // Two cells and two headers may remain.
    table->reloadData();
    driver.wait(1);
    EXPECT_EQ(seen().size(), 2);
    EXPECT_EQ(table->subviews().size(), 2u + 2u);
}

TEST_F(UITableViewTests, DelegateCanReloadWhileRowsAreBeingDisplayed)
{
    rows->sections = {numbers(100)};
    rows->willDisplay = [this] {
        rows->willDisplay = {};
        rows->sections = {{"later"}};
        table->reloadData();
    };
    window->layoutIfNeeded();
    EXPECT_EQ(seen(), QStringList("later"));
}

TEST_F(UITableViewTests, ShowsTableHeaderAndFooterViews)
{
    rows->sections = {numbers(3)};
    const auto header = std::make_shared<UIView>(QRectF(0, 0, 10, 50)),
               footer = std::make_shared<UIView>(QRectF(0, 0, 10, 30));
    table->setTableHeaderView(header);
    table->setTableFooterView(footer);
    window->layoutIfNeeded();
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 0}).top(), 50);
    // The views are stretched to the width of the table and keep their own heights, so the footer
    // starts at 50 + 132 = 182.
    EXPECT_EQ(footer->frame(), QRectF(0, 50 + 3 * 44, 320, 30));
    EXPECT_EQ(table->contentSize().height(), 50 + 3 * 44 + 30);
    header->setFrame({0, 0, 320, 80});
    // Setting the same view again makes the table take over its changed height.
    table->setTableHeaderView(header);
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 0}).top(), 80);
}

TEST_F(UITableViewTests, DataChangeCancelsReordering)
{
    // The data can shrink through a full reload or through an update, and either way must end the
    // drag.
    for (const bool isReloaded : {true, false}) {
        rows->sections = {{"a", "b", "c", "d"}};
        rows->isEditable = true;
        table->reloadData();
        table->setEditing(true);
        window->layoutIfNeeded();
        // Picks up the last row, at index 3, by holding its right edge.
        driver.touch({300, 3 * 44 + 20});
        driver.wait(0.5);
        driver.moveTo({300, 2 * 44 + 10}, 0.2);
        rows->sections = {{"a"}};
        if (isReloaded)
            table->reloadData();
        else
            table->deleteRowsAtIndexPaths({{0, 1}, {0, 2}, {0, 3}}, None);
        // The finger goes on although its row is gone. If the table still reported a move here,
        // the data source would take row 3 out of a list with one entry.
        driver.moveTo({300, 20}, 0.2);
        driver.lift();
        driver.wait(1);
        EXPECT_EQ(rows->sections, (std::vector<QStringList>{{"a"}}));
        EXPECT_EQ(seen(), QStringList{"a"});
    }
}

TEST_F(UITableViewTests, DeletingLastRowCanDestroyTable)
{
    struct LastRow : Rows
    {
        void tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle, const IndexPath &) override
        {
            // Removes the whole table instead of the row, from within the table's own callback.
            table.removeFromSuperview();
        }
    };
    rows = std::make_shared<LastRow>();
    rows->sections = {{"a"}};
    rows->isEditable = true;
    // The fixture gave the table its first data source on creation, so the replacement has to be
    // set here.
    table->setDataSource(rows);
    table->setDelegate(rows);
    drag({250, 20}, {150, 22});
    Clock::advance(1);
    const Weak<UITableView> remains = table;
    // From here on the window keeps the table alive, so the tap on the delete button gives up the
    // last lasting reference. The table must get through the rest of the callback and then really
    // be destroyed.
    table.reset();
    driver.tap({300, 20});
    driver.wait(1);
    EXPECT_FALSE(remains);
}

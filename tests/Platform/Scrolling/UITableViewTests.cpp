#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UITableView.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIWindow.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using enum UITableViewRowAnimation;

namespace {

// Rows are texts; whatever the table tells is written down.
class Rows : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    int numberOfSectionsInTableView(UITableView &) override { return int(sections.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override { return int(sections[size_t(section)].size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        auto cell = table.dequeueReusableCellWithIdentifier("row");
        cell->textLabel()->setText(text(path));
        cell->textLabel()->setNumberOfLines(0);
        return cell;
    }
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override { return titles.value(section); }
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        return heights.contains(text(path)) ? heights[text(path)] : table.rowHeight();
    }
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override { told << "selected " + text(path); }
    void tableViewDidDeselectRowAtIndexPath(UITableView &, const IndexPath &path) override { told << "deselected " + text(path); }

    const QString &text(const IndexPath &path) const { return sections[size_t(path.section)][path.row]; }

    std::vector<QStringList> sections;
    QStringList titles;
    QHash<QString, double> heights;
    QStringList told;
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
    UITableViewTests()
    {
        Clock::hold();
        window->makeKeyAndVisible();
        show(UITableViewStyle::Plain);
    }
    ~UITableViewTests() override { Clock::resume(); }

    void show(UITableViewStyle style)
    {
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

    static void tap(const QPointF &point)
    {
        TouchDispatcher::shared().touch(1, UITouchPhase::Began, point);
        TouchDispatcher::shared().touch(1, UITouchPhase::Ended, point);
        Clock::advance(1);
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<Rows> rows = std::make_shared<Rows>();
    std::shared_ptr<UITableView> table;
};

} // namespace

TEST_F(UITableViewTests, OnlyRowsInSightExist)
{
    rows->sections = {numbers(10000)};
    table->reloadData();
    EXPECT_EQ(table->contentSize().height(), 440000);
    EXPECT_EQ(seen(), numbers(10));
    table->setContentOffset({0, 44 * 5000 + 22});
    EXPECT_EQ(seen().size(), 11);
    EXPECT_EQ(seen().front(), "5000");
    EXPECT_LE(table->subviews().size(), 12);
}

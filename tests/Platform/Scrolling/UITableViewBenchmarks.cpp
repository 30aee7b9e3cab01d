/*
 * Measures how long a table takes to scroll and to apply a batch of row changes. Cards supplies
 * cells with a photo and labels, and Table puts a table view over them into a key window on a 375
 * by 667 screen. The scroll benchmark moves the offset and repaints within each measured frame,
 * while the other one times whole updates without calling paint. Cells come from the reuse queue,
 * so a new one is built only when the queue has none to give.
 */
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"

namespace {

constexpr double rowHeight = 100;
constexpr int labels = 12;

// A photo and a dozen labels.
class Card : public UITableViewCell
{
public:
    explicit Card(UITableViewCellStyle style, const QString &reuseIdentifier) : UITableViewCell(style, reuseIdentifier)
    {
        photo_->setContentMode(UIViewContentMode::ScaleAspectFill);
        photo_->setClipsToBounds(true);
        contentView()->addSubview(photo_);
        for (int i = 0; i < labels; ++i) {
            const auto label = std::make_shared<UILabel>(QRectF(100 + i % 2 * 130, 6 + i / 2 * 15, 126, 15));
            label->setFont(
                UIFont::systemFont(i == 0 ? 14 : 11, i == 0 ? UIFontWeight::Semibold : UIFontWeight::Regular));
            contentView()->addSubview(label);
            labels_.push_back(label);
        }
    }

    // Uses constraints instead of frames.
    void constrain()
    {
        const auto &content = contentView();
        photo_->setTranslatesAutoresizingMaskIntoConstraints(false);
        activate({
            photo_->leading() == content->leading() + 8,
            photo_->top() == content->top() + 8,
            photo_->width() == 84,
            photo_->height() == 84,
            photo_->bottom() <= content->bottom() - 8,
        });
        // Chains each label to earlier ones: label 5 starts after label 4 and below label 3. The
        // first two have no label above them and hang from the content instead.
        for (size_t i = 0; i < labels_.size(); ++i) {
            UILabel &label = *labels_[i];
            label.setTranslatesAutoresizingMaskIntoConstraints(false);
            const bool isLeft = i % 2 == 0;
            activate({
                label.leading() == (isLeft ? photo_->trailing() + 8 : labels_[i - 1]->trailing() + 4),
                label.top() == (i < 2 ? content->top() + 6 : labels_[i - 2]->bottom()),
                isLeft ? label.width() == 126 : label.trailing() <= content->trailing(),
            });
        }
        // An upper bound like that of the photo, because the photo and the labels needn't end at
        // the same height.
        activate({labels_.back()->bottom() <= content->bottom() - 6});
    }

    void show(int row, const UIImage &photo)
    {
        photo_->setImage(photo);
        for (size_t i = 0; i < labels_.size(); ++i)
            labels_[i]->setText(QStringLiteral("Label %1 of place %2").arg(i).arg(row));
    }

private:
    std::shared_ptr<UIImageView> photo_ = std::make_shared<UIImageView>(QRectF(8, 8, 84, 84));
    std::vector<std::shared_ptr<UILabel>> labels_;
};

class Cards : public Object, public UITableViewDataSource
{
public:
    explicit Cards(int count) : count(count)
    {
        for (int i = 0; i < 16; ++i) {
            QImage photo(270, 180, QImage::Format_RGB32);
            // Makes 270 by 180 pixels count as 135 by 90 points. That isn't square, so filling the
            // square image view means scaling and clipping.
            photo.setDevicePixelRatio(2);
            // The last hue is 15 * 22 = 330, which stays below the limit of 359 for fromHsv.
            photo.fill(QColor::fromHsv(i * 22, 160, 200));
            photos_.emplace_back(photo);
        }
    }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return count; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        auto card = table.dequeueReusableCellWithIdentifier<Card>("card");
        if (!card) {
            card = std::make_shared<Card>(UITableViewCellStyle::Default, "card");
            // Constraints are activated once for a new card; a reused one still has them.
            if (isConstrained)
                card->constrain();
        }
        // Photos repeat after 16 rows, so row 17 shows photo 1.
        card->show(path.row, photos_[size_t(path.row) % photos_.size()]);
        return card;
    }

    int count;
    bool isConstrained = false;

private:
    std::vector<UIImage> photos_;
};

struct Table
{
    explicit Table(int rows, bool isConstrained = false) : cards(std::make_shared<Cards>(rows))
    {
        cards->isConstrained = isConstrained;
        UIScreen::main().resize({375, 667}, 2);
        window->makeKeyAndVisible();
        view->setRowHeight(isConstrained ? UITableViewAutomaticDimension : rowHeight);
        view->setDataSource(cards);
        window->addSubview(view);
        screen = UIScreen::main().picture();
    }

    void paint() { UIScreen::main().refresh(screen); }

    std::shared_ptr<Cards> cards;
    // Must be declared before view, whose initializer reads the bounds of the window.
    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<UITableView> view = std::make_shared<UITableView>(window->bounds());
    QImage screen;
};

} // namespace

// A fast flick: about every second frame shows a new row. The 99th percentile frame time is what users notice.
static void scroll(benchmark::State &state, bool isConstrained)
{
    Table table(int(state.range(0)), isConstrained);
    FrameTimes frames;
    double offset = 0;
    for (auto _ : state) {
        frames.measure([&] {
            // Starts over before passing the end. With 100 rows of 100 points the last possible
            // offset is 9333, so after 9315 the next frame is back at 0.
            offset = offset + 45 < table.view->contentSize().height() - 667 ? offset + 45 : 0;
            table.view->setContentOffset({0, offset});
            table.paint();
        });
    }
    frames.report(state);
}
// The row counts grow a hundredfold each time, which shows whether the cost of a frame depends on
// the length of the table.
BENCHMARK_CAPTURE(scroll, rowsOfOneHeight, false)
    ->Arg(100)
    ->Arg(10000)
    ->Arg(1000000)
    ->Iterations(2000)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(scroll, selfSizingRows, true)->Arg(10000)->Iterations(2000)->Unit(benchmark::kMillisecond);

static void applyAHundredChanges(benchmark::State &state)
{
    Table table(10000);
    std::vector<IndexPath> paths;
    // Takes rows 0, 3, 6 and so on up to 147. The same paths are deleted and inserted, so the row
    // count stays at 10000 and agrees with the data source, which doesn't change.
    for (int i = 0; i < 50; ++i)
        paths.push_back({0, i * 3});
    for (auto _ : state) {
        table.view->beginUpdates();
        table.view->deleteRowsAtIndexPaths(paths, UITableViewRowAnimation::Fade);
        table.view->insertRowsAtIndexPaths(paths, UITableViewRowAnimation::Fade);
        table.view->endUpdates();
    }
}
BENCHMARK(applyAHundredChanges)->Unit(benchmark::kMillisecond);

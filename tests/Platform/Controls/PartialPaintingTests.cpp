/*
 * Checks that repainting only what changed gives the same picture as painting the whole screen.
 * One test makes random changes and the other moves an edge across a border. Both keep one image
 * that each refresh brings up to date, then compare it with a picture painted from scratch. Since
 * the image carries over from step to step, a spot that was once missed stays visible to the later
 * comparisons.
 */
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

#include <QPainter>

#include <random>

namespace {

// Builds and changes a screen at random.
class RandomScreen
{
public:
    explicit RandomScreen(unsigned seed) : random_(seed)
    {
        window_->setBackgroundColor(Qt::white);
        window_->makeKeyAndVisible();
        // The window is the first entry and is never removed, so there is always a view to pick.
        views_.push_back(window_);
        for (int i = 0; i < 40; ++i)
            insert();
    }

    void change()
    {
        const auto view = any();
        // Picking the window adds a view instead, which also keeps the window itself from being
        // changed or removed.
        if (view == window_)
            return insert();
        // 15 has no case of its own and falls to the default, which changes the text of labels and
        // leaves other views alone.
        switch (upTo(16)) {
        case 0: return view->setFrame(place());
        case 1: return view->setCenter(view->center() + QPointF(upTo(9) - 4, upTo(9) - 4));
        // Shifts the contents by up to 14.5 points across and 29.5 down, in halves, and keeps the
        // size.
        case 2: return view->setBounds({QPointF(upTo(30), upTo(60)) / 2, view->bounds().size()});
        case 3: return view->setAlpha(upTo(5) / 4.0);
        case 4: return view->setHidden(!view->isHidden());
        case 5: return view->setBackgroundColor(color());
        case 6: return view->setClipsToBounds(!view->clipsToBounds());
        case 7: return view->layer()->setCornerRadius(upTo(3) * 8);
        case 8: return view->setTransform(upTo(2) ? QTransform() : QTransform().rotate(upTo(90)).scale(1.2, 0.8));
        case 9: return shade(*view);
        case 10: return view->superview()->bringSubviewToFront(view.get());
        case 11: return remove(view);
        case 12: return insert();
        // Both animations outlast a frame, so they overlap with the changes of later steps.
        case 13: return UIView::animate(0.2, [&] { view->setFrame(place()); });
        case 14: return UIView::animate(0.3, [&] { view->setAlpha(upTo(3) / 2.0); });
        default:
            if (const auto label = std::dynamic_pointer_cast<UILabel>(view))
                label->setText(QString::number(upTo(100000)));
        }
    }

private:
    // From 0 to end - 1; end must be above 0.
    int upTo(int end) { return int(random_() % unsigned(end)); }
    // One colour in three lets what lies behind it show through.
    QColor color() { return QColor::fromHsv(upTo(360), 200, 220, upTo(3) ? 255 : 100); }
    // Starts between -20 and 179.5 across and sizes of 10 to 109 let views stick out of their
    // parents. Half points put edges between whole ones.
    QRectF place() { return QRectF(upTo(400) / 2.0 - 20, upTo(600) / 2.0 - 20, 10 + upTo(100), 10 + upTo(100)); }
    std::shared_ptr<UIView> any() { return views_[size_t(upTo(int(views_.size())))]; }

    void insert()
    {
        std::shared_ptr<UIView> view;
        // Of twelve, five are labels, two pictures, one a blur and four plain views.
        const int kind = upTo(12);
        if (kind < 5) {
            const auto label = std::make_shared<UILabel>();
            label->setText("Number");
            view = label;
        } else if (kind < 7) {
            QImage photo(60, 40, QImage::Format_RGB32);
            photo.fill(color());
            // A second colour in the top left quarter makes a shifted or turned picture differ.
            QPainter(&photo).fillRect(0, 0, 30, 20, color());
            view = std::make_shared<UIImageView>(UIImage(photo));
            view->setContentMode(UIViewContentMode(upTo(13)));
        } else if (kind < 8) {
            view = std::make_shared<UIVisualEffectView>(UIBlurEffectStyle::Light);
        } else {
            view = std::make_shared<UIView>();
            view->setBackgroundColor(color());
        }
        view->setFrame(place());
        // Chosen before the new view joins the list, so that it cannot become its own parent.
        const auto parent = any();
        parent->insertSubview(view, size_t(upTo(4)));
        views_.push_back(view);
    }

    void remove(const std::shared_ptr<UIView> &view)
    {
        view->removeFromSuperview();
        // Drops the view together with everything inside it, or later changes would go to views
        // that are no longer on the screen. The argument must not be an entry of the list itself,
        // since erasing moves entries while the condition still reads it; change() passes a copy.
        std::erase_if(views_, [&](const auto &one) { return one->isDescendantOf(view.get()); });
    }

    void shade(UIView &view)
    {
        view.layer()->setShadowOpacity(upTo(2) * 0.5);
        view.layer()->setShadowRadius(1 + upTo(6));
    }

    // All choices draw from this one generator, so one more or one fewer draw changes the rest of
    // the sequence for a seed.
    std::mt19937 random_;
    const std::shared_ptr<UIWindow> window_ = std::make_shared<UIWindow>();
    std::vector<std::shared_ptr<UIView>> views_;
};

// The first pixel that differs, or null. Qt interpolates turned pictures in steps of 1/16, which depend on the clip.
QString difference(const QImage &one, const QImage &other)
{
    // 15 + 1 = 16, the largest difference in one colour channel that still passes.
    constexpr int step = 255 / 16 + 1;
    const uchar *a = one.constBits(), *b = other.constBits();
    // Most of the work is saved when the images are equal. Both must have the same size and
    // format, as only the first one's byte count is used.
    if (std::equal(a, a + one.sizeInBytes(), b))
        return {};
    for (qsizetype i = 0; i < one.sizeInBytes(); ++i) {
        if (std::abs(a[i] - b[i]) > step)
            return QStringLiteral("%1, %2").arg(i % one.bytesPerLine() / 4).arg(i / one.bytesPerLine());
    }
    return {};
}

} // namespace

TEST(PartialPaintingTests, ShowsTheSameAsFullPainting)
{
    // Animations now advance only with the frame time added at the end of each step, so a run does
    // not depend on the speed of the machine.
    Clock::hold();
    UIScreen::main().resize({200, 300}, 2);
    qint64 repainted = 0, total = 0;
    for (unsigned seed = 1; seed <= 12; ++seed) {
        RandomScreen screen(seed);
        QImage frame;
        for (int step = 0; step < 40; ++step) {
            // The first refresh of an empty image has to paint everything, so step 0 counts
            // neither here nor in the total.
            for (const QRect &rect : UIScreen::main().refresh(frame))
                repainted += step > 0 ? rect.width() * rect.height() : 0;
            total += step > 0 ? frame.width() * frame.height() : 0;
            const QString wrong = difference(frame, UIScreen::main().picture());
            ASSERT_TRUE(wrong.isNull()) << "seed " << seed << ", step " << step << ", pixel " << qPrintable(wrong);
            screen.change();
            Clock::advance(Clock::frameTime);
        }
    }
    // Painting everything each time would pass the comparison as well; this shows that less than
    // half was painted.
    EXPECT_LT(repainted, total / 2);
}

TEST(PartialPaintingTests, KeepsBordersAtTheEdgeOfAChange)
{
    UIScreen::main().resize({400, 300}, 1);
    const auto window = std::make_shared<UIWindow>();
    window->setBackgroundColor(Qt::white);
    window->makeKeyAndVisible();
    // Fractions place the border between pixels, where its colour spreads over two lines.
    for (const double offset : {0.0, 0.25, 0.5, 0.75}) {
        for (const double corner : {0, 5}) {
            const auto card = std::make_shared<UIView>(QRectF(10, 100 + offset, 380, 50));
            card->setBackgroundColor(Qt::yellow);
            card->layer()->setBorderWidth(1);
            card->layer()->setCornerRadius(corner);
            card->setClipsToBounds(true);
            card->addSubview(std::make_shared<UIView>(QRectF(20, 20, 10, 10)));
            window->addSubview(card);
            const auto changing = std::make_shared<UIView>(QRectF(50, 50, 100, 10));
            changing->setBackgroundColor(Qt::red);
            window->addSubview(changing);
            QImage frame;
            // The lower edge of the red view goes from 90 to 109 and so crosses the top of the
            // card, which lies between 100 and 100.75.
            for (int height = 40; height < 60; ++height) {
                changing->setFrame(QRectF(50, 50, 100, height));
                UIScreen::main().refresh(frame);
                const QString wrong = difference(frame, UIScreen::main().picture());
                EXPECT_TRUE(wrong.isNull()) << offset << ", " << corner << ", " << height << ": " << qPrintable(wrong);
            }
            card->removeFromSuperview();
            changing->removeFromSuperview();
        }
    }
}

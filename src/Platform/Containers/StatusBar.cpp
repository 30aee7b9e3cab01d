/*
 * Draws the clock, network and battery on a strip in a window of its own. The strip refreshes its
 * time and battery level through a timer that rearms itself at the turn of the minute. The window
 * has the strip redrawn and faded when the application announces a status bar change. A tap
 * searches the key window for scroll views and moves one to the top if it is the sole candidate.
 */
#include "Platform/Containers/StatusBar.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"

#include <QDir>
#include <QLocale>
#include <QPainter>

static constexpr double statusBarHeight = 20;

// The level of the computer's first battery, 0 to 1; 1 if it has none.
static double batteryLevel()
{
    const QDir supplies(QStringLiteral("/sys/class/power_supply"));
    for (const QString &name : supplies.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        QFile scope(supplies.filePath(name + QStringLiteral("/scope")));
        if (scope.open(QIODevice::ReadOnly) && scope.readAll().trimmed() == "Device") // such as a wireless mouse
            continue;
        // A supply without a readable capacity file, such as a mains adapter, is passed over. The
        // file holds a percentage, so "85" gives 0.85, and the clamp turns a reading of 103 into
        // 1.
        QFile capacity(supplies.filePath(name + QStringLiteral("/capacity")));
        if (capacity.open(QIODevice::ReadOnly))
            return std::clamp(capacity.readAll().trimmed().toDouble() / 100, 0.0, 1.0);
    }
    return 1;
}

// As the desktop's region writes it.
static QString clockText(const QTime &time)
{
    const QLocale region = QLocale::system();
    // Qt writes the AM/PM marker in a time format as "a" or "AP" in either case, so the letter
    // alone tells the two clocks apart. 15:05 becomes "3:05 PM" or "15:05".
    const bool hasTwelveHours = region.timeFormat(QLocale::ShortFormat).contains('a', Qt::CaseInsensitive);
    return region.toString(time, hasTwelveHours ? QStringLiteral("h:mm AP") : QStringLiteral("HH:mm"));
}

// Caches the time layout and battery level between minutes, but reads the bar style on each draw.
// A style change therefore needs a redraw and no update().
class StatusBar::Strip : public UIView
{
public:
    Strip()
    {
        setAutoresizingMask(FlexibleWidth);
        update();
    }

    void setNetwork(StatusBarNetwork network)
    {
        network_ = network;
        setNeedsDisplay();
    }

    void drawRect(QPainter &painter, const QRectF &rect) override
    {
        const QColor color =
            UIApplication::shared().statusBarStyle() == UIStatusBarStyle::LightContent ? Qt::white : Qt::black;
        const QSizeF time = time_.size();
        time_.paint(painter, {(rect.width() - time.width()) / 2, (rect.height() - time.height()) / 2}, color);
        // The time is painted before this flip, because its text would come out mirrored. The
        // network and battery then swap sides without needing coordinates of their own.
        if (isRightToLeft()) {
            painter.translate(rect.width(), 0);
            painter.scale(-1, 1);
        }
        drawNetwork(painter, color);
        // The shell is 22 wide and its tip ends 2.5 further on, which leaves 6.5 free at the edge.
        drawBattery(painter, {rect.right() - 31, 5.5}, color);
    }

private:
    void update()
    {
        const QDateTime now = Calendar::now().toTimeZone(Calendar::zone());
        time_ = {clockText(now.time()), UIFont::systemFont(12, UIFontWeight::Semibold)};
        battery_ = batteryLevel();
        setNeedsDisplay();
        // Waits for the rest of the current minute: at 12:00:45 that is 15 seconds. Seconds run
        // from 0 to 59, so the delay is at least 1 and the timer can't spin.
        nextMinute_ = Clock::after(60 - now.time().second(), [this] { update(); });
    }

    void drawNetwork(QPainter &painter, const QColor &color) const
    {
        const QPointF foot(14, 14.5);
        if (network_ == StatusBarNetwork::Cellular) {
            painter.setPen(Qt::NoPen);
            painter.setBrush(color);
            // The bars share a bottom edge at foot.y() and grow upwards by 2 each, from 3 to 9
            // high. They are 3 wide with a gap of 1.
            for (int bar = 0; bar < 4; ++bar)
                painter.drawRect(QRectF(foot.x() - 7 + bar * 4, foot.y() - 3 - bar * 2, 3, 3 + bar * 2));
        } else if (network_ == StatusBarNetwork::WiFi) {
            painter.setPen(QPen(color, 1.7, Qt::SolidLine, Qt::FlatCap));
            painter.setBrush(Qt::NoBrush);
            // Qt counts angles in sixteenths of a degree, anticlockwise from three o'clock.
            // Starting at 45 and spanning 90 gives a quarter circle that opens upwards from the
            // foot.
            for (const double radius : {5.0, 8.2})
                painter.drawArc(QRectF(foot.x() - radius, foot.y() - radius, 2 * radius, 2 * radius), 45 * 16, 90 * 16);
            painter.setPen(Qt::NoPen);
            painter.setBrush(color);
            painter.drawPie(QRectF(foot.x() - 2.8, foot.y() - 2.8, 5.6, 5.6), 45 * 16, 90 * 16);
        }
    }

    void drawBattery(QPainter &painter, const QPointF &corner, const QColor &color) const
    {
        const QRectF shell(corner, QSizeF(22, 9));
        painter.setPen(QPen(color, 1));
        painter.setBrush(Qt::NoBrush);
        painter.drawRoundedRect(shell, 2, 2);
        painter.setPen(Qt::NoPen);
        painter.setBrush(color);
        painter.drawRoundedRect(QRectF(shell.right() + 1, shell.center().y() - 1.5, 1.5, 3), 0.7, 0.7);
        // Turns red at 20 percent or less. The fill is inset by 1.5 on each side, so a full
        // battery is 19 wide and a half full one 9.5.
        painter.setBrush(battery_ <= 0.2 ? QColor(255, 59, 48) : color);
        painter.drawRect(
            QRectF(shell.left() + 1.5, shell.top() + 1.5, (shell.width() - 3) * battery_, shell.height() - 3));
    }

    TextLayout time_;
    double battery_ = 1;
    StatusBarNetwork network_ = StatusBarNetwork::WiFi;
    // Holds the pending timer, whose callback captures this. Each update() replaces it with the
    // next one.
    Subscription nextMinute_;
};

// A hidden or almost transparent view rules out everything inside it. The search goes on inside a
// scroll view that was found, so a nested one counts as a second candidate.
static void findScrollViews(UIView &view, std::vector<UIScrollView *> &found)
{
    if (view.isHidden() || view.alpha() < 0.01)
        return;
    if (auto *scrollView = dynamic_cast<UIScrollView *>(&view); scrollView && scrollView->scrollsToTop())
        found.push_back(scrollView);
    for (const auto &inside : view.subviews())
        findScrollViews(*inside, found);
}

// Does nothing if several scroll views qualify.
static void scrollToTop()
{
    std::vector<UIScrollView *> scrollViews;
    // Without a key window the list stays empty and the tap has no effect.
    if (UIWindow *window = UIApplication::shared().keyWindow())
        findScrollViews(*window, scrollViews);
    if (scrollViews.size() == 1)
        scrollViews.front()->scrollToTop();
}

StatusBar::StatusBar() : strip_(std::make_shared<Strip>())
{
    setWindowLevel(UIWindowLevelStatusBar);
    strip_->setFrame({0, 0, bounds().width(), statusBarHeight});
    strip_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([] { scrollToTop(); }));
    addSubview(strip_);
    appearanceChanged_ =
        NotificationCenter::observe(UIApplicationStatusBarDidChangeNotification, [this](const Notification &change) {
            follow(change.info.value("duration").toDouble());
        });
    // Applies the current style and visibility at once, as the observer above hears about later
    // changes only.
    follow(0);
}

void StatusBar::setNetwork(StatusBarNetwork network)
{
    strip_->setNetwork(network);
}

// Crossfades to a strip redrawn in the current style, and fades it in or out to match the
// application's setting. Both read the state from UIApplication, so the caller passes just the
// duration.
void StatusBar::follow(double duration)
{
    UIView::transition(strip_, duration, UIViewTransition::CrossDissolve, [this] { strip_->setNeedsDisplay(); });
    UIView::animate(duration, [this] { strip_->setAlpha(UIApplication::shared().isStatusBarHidden() ? 0 : 1); });
}

UIView *StatusBar::hitTest(const QPointF &point, const UIEvent *event)
{
    // A hit on the bare window counts as a miss, so that this window, which lies above the
    // screens, claims touches on the strip alone.
    UIView *const hit = UIWindow::hitTest(point, event);
    return hit == this ? nullptr : hit;
}

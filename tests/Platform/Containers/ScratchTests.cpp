/*
 * Renders scenes under a held clock and writes them as PNG sheets to /tmp/shots for someone to
 * look at; the tests hold no expectations, so the pictures themselves are the result. Each test
 * builds a window, drives it with pushes, alerts, touches or rotations, steps the clock and
 * collects screen pictures in vectors, which strip and column then join. Sheets pick pictures by
 * index, so adding or removing one shot shifts the meaning of later indices. Clock, screen and
 * device kind are shared state, so each test sets the size it needs and puts back the direction or
 * tablet flag it changed.
 */
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Containers/UITabBarController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include <gtest/gtest.h>
#include <QPainter>
#include <QDir>
namespace {
struct RTLApp : UIApplication { bool rtl = false; bool isRightToLeft() const override { return rtl; } };
// A list of numbered rows as page content. Title, colour and row count come in through the
// constructor because viewDidLoad reads them, and it runs only when the view is loaded.
struct Page : UIViewController {
    Page(QString t, QColor c, int rows = 14) : color(c), rows(rows) { setTitle(t); }
    void viewDidLoad() override {
        auto scroll = std::make_shared<UIScrollView>(view()->bounds());
        scroll->setAutoresizingMask(FlexibleSize);
        scroll->setBackgroundColor(color);
        for (int i = 0; i < rows; ++i) {
            auto l = std::make_shared<UILabel>(QRectF(16, i * 44, 340, 44));
            l->setAutoresizingMask(FlexibleWidth);
            l->setText(QString("%1 row %2").arg(title()).arg(i));
            scroll->addSubview(l);
        }
        // Rows are 44 high, so the default 14 give a content height of 616, and the 5 rows of the
        // Dates page give 220.
        scroll->setContentSize({375, rows * 44.0});
        view()->addSubview(scroll);
    }
    QColor color; int rows;
};
// Joins pictures side by side, each followed by a 10 pixel gap, so an animation reads from left to
// right. The sheet is as high as the tallest picture, so upright and turned screens can share it.
// Two pictures of 750 by 1334 make a sheet of 1520 by 1334.
void strip(const QString &name, const std::vector<QImage> &images) {
    int w = 0, h = 0; for (auto &i : images) { w += i.width() + 10; h = std::max(h, i.height()); }
    QImage all(w, h, QImage::Format_RGB32); all.fill(QColor(200, 120, 200)); QPainter p(&all); int x = 0;
    // Works on a copy because the ratio is changed. Left at 2, the painter would draw the picture
    // at half its pixel size, while the widths summed above are in pixels.
    for (QImage i : images) { i.setDevicePixelRatio(1); p.drawImage(x, 0, i); x += i.width() + 10; }
    QDir().mkpath("/tmp/shots"); all.save("/tmp/shots/" + name + ".png");
}
// Stacks the same cut-out of every picture to compare one bar or edge closely. The crop is in
// pixels, not points: on a phone picture with ratio 2, 750 by 150 covers 375 by 75 points. The
// folder must exist already, as only strip creates it.
void column(const QString &name, const std::vector<QImage> &images, QRect crop) {
    QImage all(crop.width(), (crop.height() + 10) * int(images.size()), QImage::Format_RGB32); all.fill(QColor(200, 120, 200)); QPainter p(&all); int y = 0;
    for (QImage i : images) { i.setDevicePixelRatio(1); p.drawImage(QPoint(0, y), i, crop); y += crop.height() + 10; }
    all.save("/tmp/shots/" + name + ".png");
}
// Drags finger 1 sideways in ten moves. The clock steps before each move, which gives the drag a
// speed: from 2 to 200 it covers 19.8 points every 16 ms. Without lift the finger stays down, and
// the caller has to send Ended itself.
void swipe(double from, double to, double y, bool lift) {
    auto &t = TouchDispatcher::shared();
    t.touch(1, UITouchPhase::Began, {from, y});
    for (int i = 1; i <= 10; ++i) { Clock::advance(0.016); t.touch(1, UITouchPhase::Moved, {from + (to - from) * i / 10, y}); }
    if (lift) t.touch(1, UITouchPhase::Ended, {to, y});
}
}
TEST(Scratch, Navigation)
{
    auto *app = new RTLApp;
    Clock::hold();
    UIScreen::main().resize({375, 667}, 2);
    // Each direction gathers eight pictures: 0 the root, 1 to 3 the push under way, 4 its end, 5
    // the third page, 6 the swipe still held, 7 after the finger is lifted.
    for (bool rtl : {false, true}) {
        app->rtl = rtl;
        auto window = std::make_shared<UIWindow>();
        auto root = std::make_shared<Page>("Search", QColor(235, 245, 255));
        auto nav = std::make_shared<UINavigationController>(root);
        auto second = std::make_shared<Page>("Amsterdam", QColor(255, 245, 235));
        auto third = std::make_shared<Page>("Hotel with a very long name indeed", QColor(240, 255, 240));
        navigationItem(*second).setRightBarButtonItem(std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Search));
        navigationItem(*root).setRightBarButtonItem(std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Done));
        navigationItem(*root).setLeftBarButtonItem(std::make_shared<UIBarButtonItem>("Edit"));
        window->setRootViewController(nav);
        window->makeKeyAndVisible();
        std::vector<QImage> s{UIScreen::main().picture()};
        nav->pushViewController(second, true);
        for (int i = 0; i < 3; ++i) { Clock::advance(0.08); s.push_back(UIScreen::main().picture()); }
        Clock::advance(1); s.push_back(UIScreen::main().picture());
        nav->pushViewController(third, true);
        Clock::advance(1); s.push_back(UIScreen::main().picture());
        // The back swipe starts 2 points from the leading edge, which is the right one in
        // right-to-left layout: 375 - 2 = 373. The finger stays down so the next picture catches
        // the gesture in progress.
        swipe(rtl ? 373 : 2, rtl ? 175 : 200, 300, false);
        s.push_back(UIScreen::main().picture());
        TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {200, 300});
        Clock::advance(1); s.push_back(UIScreen::main().picture());
        strip(rtl ? "nav-rtl" : "nav", s);
        column(rtl ? "bar-rtl" : "bar", s, QRect(0, 0, 750, 150));
        window->setRootViewController(nullptr);
    }
    app->rtl = false;
}
#include "Platform/Containers/UIAlertController.h"
#include "Platform/TextInput/UITextField.h"
// Each device yields nine pictures, phone in s and tablet in t: 0 and 1 the first alert midway and
// settled, 2 the two-button question, 3 the text fields, 4 the long text, 5 and 6 the action sheet
// midway and settled, 7 and 8 the form sheet.
TEST(Scratch, Alerts)
{
    Clock::hold();
    using S = UIAlertActionStyle;
    std::vector<QImage> s, t;
    for (bool tablet : {false, true}) {
        Device::setTablet(tablet);
        UIScreen::main().resize(tablet ? QSizeF(1024, 768) : QSizeF(375, 667), tablet ? 1 : 2);
        auto window = std::make_shared<UIWindow>();
        auto root = std::make_shared<Page>("Search", QColor(235, 245, 255));
        auto nav = std::make_shared<UINavigationController>(root);
        auto item = std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Action);
        navigationItem(*root).setRightBarButtonItem(item);
        window->setRootViewController(nav);
        window->makeKeyAndVisible();
        // Also dismisses the alert again, so that the next one can be presented from the same
        // root. Passing mid adds a picture 0.08 seconds in, and so takes up one more index.
        auto shoot = [&](std::shared_ptr<UIAlertController> a, bool mid = false) {
            // There may be no popover controller; where there is one, it gets the bar button's
            // view to point at.
            if (auto *p = a->popoverPresentationController()) p->setSourceView(item->view());
            root->presentViewController(a, true);
            if (mid) { Clock::advance(0.08); (tablet ? t : s).push_back(UIScreen::main().picture()); }
            Clock::advance(1); (tablet ? t : s).push_back(UIScreen::main().picture());
            a->dismissViewController(true); Clock::advance(1);
        };
        auto a = std::make_shared<UIAlertController>("No internet", "Check your connection and try again.", UIAlertControllerStyle::Alert);
        a->addAction(std::make_shared<UIAlertAction>("OK", S::Cancel));
        shoot(a, true);
        a = std::make_shared<UIAlertController>("Cancel your stay?", "You will get an e-mail that confirms the cancellation. The property keeps nothing of what you paid.", UIAlertControllerStyle::Alert);
        a->addAction(std::make_shared<UIAlertAction>("Cancel it", S::Destructive));
        a->addAction(std::make_shared<UIAlertAction>("Keep it", S::Cancel));
        shoot(a);
        a = std::make_shared<UIAlertController>("New list", "Give it a name.", UIAlertControllerStyle::Alert);
        a->addTextField([](UITextField &f) { f.setPlaceholder("Name"); });
        a->addTextField([](UITextField &f) { f.setPlaceholder("Password"); });
        a->addAction(std::make_shared<UIAlertAction>("Create"));
        a->addAction(std::make_shared<UIAlertAction>("Cancel", S::Cancel));
        shoot(a);
        if (!tablet) s.back().save("/tmp/shots/field.png");
        QString lng; for (int i = 0; i < 80; ++i) lng += "A long text goes on. ";
        a = std::make_shared<UIAlertController>("Terms", lng, UIAlertControllerStyle::Alert);
        a->addAction(std::make_shared<UIAlertAction>("Accept everything that is said here"));
        a->addAction(std::make_shared<UIAlertAction>("Read later"));
        a->addAction(std::make_shared<UIAlertAction>("Decline", S::Cancel));
        shoot(a);
        a = std::make_shared<UIAlertController>("Show the way", "", UIAlertControllerStyle::ActionSheet);
        a->addAction(std::make_shared<UIAlertAction>("Offline map"));
        a->addAction(std::make_shared<UIAlertAction>("Maps"));
        a->addAction(std::make_shared<UIAlertAction>("Delete the map", S::Destructive));
        a->addAction(std::make_shared<UIAlertAction>("Cancel", S::Cancel));
        shoot(a, true);
        auto form = std::make_shared<UINavigationController>(std::make_shared<Page>("Guests", QColor(255, 245, 235)));
        form->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
        root->presentViewController(form, true); Clock::advance(0.1); (tablet ? t : s).push_back(UIScreen::main().picture());
        Clock::advance(1); (tablet ? t : s).push_back(UIScreen::main().picture());
        form->dismissViewController(false); Clock::advance(1);
        window->setRootViewController(nullptr);
    }
    Device::setTablet(false);
    column("alerts2", {s[1], s[2], s[5]}, QRect(0, 480, 750, 420));
    // Phone pictures are 1334 pixels high, so 700 + 634 reaches the bottom edge, where the sheet
    // comes up.
    column("sheet2", {s[5]}, QRect(0, 700, 750, 634));
    // Tablet pictures have ratio 1 and are 1024 wide, so 650 + 374 reaches the right edge, next to
    // the bar button.
    column("popover2", {t[5]}, QRect(650, 0, 374, 320));
    strip("alerts", s); strip("alerts-tablet", t);
}

#include "Platform/Containers/StatusBar.h"
#include "Platform/Containers/UISplitViewController.h"
#include "Platform/Containers/UIPopoverController.h"
#include "Platform/Controls/UIToolbar.h"
// The circle is drawn in pixels, 4 + 42 + 4 = 50, and the ratio is set only afterwards, so the
// icon measures 25 points without scaling the drawing coordinates. The painter ends first because
// the image must not be changed while it is being painted on.
static UIImage dot(QColor c) { QImage i(50, 50, QImage::Format_ARGB32_Premultiplied); i.fill(Qt::transparent); QPainter p(&i); p.setRenderHint(QPainter::Antialiasing); p.setBrush(c); p.drawEllipse(4,4,42,42); p.end(); i.setDevicePixelRatio(2); return i; }
// Runs phone then tablet, each left-to-right then right-to-left. A phone pass adds five pictures
// and a tablet pass six, the last being the popover, so right-to-left begins at s[5] and t[6].
TEST(Scratch, More)
{
    auto *app = new RTLApp;
    Clock::hold();
    std::vector<QImage> s, t;
    auto bar = std::make_shared<StatusBar>(); bar->setHidden(false);
    for (bool tablet : {false, true}) {
      for (bool rtl : {false, true}) {
        app->rtl = rtl;
        auto &o = tablet ? t : s;
        auto shot = [&] { o.push_back(UIScreen::main().picture()); };
        Device::setTablet(tablet);
        UIScreen::main().resize(tablet ? QSizeF(1024, 768) : QSizeF(375, 667), tablet ? 1 : 2);
        auto window = std::make_shared<UIWindow>();
        auto root = std::make_shared<Page>("Search", QColor(235, 245, 255));
        auto nav = std::make_shared<UINavigationController>(root);
        nav->navigationBar()->setBarStyle(UIBarStyle::Black);
        nav->navigationBar()->setBarTintColor(QColor(0, 53, 128));
        nav->navigationBar()->setTintColor(Qt::white);
        nav->navigationBar()->setTranslucent(false);
        auto tabs = std::make_shared<UITabBarController>();
        auto trips = std::make_shared<Page>("Trips", QColor(255, 250, 235)), more = std::make_shared<Page>("More", Qt::white);
        for (auto c : std::vector<std::shared_ptr<UIViewController>>{nav, trips, more}) tabBarItem(*c).setImage(dot(Qt::black));
        nav->setTitle("Search");
        tabBarItem(*trips).setBadgeValue("3");
        tabs->setViewControllers({nav, trips, more});
        window->setRootViewController(tabs);
        window->makeKeyAndVisible();
        Clock::advance(1); shot();
        auto second = std::make_shared<Page>("Amsterdam", QColor(255, 245, 235));
        // Has to come before the push, since that is when the tab bar gives way.
        setHidesBottomBarWhenPushed(*second, true);
        setToolbarItems(*second, {std::make_shared<UIBarButtonItem>("Sort"), std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace), std::make_shared<UIBarButtonItem>("Filter")});
        navigationItem(*second).setPrompt("12 March to 14 March");
        nav->pushViewController(second, true); Clock::advance(0.1); shot();
        nav->setToolbarHidden(false, true); Clock::advance(1); shot();
        // The phone starts upright and the tablet wide, so each turns to its other orientation.
        // One picture catches the turn after 0.15 seconds, one shows the end, and then the screen
        // is turned back.
        UIScreen::main().setDeviceOrientation(tablet ? UIInterfaceOrientation::Portrait : UIInterfaceOrientation::LandscapeLeft);
        Clock::advance(0.15); shot(); Clock::advance(1); shot();
        UIScreen::main().setDeviceOrientation(tablet ? UIInterfaceOrientation::LandscapeLeft : UIInterfaceOrientation::Portrait);
        Clock::advance(1);
        if (tablet) {
            auto split = std::make_shared<UISplitViewController>();
            split->setViewControllers({std::make_shared<UINavigationController>(std::make_shared<Page>("Conversations", Qt::white)), std::make_shared<UINavigationController>(std::make_shared<Page>("Hotel", Qt::white))});
            window->setRootViewController(split);
            auto pop = std::make_shared<UIPopoverController>(std::make_shared<UINavigationController>(std::make_shared<Page>("Dates", Qt::white, 5)));
            Clock::advance(1);
            // Only sideways arrows are allowed, so the popover has to lie to the left or right of
            // the 40 by 40 rectangle.
            pop->presentPopoverFromRect({500, 300, 40, 40}, split->view(), UIPopoverArrowDirectionLeft | UIPopoverArrowDirectionRight, true);
            Clock::advance(1); shot();
            pop->dismissPopoverAnimated(false);
        }
        window->setRootViewController(nullptr);
      }
    }
    app->rtl = false;
    Device::setTablet(false);
    // The popovers are the last of six tablet pictures in each direction: index 5, and 6 + 5 = 11.
    strip("more", {s[1], s[2], s[3], s[4]}); strip("more-t1", {t[1], t[3]}); strip("more-t2", {t[5], t[11]});
    column("statusbar", {s[0], s[1], s[2], s[5], s[6]}, QRect(0, 0, 750, 200));
    // Takes the lowest 130 pixels, 65 points, of an upright phone. Pictures 3 and 4 are left out
    // because the screen is turning or turned there.
    column("tabbar", {s[0], s[1], s[2], s[5]}, QRect(0, 1334-130, 750, 130));
}

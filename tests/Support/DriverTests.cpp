/*
 * Tests the driver on small screens built by hand: how queries choose among names, what failures
 * say, and how tapping, waiting and the record of closed screens behave. Each test gets a new
 * fixture and so its own driver. addButton() puts a control straight into the driver's window, and
 * failureOf() turns an expected failure into text to compare.
 */
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

#include <QTimer>

namespace {

class DriverTests : public testing::Test
{
protected:
    std::shared_ptr<UIButton> addButton(const QString &title, const QRectF &frame)
    {
        auto button = std::make_shared<UIButton>(frame);
        button->setTitle(title);
        driver.open(button);
        return button;
    }

    // Relies on failures being thrown as standard exceptions. An empty result means that the work
    // succeeded.
    static std::string failureOf(const std::function<void()> &work)
    {
        try {
            work();
        } catch (const std::exception &failure) {
            return failure.what();
        }
        return {};
    }

    Driver driver;
};

} // namespace

TEST_F(DriverTests, PrefersExactNameOverSubstring)
{
    addButton("Search nearby", {0, 0, 100, 40});
    addButton("Search", {0, 50, 100, 40})->setAccessibilityIdentifier("search_button");
    EXPECT_EQ(driver.find("Search").name(), "Search");
    EXPECT_EQ(driver.find("near").name(), "Search nearby");
    EXPECT_EQ(driver.findAll(QAccessible::PushButton).size(), 2u);
    EXPECT_EQ(driver.find(ViewQuery::identified("search_button")).name(), "Search");
}

TEST_F(DriverTests, FailureMessageListsVisibleElements)
{
    const auto reserve = addButton("Reserve", {0, 0, 100, 40});
    EXPECT_EQ(failureOf([&] { driver.tap(heading("Rooms")); }),
              "Can't find Heading \"Rooms\". Visible elements: Reserve");
    // Added later, the plain view lies in front of the button and covers its center at (50, 20),
    // where the tap would land.
    driver.open(std::make_shared<UIView>(QRectF(0, 0, 200, 200)));
    EXPECT_EQ(failureOf([&] { driver.tap("Reserve"); }), "\"Reserve\" can't be tapped: UIView is in front");
}

TEST_F(DriverTests, ScrollsControlIntoViewBeforeTap)
{
    const auto scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 300));
    scroll->setContentSize({300, 2000});
    // Starts 1200 points below the visible 300, so the tap can only count after scrolling.
    const auto button = std::make_shared<UIButton>(QRectF(0, 1500, 100, 40));
    button->setTitle("Terms");
    int taps = 0;
    button->onTap([&] { ++taps; });
    scroll->addSubview(button);
    driver.open(scroll);
    driver.tap("Terms");
    EXPECT_EQ(taps, 1);
}

TEST_F(DriverTests, WaitsForAsynchronousWork)
{
    const auto label = std::make_shared<UILabel>(QRectF(0, 0, 200, 20));
    driver.open(label);
    // Runs on real time and the event loop, not on the held clock, so waitFor() has to let both
    // proceed.
    QTimer::singleShot(30, [&] { label->setText("3 properties"); });
    EXPECT_EQ(driver.waitFor("3 properties").name(), "3 properties");
    EXPECT_NE(failureOf([&] { driver.waitFor("4 properties", 0.05); }), "");
}

TEST_F(DriverTests, ReportsClosedScreenUntilItIsFreed)
{
    const auto root = std::make_shared<UIViewController>();
    driver.open(root);
    // Not const, because the test gives up this reference at the end. Until then it keeps the
    // dismissed screen in memory, which is what the report should show.
    auto presented = std::make_shared<UIViewController>();
    root->presentViewController(presented, true);
    driver.settle();
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());

    root->dismissViewController(true);
    driver.settle();
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList{"UIViewController"});
    presented.reset();
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}

/*
 * Drives a pull-to-refresh header with real drags on a scroll view. The fixture is the delegate of
 * both: it passes the list's scroll callbacks on to the header, and it answers the header's
 * questions from the isLoading flag. The header in turn changes its text, its state and the list's
 * top inset, which the tests read once the driver has settled.
 */
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

// A list that forwards its scroll callbacks to the header.
class ORBRefreshTableHeaderViewTests : public testing::Test,
                                       public Object,
                                       public UIScrollViewDelegate,
                                       public ORBRefreshTableHeaderDelegate
{
protected:
    ORBRefreshTableHeaderViewTests()
    {
        list->setContentSize({320, 1200});
        list->setDelegate(this);
        list->addSubview(header);
        header->setDelegate(this);
        driver.open(list);
    }

    void scrollViewDidScroll(UIScrollView &scrollView) override { header->orbRefreshScrollViewDidScroll(scrollView); }
    void scrollViewDidEndDragging(UIScrollView &scrollView, bool) override
    {
        header->orbRefreshScrollViewDidEndDragging(scrollView);
    }
    // The assignment is intended: agreeing to a refresh also marks the data source as loading, and
    // the result is true.
    bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &) override { return isLoading = true; }
    bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &) override { return isLoading; }
    std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &) override
    {
        // The time is built in the calendar's own zone, so the text expected below does not depend
        // on the zone of the machine.
        return QDateTime(QDate(2026, 5, 4), QTime(9, 30), Calendar::zone());
    }

    using State = ORBRefreshTableHeaderView::State;
    Driver driver{{320, 600}};
    const std::shared_ptr<UIScrollView> list = std::make_shared<UIScrollView>(QRectF(0, 0, 320, 600));
    // The header ends at y = 0, directly above the content, so it comes into view only when the
    // list is pulled down.
    const std::shared_ptr<ORBRefreshTableHeaderView> header =
        std::make_shared<ORBRefreshTableHeaderView>(QRectF(0, -600, 320, 600));
    bool isLoading = false;
};

} // namespace

TEST_F(ORBRefreshTableHeaderViewTests, StaysVisibleUntilRefreshFinishes)
{
    for (const double above : {0.0, 64.0}) {
        isLoading = false;
        // The second round gives the list an inset of its own, which the header has to add to and
        // later restore: 64 + 60 = 124 while loading, then 64 again.
        header->setExtraInsets({above, 0, 0, 0}, *list);
        driver.touch({160, 200});
        driver.moveTo({160, 240});
        EXPECT_TRUE(driver.sees("Pull down to refresh")) << above;
        driver.moveTo({160, 540});
        EXPECT_TRUE(driver.sees("Release to refresh")) << above;
        // Only lifting the finger starts the refresh; until then the text changes but nothing is
        // loaded.
        driver.lift();
        driver.settle();
        EXPECT_EQ(header->state(), State::Loading);
        EXPECT_EQ(list->contentInset().top, above + 60);

        // The flag is cleared before the header is told, so that the data source no longer reports
        // loading when the header finishes.
        isLoading = false;
        header->orbRefreshScrollViewDataSourceDidFinishedLoading(*list);
        driver.settle();
        EXPECT_EQ(header->state(), State::Normal);
        EXPECT_EQ(list->contentInset().top, above);
        EXPECT_EQ(list->contentOffset().y(), -above);
        EXPECT_TRUE(driver.sees("Last updated: 04/05/2026, 09:30"));
    }
}

TEST_F(ORBRefreshTableHeaderViewTests, DoesNotRefreshWhileLoading)
{
    isLoading = true;
    driver.drag({160, 200}, {160, 560});
    driver.settle();
    // The drag of 360 is longer than the one that refreshes above, so only the loading flag can
    // hold the header back.
    EXPECT_EQ(header->state(), State::Normal);
    EXPECT_EQ(list->contentInset().top, 0);
}

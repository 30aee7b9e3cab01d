/*
 * Checks a strip of thumbnails and a pager, finding their photos by accessible names such as
 * "Photo 2 of 10" and comparing frames. The fixture acts as the pager's delegate and collects the
 * reported pages in order.
 */
#include "UI/PhotoStrips/PhotoPagingView.h"
#include "UI/PhotoStrips/PhotoThumbnailsView.h"
#include "UI/ScreensUnderTest.h"

namespace {

class PhotoStripsTests : public ScreensUnderTest, public Object, public PhotoPagingViewDelegate
{
protected:
    // Their images don't exist, so the slots keep their widths.
    static std::vector<PhotoURL> photos(int count)
    {
        std::vector<PhotoURL> list;
        for (int id = 1; id <= count; ++id)
            list.push_back({.ID = id, .URL = QUrl(QString("bundle://missing%1").arg(id))});
        return list;
    }

    void show(const std::shared_ptr<UIView> &view)
    {
        const auto screen = std::make_shared<UIView>();
        screen->addSubview(view);
        driver.open(screen);
    }

    void didSwipeToPhotoAtIndex(int index) override { reportedPages.push_back(index); }

    std::vector<int> reportedPages;
};

} // namespace

TEST_F(PhotoStripsTests, StripHasViewsOnlyForVisibleSlots)
{
    const auto strip = std::make_shared<PhotoThumbnailsView>(QRectF(0, 0, 320, 200));
    strip->showIndexes = true;
    auto list = photos(10);
    // Repeats the first photo, so eleven entries hold ten different ones. The names still count to
    // 10, and index 10 is out of range and leaves the selection at 0.
    list.push_back(list.front());
    strip->setPhotoURLs(list);
    show(strip);
    EXPECT_EQ(driver.find("Photo 1 of 10").frame(), QRectF(0, 6, 264, 188));
    // The first slot is 264 wide and a gap of 6 follows, so this one starts at 270 and is cut off
    // by the strip's edge at 320.
    EXPECT_EQ(driver.find("Photo 2 of 10").frame(), QRectF(270, 6, 176, 188));
    EXPECT_TRUE(driver.sees("2 / 10"));

    strip->setSelectedIndex(10);
    EXPECT_EQ(strip->selectedIndex(), 0);
    strip->setSelectedIndex(7);
    EXPECT_EQ(driver.findAll(QAccessible::Button).size(), 2u);
    // Photo 8 has index 7. Its right edge lies on the strip's own, so it is fully in view.
    EXPECT_EQ(driver.find("Photo 8 of 10").frame().right(), 320);
}

TEST_F(PhotoStripsTests, PagerReportsEachPageOnce)
{
    const auto pager = std::make_shared<PhotoPagingView>(QRectF(0, 0, 320, 200), photos(5));
    pager->setDelegate(this);
    show(pager);
    driver.drag({300, 100}, {20, 100});
    driver.settle();
    // The swipe has already reported page 1, while 5 and -1 lie outside 0 to 4. Only 4 is new,
    // which gives the list 1, 4.
    for (const int index : {1, 5, -1, 4})
        pager->setCurrentIndex(index, true);
    driver.settle();
    EXPECT_EQ(reportedPages, (std::vector{1, 4}));
    EXPECT_EQ(driver.find("Photo 5 of 5").frame(), QRectF(0, 0, 320, 200));

    // Page 4 does not exist among two photos, so the pager has to go back to a valid page, here
    // the first.
    pager->setPhotoURLs(photos(2));
    EXPECT_TRUE(driver.sees("Photo 1 of 2"));
}

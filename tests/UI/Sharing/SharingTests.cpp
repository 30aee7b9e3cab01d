/*
 * Opens the share sheet for a hotel or an image and follows each choice to its result: the
 * clipboard, a mail link or a saved file. The fixture shows an empty screen, and its application
 * object records URLs instead of opening them. After each step the driver settles or waits, since
 * sheets and messages appear later than the call that causes them. The last test offers sharing in
 * response to the screenshot notification.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserFiles.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UserScreenshots.h"
#include "Support/Driver.h"
#include "UI/Sharing/RZScreenshotSharingHelper.h"
#include "UI/Sharing/RZShareMessagePresenter.h"

#include <QDir>
#include <QUrlQuery>
#include <gtest/gtest.h>

class SharingTests : public testing::Test
{
protected:
    SharingTests()
    {
        // The name carries a parent folder step, an ampersand and a percent sign, which would
        // upset file paths and link queries if they were used unchanged.
        hotel.name = "../Bed & Breakfast 100%";
        hotel.cityName = "Porto";
        hotel.hotelURL = "https://www.resvana.example/hotel/pt/7.html";
        screen->view()->setBackgroundColor(Qt::white);
        driver.open(screen);
    }

    void share(const RZShareMessage &message)
    {
        // The presenter is a temporary that is gone after this statement, so the sheet has to work
        // without it when a button is tapped later.
        RZShareMessagePresenter(message, *screen).showShareMessage();
        driver.settle();
    }
    RZShareMessage message() const { return shareMessageForHotel(hotel, ShareSourcePage::HotelPage); }

    struct Application : UIApplication
    {
        // Keeps the URL for the test to examine, and reports success for a valid one.
        bool openURL(const QUrl &url) override { return (opened = url).isValid(); }
        QUrl opened;
    } application;
    Driver driver;
    Hotel hotel;
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
};

TEST_F(SharingTests, CopiesAndMailsTextWithLink)
{
    share(message());
    Driver::saveScreenshot("share-sheet");
    driver.tap(button("Copy"));
    const QString copied = UIPasteboard::general().string();
    EXPECT_TRUE(copied.contains(hotel.name) && copied.contains(hotel.hotelURL + "?aid=")) << copied.toStdString();

    share(message());
    driver.tap(button("Send by email"));
    // An unescaped ampersand in the hotel's name would end the body early. Equality with the
    // copied text shows that nothing was lost.
    EXPECT_EQ(QUrlQuery(application.opened).queryItemValue("body", QUrl::FullyDecoded), copied);
}

TEST_F(SharingTests, ConfirmationLeavesBottomBarFree)
{
    const QRectF bounds = screen->view()->bounds();
    const auto bar = std::make_shared<UIView>(QRectF(0, bounds.height() - 60, bounds.width(), 60));
    screen->view()->addSubview(bar);
    RZShareMessagePresenter(message(), *screen, bar.get()).showShareMessage();
    driver.tap(button("Copy"));
    driver.settle();
    // Vertical positions grow downwards, so the message lies wholly above the bar when its bottom
    // is less than the bar's top.
    EXPECT_LT(driver.find("Copied").frame().bottom(), bar->frame().top());
}

TEST_F(SharingTests, SavesInsideUserFolderWithoutOverwriting)
{
    const QDir documents(UserFiles::path(UserFiles::Folder::Documents));
    for (int count = 1; count <= 2; ++count) {
        share(message());
        driver.tap(button("Save as a file"));
        // Both rounds save the same hotel under the same suggested name. The count reaches 2 only
        // if the second file gets a name of its own. The folder must contain no text files at the
        // start.
        driver.waitUntil([&] { return documents.entryList({"*.txt"}, QDir::Files).size() == count; });
    }
    driver.waitFor("Saved as");
}

TEST_F(SharingTests, OffersNoMailForImageAlone)
{
    Device::setTablet(true);
    // The constructor opened the screen in a phone's window, so the tablet needs a new window and
    // the screen has to be opened again in it.
    driver.openWindow({1024, 768});
    driver.open(screen);
    share({.text = {}, .shareImage = QImage(4, 4, QImage::Format_RGB32)});
    Driver::saveScreenshot("share-sheet-tablet");
    EXPECT_FALSE(driver.sees("Send by email"));
    driver.tap(button("Save as a file"));
    driver.waitFor("Resvana.png");
}

TEST_F(SharingTests, OffersOptionsAfterScreenshotOnlyWhileListening)
{
    int shares = 0;
    RZScreenshotSharingHelper helper;
    helper.options = {RZShareScreenshotViewOption::defaultOption("Share it", [&] { ++shares; })};
    helper.presentingViewController = screen;
    const auto takeScreenshot = [&] {
        // Posts the notification that the platform sends after a screenshot; no picture is taken.
        NotificationCenter::post(UIApplicationUserDidTakeScreenshotNotification);
        driver.settle();
    };
    helper.activateListener();
    takeScreenshot();
    driver.tap(button("Share it"));
    EXPECT_EQ(shares, 1);
    helper.deactivateListener();
    takeScreenshot();
    // The first sheet was closed by the tap on its option, so a visible option here could only
    // come from the second notification.
    EXPECT_FALSE(driver.sees("Share it"));
}

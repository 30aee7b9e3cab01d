/*
 * Follows a guest during a stay through rating the property, adding photos and being thanked. The
 * fixture installs the feature in its own registry, opens an empty root screen and reserves a
 * current stay, and tests then open the rating through a route. Results are read from the review
 * manager in the app and from the list of ratings on the server. Waits matter here, as early taps
 * are ignored and repeated ones must not send a second rating.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIScreen.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

void installInStayReview(FeatureRegistry &app);

namespace {

class InStayReviewTests : public StoredReservation, public ScreensUnderTest
{
protected:
    InStayReviewTests()
    {
        installInStayReview(features);
        root->view()->setBackgroundColor(Qt::white);
        driver.open(std::make_shared<ResvanaNavigationController>(root));
        // Check-in was yesterday and the stay has 3 nights, so it still has two days to go.
        reserve({{"checkin", Calendar::today().addDays(-1)}, {"nights", 3}});
    }

    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }

    FeatureRegistry features;
    const std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
};

} // namespace

TEST_F(InStayReviewTests, LeadsFromRatingToPhotosAndThanks)
{
    // Keeps the routes so that the test can call their completion itself, in place of the photo
    // composer.
    std::vector<PhotoReviewComposeRoute> composers;
    const auto provider = provideRoute<PhotoReviewComposeRoute>([&](UIViewController &, const auto &route) {
        composers.push_back(route);
        return true;
    });
    ASSERT_TRUE(open(*root, InStayRatingRoute{stored()}));
    driver.settle();
    Driver::saveScreenshot("in-stay rating");
    driver.tap(button("Good"));
    driver.waitFor("Show others what it's really like");
    driver.settle();
    Driver::saveScreenshot("in-stay photos");
    EXPECT_EQ(RZReviewOnTheGoManager::sharedInstance().reviewForResvana(number), "good");
    const QStringList photosPage = driver.names();
    // Turns the screen to landscape and back to portrait. The page must show the same items in
    // both, without going back or moving on.
    for (const QSizeF &size : {QSizeF(667, 375), QSizeF(375, 667)}) {
        UIScreen::main().resize(size, UIScreen::main().scale());
        driver.settle();
        EXPECT_EQ(driver.names(), photosPage) << size.width();
    }

    driver.tap(button("Add photos"));
    ASSERT_EQ(composers.size(), 1u);
    // False means that no photos were added, so the page has to stay. The wait gives wrong thanks
    // time to appear.
    composers[0].completion(false);
    driver.wait(1);
    EXPECT_FALSE(driver.sees("Thank you"));
    composers[0].completion(true);
    driver.waitFor("Thank you");
    driver.settle();
    Driver::saveScreenshot("in-stay thanks");
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
}

TEST_F(InStayReviewTests, SecondTapOnButtonThatOpensRatingRatesNothing)
{
    // The button fills the whole root screen, so one point hits it first and then an answer on the
    // rating that opens above it.
    const auto rate = std::make_shared<UIButton>(root->view()->bounds());
    rate->onTap([this] { open(*root, InStayRatingRoute{stored()}); });
    root->view()->addSubview(rate);
    const QPointF placeOfAnswer(187, 300);
    driver.tap(placeOfAnswer);
    // At 1.2 seconds after opening, a tap on an answer is still ignored. The third tap comes 2
    // seconds later, at about 3.2, and counts.
    driver.wait(1.2);
    driver.tap(placeOfAnswer);
    driver.wait(2);
    EXPECT_EQ(RZReviewOnTheGoManager::sharedInstance().reviewForResvana(number), "");
    driver.tap(placeOfAnswer);
    driver.wait(2);
    EXPECT_NE(RZReviewOnTheGoManager::sharedInstance().reviewForResvana(number), "");
}

TEST_F(InStayReviewTests, NotificationOnTabletRatesOnceForEachAnswer)
{
    Device::setTablet(true);
    speak("ar");
    // This route carries only the reservation's number, where the one for the rating above takes
    // the stored reservation.
    ASSERT_TRUE(open(*root, CheckInRatingRoute{number}));
    driver.settle();
    Driver::saveScreenshot("in-stay rating ar");
    const QString answer = translatedStringForTag("ios_reviews_rate_check_in_page_great");
    driver.tap(button(answer));
    driver.wait(2);
    // Moves between the pages and back, which must not send the rating again.
    driver.drag({100, 300}, {300, 300});
    driver.drag({300, 300}, {100, 300});
    driver.settle();
    driver.waitUntil([] { return ratingsOnServer().size() == 1; });
    driver.tap(button(translatedStringForTag("done")));
    driver.settle();
    ASSERT_TRUE(open(*root, CheckInRatingRoute{number}));
    driver.settle();
    EXPECT_TRUE(driver.find(button(answer)).isSelected());
    // Taps the answer that is already selected from the first visit, so there is nothing new to
    // send.
    driver.tap(button(answer));
    driver.wait(2);
    // Passes only if the whole waiting time goes by without a second rating on the server.
    EXPECT_FALSE(waitFor([] { return ratingsOnServer().size() > 1; }, 300));
}

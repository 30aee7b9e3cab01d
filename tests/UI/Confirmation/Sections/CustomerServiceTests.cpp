/*
 * Checks the customer service part, the city guide banner and the mail links of a confirmation.
 * Tests first call reserve(), then build a view from stored(), and read the result through the
 * driver's accessible names. Where a test changes the stored reservation later, it passes it to
 * setResvana() again so that the view takes up the change.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"
#include "UI/Confirmation/CustomerService/ResvanaConfirmationCityGuideCell.h"
#include "UI/Confirmation/Sections/ConfirmationPartsUnderTest.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Sharing/ReservationMail.h"

#include <QUrlQuery>

class CustomerServiceTests : public ConfirmationPartsUnderTest
{
protected:
    void showService()
    {
        service = std::make_shared<CustomerServiceViewController>(stored(), screen, false);
        show({service->view()});
    }

    Control manageRow() { return driver.find(button("Manage reservation, Change or cancel your stay")); }

    std::shared_ptr<CustomerServiceViewController> service;
};

TEST_F(CustomerServiceTests, ManagesCurrentStayUntilItIsCancelled)
{
    const ExperimentVariant primer("ugc_review_primer_on_resvana_confirmation_iphone", 1);
    // Stands in for the manage screen: it reports a cancellation at once, so a tap on the row is
    // enough to reach the controller's callback.
    const Subscription route =
        provideRoute<ManageReservationRoute>([](UIViewController &, const ManageReservationRoute &manage) {
            manage.cancelled();
            return true;
        });
    useScreen({375, 850});
    // Arrival yesterday for four nights puts today inside the stay, which the wish for a great
    // trip depends on.
    reserve({{"checkin", Calendar::today().addDays(-1)}, {"nights", 4}, {"country", "gb"}});
    showService();
    Driver::saveScreenshot("customer-service");
    EXPECT_TRUE(
        service->rectForReviewPrimerViewInView(*driver.window()).contains(driver.find("Have a great trip!").frame()));
    manageRow().tap();
    EXPECT_TRUE(service->wasResvanaCancelled());

    // The callback above told the controller of the cancellation; here the reservation itself
    // becomes cancelled, and the row has to be disabled.
    stored()->cancelled = true;
    service->setResvana(stored());
    EXPECT_FALSE(manageRow().isEnabled());
    EXPECT_FALSE(driver.sees("Have a great trip!"));
}

TEST_F(CustomerServiceTests, HasLocalNumberOnlyForCountryThatHasOne)
{
    reserve({{"country", "gb"}});
    showService();
    EXPECT_EQ(driver.names().filter("From United Kingdom, 020 7946 0200").size(), 1);
    stored()->guest_country = {};
    service->setResvana(stored());
    EXPECT_TRUE(driver.names().filter("From ").isEmpty());
}

TEST_F(CustomerServiceTests, HidesPinOnRequest)
{
    reserve({{"pincode", "9X9X"}});
    showService();
    EXPECT_EQ(driver.names().filter("9X9X").size(), 1);
    service->setHidesPin(true);
    EXPECT_TRUE(driver.names().filter("9X9X").isEmpty());
}

TEST_F(CustomerServiceTests, GuideBannerSizesItself)
{
    reserve();
    const auto cell = std::make_shared<ResvanaConfirmationCityGuideCell>(*stored(), true);
    // The width is given and the height is left to the contents; the result may lie between 175
    // and 205.
    const QSizeF size = cell->systemLayoutSizeFitting({375, 0}, UILayoutPriorityRequired);
    EXPECT_NEAR(size.height(), 190, 15);
    activate({cell->height() == size.height()});
    show({cell});
    Driver::saveScreenshot("confirmation-guide-banner");
}

TEST_F(CustomerServiceTests, GuideBannerOfSuburbNamesTownOfThisStay)
{
    struct GuideOfLisbon : CityGuideStore
    {
        // Answers with Lisbon for whatever city is asked, so the guide's city differs from the
        // property's, and the banner has to name the latter.
        std::optional<CityGuideSummary> getCityGuideForUFI(qint64) const override { return {{7, "Lisbon"}}; }
    };
    PluggedIn<CityGuideStore>::set(std::make_shared<GuideOfLisbon>());
    reserve();
    stored()->hotel->translatedCityName = "Sintra";
    show({std::make_shared<ResvanaConfirmationCityGuideCell>(*stored(), true)});
    EXPECT_TRUE(driver.sees("Explore the area around Sintra"));
}

TEST_F(CustomerServiceTests, MailLinksKeepSpecialCharactersInTheirFields)
{
    reserve();
    Hotel &hotel = *stored()->hotel;
    hotel.name = hotel.translatedName = "B&B <#1> 100%25 &cc=x@y.example";
    const QUrlQuery fields(URLEmailForFriendShare(*stored()));
    EXPECT_EQ(fields.queryItems().size(), 2);
    EXPECT_EQ(fields.queryItemValue("subject", QUrl::FullyDecoded), "Have a look at " + hotel.name);
    EXPECT_EQ(fields.queryItemValue("body", QUrl::FullyDecoded), emailBodyTemplateForFriendShare(*stored(), false));
    // With true the body is HTML, where the same name needs entities instead.
    EXPECT_TRUE(emailBodyTemplateForFriendShare(*stored(), true).contains("B&amp;B &lt;#1&gt;"));

    EXPECT_EQ(URLEmailForCuca(*stored()).path(), number + "@care.resvana.example");
    // A comma would add a second recipient and "?bcc=" a hidden one, so both addresses are dropped
    // and an empty link remains.
    for (const char *address : {"a@b.example,c@d.example", "a@b.example?bcc=c@d.example"})
        EXPECT_EQ(emailLink(address).toString(), "mailto:");
}

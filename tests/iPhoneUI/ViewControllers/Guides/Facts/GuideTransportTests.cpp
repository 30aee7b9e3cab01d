/*
 * Checks which providers of a means of transport get a link, and which address the link opens. The
 * guide's content is replaced by a record with one boat and four providers, and a test application
 * collects the addresses instead of opening them. The page is built last, from that content.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"

using GuideTransportTests = LandingPagesUnderTest;

TEST_F(GuideTransportTests, OpensOnlyWebPagesOfProviders)
{
    const auto provider = [](const char *name, const char *url) {
        return QVariantMap{{"provider_name", name}, {"provider_url", url}};
    };
    const QVariantMap boat{{"trans_type", "hovercraft"},
                           {"trans_name", "Hovercraft"},
                           {"trans_description", "Fast and loud."},
                           {"b_providers",
                            QVariantList{provider("No address", ""), provider("A file", "file:///etc/passwd"),
                                         provider("Harbour Lines", "https://harbour.example/times"),
                                         provider("Island Lines", "island.example")}}};
    guide.content = std::make_shared<GuideContent>(city, QVariantMap{{"b_city_transportation", QVariantList{boat}}});
    struct Browser : Application
    {
        bool openURL(const QUrl &url) override
        {
            opened << url.toString();
            return true;
        }
        QStringList opened;
    } browser;
    // The fixture's window is replaced by one opened after browser exists, so that taps in it
    // reach the openURL() above.
    driver.closeWindow();
    driver.openWindow({375, 667});
    show(std::make_shared<GuideTransportViewController>(guide));
    EXPECT_FALSE(driver.sees("No address"));
    EXPECT_FALSE(driver.sees("A file"));
    driver.tap(button("Harbour Lines, Website"));
    driver.tap(button("Island Lines, Website"));
    EXPECT_EQ(browser.opened, QStringList({"https://harbour.example/times", "http://island.example"}));
    // browser ends with this test body, before the fixture's driver does, so the window that uses
    // it has to be closed first.
    driver.closeWindow();
}

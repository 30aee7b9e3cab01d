/*
 * Checks the in-app browser together with the rules that decide where a link goes. The first two
 * tests call the link functions directly. The others use a fixture that pushes a page over a plain
 * root, counts the delegate's callbacks and records the addresses handed to the application.
 * Further pages are loaded through webView(), which adds to the same history the back button walks
 * through.
 */
#include "UI/Presentation/Web/WebViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Web/UIWebView.h"
#include "Support/Driver.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "UI/Presentation/Web/WebLinkDestination.h"

#include <gtest/gtest.h>

namespace {

// Records each address passed out of the app and reports success, so no outside program is needed.
class Application : public UIApplication
{
public:
    bool openURL(const QUrl &url) override
    {
        opened << url.toString();
        return true;
    }
    QStringList opened;
};

class WebViewControllerTests : public testing::Test, public Object, public WebViewControllerDelegate
{
protected:
    WebViewControllerTests()
    {
        // The delegate is set before the page is shown, so that its first load is counted in
        // finished.
        page->setControllerDelegate(this);
        // The page goes on top of another controller, which gives the back button somewhere to
        // return to once the history is used up.
        navigation->pushViewController(page, false);
        driver.open(navigation);
    }

    void webViewControllerDidFinishLoading(WebViewController &, const URLRequest &) override { ++finished; }
    void webViewControllerDismissed() override { ++dismissed; }

    Application application;
    Driver driver;
    int finished = 0, dismissed = 0;
    const std::shared_ptr<UINavigationController> navigation =
        std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    const std::shared_ptr<WebViewController> page = std::make_shared<WebViewController>(QString(
        "<title>Best price</title><h1>Found it cheaper?</h1><p>Write to <a href='mailto:help@resvana.example?"
        "subject=Price&bcc=spy@elsewhere.example'>our team</a> or read <a href='https://www.resvana.example/news'>the "
        "news</a>.</p><p><a href='file:///etc/passwd'>A file</a><img src='file:///etc/hostname'></p>"));
};

} // namespace

// For the app's own site the path and even the query decide: the terms template opens in the app,
// the press template in the system browser. The site's name counts as part of the host alone, so
// it changes nothing in a query, in a path or at the front of a longer host. Schemes outside the
// known ones lead Nowhere.
TEST(WebLinkTests, OnlyAppPagesAndThirdPartyPagesOpenInApp)
{
    using enum WebLinkDestination;
    const std::pair<const char *, WebLinkDestination> cases[] = {
        {"https://www.resvana.example/index.html", System},
        {"https://www.resvana.example/content?tmpl=docs/press", System},
        {"https://www.resvana.example/content?tmpl=docs/terms", Page},
        {"https://www.resvana.example/general.en.html", Page},
        {"https://secure.resvana.example/myresvana", Page},
        {"https://elsewhere.example/?from=resvana.example", Page},
        {"https://resvana.example.elsewhere.example/", Page},
        {"https://elsewhere.example/apps.example", Page},
        {"https://www.apps.example/app", System},
        {"itms-apps://apps.example/app", System},
        {"mailto:help@resvana.example", Mail},
        {"file:///etc/passwd", Nowhere},
        {"javascript:alert(1)", Nowhere},
    };
    for (const auto &[link, destination] : cases)
        EXPECT_EQ(destinationOfWebLink(QUrl(link)), destination) << link;
}

TEST(WebLinkTests, MailLinkKeepsOnlyRecipientsSubjectAndBody)
{
    // The encoded line break in the subject must become a space, or the text after it could start
    // a header of its own. The %26 in the body stays encoded, since a bare & would end the body
    // after the 1. The attach parameter is dropped.
    const QUrl link("mailto:a@b.example,c@d.example?subject=Two%20rooms%0ABcc:%20x&body=1%262&attach=/etc/passwd");
    EXPECT_EQ(mailDraft(link).toString(QUrl::FullyEncoded),
              "mailto:a@b.example,c@d.example?subject=Two%20rooms%20Bcc%3A%20x&body=1%262");
}

TEST_F(WebViewControllerTests, RoutesLinksToTheirDestination)
{
    EXPECT_EQ(page->title(), "Best price");
    EXPECT_EQ(finished, 1);
    EXPECT_TRUE(driver.sees(heading("Found it cheaper?")));
    driver.tap("our team");
    driver.tap("the news");
    driver.tap("A file");
    // The mail link has lost its bcc, and the file link is absent because it goes nowhere.
    const QStringList opened = {"mailto:help@resvana.example?subject=Price", "https://www.resvana.example/news"};
    EXPECT_EQ(application.opened, opened);
    // Still 1, since none of the three taps loaded anything into the page itself.
    EXPECT_EQ(finished, 1);
}

TEST_F(WebViewControllerTests, OffersToRetryWhenFirstPageFailsToLoad)
{
    // A page is already showing here, so a failing link gets a plain message and the page stays.
    // The retry button is for a controller whose very first address fails, as the one opened
    // further down.
    page->webView().loadHTMLString("<a href='http://127.0.0.1:1/'>More</a>", QUrl("https://elsewhere.example/"));
    driver.tap("More");
    driver.waitFor(button("OK"));
    EXPECT_FALSE(driver.sees(button("Try again")));
    driver.tap(button("OK"));
    driver.settle();
    driver.open(std::make_shared<WebViewController>(QUrl("http://127.0.0.1:1/")));
    driver.waitFor(button("Try again"));
}

TEST_F(WebViewControllerTests, KeepsInputOfFormThatCannotBeSent)
{
    page->webView().loadHTMLString("<form action='http://127.0.0.1:1/'><input name='title' aria-label='Title'>"
                                   "<button>Send</button></form>");
    driver.find(field("Title")).type("Quiet");
    driver.tap(button("Send"));
    driver.waitFor(button("OK")).tap();
    // The failed submission must leave the form in place with what was typed, not replace it with
    // an empty or error page.
    EXPECT_EQ(driver.find(field("Title")).value(), "Quiet");
}

TEST_F(WebViewControllerTests, BackButtonGoesThroughHistoryFirst)
{
    EXPECT_EQ(navigationItem(*page).leftBarButtonItem(), nullptr);
    page->webView().loadHTMLString("<title>Terms</title>Second");
    page->webView().loadHTMLString("<title>More</title>Third");
    // The history is now Best price, Terms, More, so two steps back show Terms and then Best
    // price. At the first page the button disappears again, and no dismissal has been reported.
    for (const char *title : {"Terms", "Best price"}) {
        // The first pair of parentheses fetches the handler, the second runs it.
        navigationItem(*page).leftBarButtonItem()->action()();
        EXPECT_EQ(page->title(), title);
    }
    EXPECT_EQ(navigationItem(*page).leftBarButtonItem(), nullptr);
    EXPECT_EQ(dismissed, 0);

    // With this set, one tap leaves the page although Fourth has an earlier page behind it.
    page->setDismissImmediatelyWhenBackIsTapped(true);
    page->webView().loadHTMLString("Fourth");
    navigationItem(*page).leftBarButtonItem()->action()();
    driver.settle();
    EXPECT_EQ(dismissed, 1);
    EXPECT_NE(navigation->topViewController(), page);
}

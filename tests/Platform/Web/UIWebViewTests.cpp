/*
 * Loads pages into a web view of 320 by 480 points and checks what appears, what is sent and which
 * events are reported. The fixture plays both other parties: respond() answers the view's HTTP
 * requests by path, and the delegate methods append to a list of events. A test usually starts a
 * load, waits until a certain event is the newest, and then examines the screen through the
 * driver. Image requests under "/photo" are held back until sendPhotos(), so that a test decides
 * when pictures arrive.
 */
#include "Platform/Web/UIWebView.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Text/JapanesePhrases.h"
#include "Platform/URLLoading/TestServer.h"
#include "Platform/Web/WebDocument.h"
#include "Support/Driver.h"

#include <QBuffer>
#include <QPointer>
#include <QTextBlock>

#include <ctime>

namespace {

class UIWebViewTests : public testing::Test, public Object, public UIWebViewDelegate
{
protected:
    UIWebViewTests()
    {
        view->setDelegate(this);
        driver.open(view);
    }

    void respond(const Received &request, QTcpSocket &connection)
    {
        // The charset matters: hotelPage() writes the "ô" of its title as the single byte F4,
        // which is not valid UTF-8.
        const QByteArray html = "Content-Type: text/html; charset=iso-8859-1\r\n";
        if (request.path == "/")
            connection.write(answer(302, "Location: /hotel\r\n"));
        else if (request.path == "/hotel")
            connection.write(answer(200, html, hotelPage()));
        else if (request.path == "/look.css")
            connection.write(answer(200, "Content-Type: text/css\r\n", "p { font-size: 40px }"));
        else if (request.path == "/room.png")
            connection.write(answer(200, "Content-Type: image/png\r\n", picture()));
        else if (request.path == "/plan.svg") {
            // The drawing is labelled as PNG on purpose, so the declared type does not give away
            // that it is SVG.
            connection.write(answer(200, "Content-Type: image/png\r\n", drawing()));
            drawingWasSent = true;
        } else if (request.path == "/plain")
            connection.write(answer(200, "Content-Type: text/plain\r\n", QByteArray("word ").repeated(1000)));
        else if (request.path == "/bar")
            connection.write(
                answer(200, html, "<title>Bar</title><a href='#end'>Down</a>" + text() + "<a name='end'>End</a>"));
        else if (request.path == "/send") {
            // Each arrival adds an entry, so a form that is sent twice shows up as a second
            // element.
            submitted << request.method + ' ' + request.body;
            connection.write(answer(200, html, "<title>Thanks</title>"));
        } else if (request.path == "/endless")
            writeEndlessly(connection);
        else if (request.path.startsWith("/photo"))
            photos.emplace_back(&connection);
        else if (request.path == "/refused")
            connection.write(answer(503, html, "<title>Refused</title>"));
        else
            connection.disconnectFromHost();
    }

    static QByteArray hotelPage()
    {
        return "<head><title>H\xf4tel</title><link rel='stylesheet' type='text/css' href='look.css'></head>"
               "<h1>Rooms</h1><p><img src='room.png'></p><p><a href='bar'>The <b>bar</b></a></p>"
            + text();
    }
    // Sixty paragraphs make a page higher than the screen, which gives the tests something to
    // scroll.
    static QByteArray text() { return QByteArray("<p>Text</p>").repeated(60); }
    // Three times as wide as high, and wider than the screen. Between the page's margins of 16
    // there is room for 320 - 2 * 16 = 288, so a displayed picture is 288 / 3 = 96 high. The tests
    // compare positions with that height.
    static QByteArray picture()
    {
        QImage image(900, 300, QImage::Format_RGB32);
        image.fill(Qt::red);
        QBuffer buffer;
        // The buffer needs no open() here, as Qt's image writer opens a closed device for writing.
        image.save(&buffer, "PNG");
        return buffer.data();
    }

    // Until the client disconnects, or the test has failed.
    static void writeEndlessly(QTcpSocket &connection)
    {
        // Without a Content-Length, the body lasts until the connection closes, so the client
        // cannot know the size in advance.
        connection.write("HTTP/1.1 200 X\r\nContent-Type: text/html\r\n\r\n<title>Endless</title>");
        // The counter lives in the lambda, hence mutable. Starting from 8, it allows seven blocks
        // of 1 MiB, and the eighth call closes the connection. A client that accepts everything
        // therefore gets a page that ends, not an endless test.
        const auto writeMore = [&connection, left = 8]() mutable {
            // The signal comes for each portion written. Waiting until the buffer is empty keeps
            // no more than one block queued.
            if (connection.bytesToWrite() > 0)
                return;
            if (--left > 0)
                connection.write(QByteArray(1 << 20, ' '));
            else
                connection.disconnectFromHost();
        };
        // With the connection as context, the lambda goes away together with the socket that it
        // refers to.
        QObject::connect(&connection, &QTcpSocket::bytesWritten, &connection, writeMore);
    }

    // Answers all the held requests at once, with the same picture. The list is emptied before the
    // first write, so a request that comes later starts a new list.
    void sendPhotos(const QByteArray &photo)
    {
        for (const auto &connection : std::exchange(photos, {}))
            connection->write(answer(200, "Content-Type: image/png\r\n", photo));
    }

    static QByteArray drawing()
    {
        return R"(<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300"><rect width="300" height="300"/></svg>)";
    }

    // A load is recorded as "starts", followed by the page's title on success or "fails" on
    // failure. The tests tell pages apart by these titles.
    void webViewDidStartLoad(UIWebView &) override { events << "starts"; }
    void webViewDidFinishLoad(UIWebView &shown) override { events << shown.title(); }
    void webViewDidFailLoad(UIWebView &, const Error &) override { events << "fails"; }
    // Only the newest event counts. If it already has the wanted value from an earlier load, this
    // returns without waiting for the new one, so clear the list before expecting the same event
    // again.
    void waitForEvent(const QString &event)
    {
        driver.waitUntil([&] { return !events.isEmpty() && events.back() == event; });
    }

    Driver driver{{320, 480}};
    // The callback uses members that are declared further down. That works because requests come
    // only after a test has started a load, when the fixture is complete.
    TestServer server{[this](const Received &request, QTcpSocket &connection) { respond(request, connection); }};
    const std::shared_ptr<UIWebView> view = [] {
        auto view = std::make_shared<UIWebView>();
        // As large as the driver's screen, so widths in the tests can be compared with 320
        // directly.
        view->setFrame({0, 0, 320, 480});
        return view;
    }();
    QStringList events;
    QByteArrayList submitted;
    bool drawingWasSent = false;
    std::vector<QPointer<QTcpSocket>> photos; // requested, but not sent yet
};

} // namespace

TEST_F(UIWebViewTests, ShowsPageWithItsResources)
{
    view->loadRequest({.url = server.url()});
    waitForEvent(QString::fromUtf8("Hôtel"));
    // The server redirects "/" to "/hotel", and the view has to report the address where it ended
    // up.
    EXPECT_EQ(view->request().url, server.url("/hotel"));
    const auto title = [&] { return driver.find(heading("Rooms")).frame(); };
    // Style sheet and image come with requests of their own, so their effects are waited for
    // instead of being expected along with the title.
    driver.waitUntil([&] { return driver.find("Text").frame().height() > 40; }); // as set by the style sheet
    driver.waitUntil([&] { return driver.find("The bar").frame().top() > title().bottom() + 96; }); // below the image
    // The picture is 900 wide, but it must shrink to the page rather than widen it.
    EXPECT_EQ(view->scrollView()->contentSize().width(), 320);
}

TEST_F(UIWebViewTests, WrapsPlainText)
{
    view->loadRequest({.url = server.url("/plain")});
    waitForEvent("");
    // The 5000 characters contain no line break. Unwrapped they would make one very wide line,
    // while wrapped they need many lines, hence the height below.
    EXPECT_EQ(view->scrollView()->contentSize().width(), 320);
    EXPECT_GT(view->scrollView()->contentSize().height(), 1000);
}

TEST_F(UIWebViewTests, EndsJapaneseLinesAfterPhrases)
{
    const QString text = "宿泊施設の予約を確認するには、予約番号と暗証番号を入力してください。";
    // A document without a view can be laid out at whatever width the test wants.
    const auto page = std::make_shared<WebDocument>(WebDocument::Callbacks{[] {}, [] {}});
    page->show("<p>" + text + "</p>", {});
    const auto linesOf = [&](int characters) {
        constexpr int size = 16;
        // Room for the given number of characters, plus half a character so that rounding cannot
        // push the last one out. For 18 characters this is 18 * 16 + 8 = 296, plus the margin on
        // both sides.
        page->layOut(characters * size + size / 2 + 2 * page->text().documentMargin());
        EXPECT_GT(page->text().size().height(), 0); // Qt breaks the lines then
        const QTextBlock paragraph = page->text().begin();
        QStringList lines;
        for (int index = 0; index < paragraph.layout()->lineCount(); ++index) {
            const QTextLine line = paragraph.layout()->lineAt(index);
            // The document's text contains word joiners that keep phrases together. The line's
            // positions count them, so they may be removed only after slicing.
            lines += paragraph.text().sliced(line.textStart(), line.textLength()).remove(wordJoiner);
        }
        return lines;
    };
    // The parts have 15, 5 and 14 characters. With room for 18, neither 15 + 5 nor 5 + 14 fits, so
    // each part gets its own line. With room for 22, the first two share a line of 20, and the
    // last part moves down whole although two of its characters would fit.
    EXPECT_EQ(linesOf(18),
              QStringList({"宿泊施設の予約を確認するには、", "予約番号と", "暗証番号を入力してください。"}));
    EXPECT_EQ(linesOf(22), QStringList({"宿泊施設の予約を確認するには、予約番号と", "暗証番号を入力してください。"}));
    view->loadHTMLString("<p><a href='bar'>" + text + "</a></p>", {});
    EXPECT_TRUE(driver.sees(text)) << "without the joiners";
    Driver::saveScreenshot("Japanese page");
}

TEST_F(UIWebViewTests, HistoryContainsOnlyDisplayedPages)
{
    view->loadRequest({.url = server.url("/hotel")});
    waitForEvent(QString::fromUtf8("Hôtel"));
    driver.tap("The bar");
    waitForEvent("Bar");
    EXPECT_TRUE(view->canGoBack());
    // This link leads to an anchor on the same page. It has to scroll, but the single step back at
    // the end shows that it must not count as a page of its own.
    driver.tap("Down");
    EXPECT_GT(view->scrollView()->contentOffset().y(), 480);
    for (const char *page : {"/gone", "/refused"}) {
        // Otherwise the failure of "/gone" would still be the newest event and would end the wait
        // for "/refused" too early.
        events.clear();
        view->loadRequest({.url = server.url(page)});
        waitForEvent("fails");
        // The server drops the connection for "/gone" and sends an error page with a title for
        // "/refused". In both cases the old page has to stay.
        EXPECT_EQ(view->title(), "Bar");
    }
    view->goBack();
    waitForEvent(QString::fromUtf8("Hôtel"));
    EXPECT_FALSE(view->canGoBack());
}

TEST_F(UIWebViewTests, NeverReadsLocalFiles)
{
    QTemporaryDir folder;
    const QString file = folder.filePath("secret.png");
    QImage::fromData(picture()).save(file);
    // The base is a file URL as well, so the bare path of the second image also resolves to the
    // local file.
    view->loadHTMLString("<img src='file://" + file + "'><img src='" + file + "'><p>After</p>", QUrl("file:///"));
    driver.settle();
    // A displayed picture would be 96 high and push this paragraph below 90.
    EXPECT_LT(driver.find("After").frame().top(), 90);
    view->loadRequest({.url = QUrl::fromLocalFile(file)});
    // There is no wait here, so the refusal has to be reported before loadRequest() returns.
    EXPECT_EQ(events.back(), "fails");
}

// These can name local files.
TEST_F(UIWebViewTests, IgnoresSvgImages)
{
    // The same drawing comes once from the server and once inside the page, both times under the
    // name of PNG.
    const QByteArray html = "<img src='/plan.svg'><img src='data:image/png;base64," + drawing().toBase64() + "'>";
    view->loadHTMLString(html + "<p>After</p>", server.url());
    // Makes sure that the server has delivered the drawing. Otherwise the check below could
    // succeed merely because nothing had arrived yet.
    driver.waitUntil([&] { return drawingWasSent; });
    waitForEvent("");
    driver.settle();
    EXPECT_LT(driver.find("After").frame().top(), 90);
}

TEST_F(UIWebViewTests, SubmitsFormOnceWithCurrentInput)
{
    // The expected body at the end depends on these details: the entity in the token is decoded,
    // the input inside the comment is not sent, and an option without a value sends its text.
    view->loadHTMLString(R"(<form method=POST action=/send>
        <input type="hidden" name="token" value="a&amp;b>c"><!-- <input name="old"> -->
        <p><label for="n">Name</label><br><input id="n" name="name"></p>
        <p>Score<select name="score"><option value="1">Poor<option value="2" selected>Fair<option>Good</select></p>
        <p><input type="checkbox" name="news" aria-label="Newsletter" checked> Send me offers</p>
        <p><textarea name="text" aria-label="Review">Quiet</textarea></p>
        <p><button name="action" value="send">Send</button></p></form>)",
                         server.url());
    driver.tap(button("Good"));
    driver.saveScreenshot("Web form");
    // The box is checked at first, so this tap clears it, and "news" is missing from the body.
    driver.tap(button("Newsletter"));
    driver.find(field("Name")).type("Zoë + Al");
    // Return submits the form without the button, so "action=send" is missing from the body.
    driver.press(Qt::Key_Return);
    waitForEvent("Thanks");
    // Reloading the result of a POST could send the form again. Nothing may start loading, and the
    // list below still has one entry.
    view->reload();
    EXPECT_FALSE(view->isLoading());
    // Names and values are percent-encoded as UTF-8: "ë" becomes %C3%AB, the space %20 and the
    // plus sign %2B.
    EXPECT_EQ(submitted, QByteArrayList{"POST token=a%26b%3Ec&name=Zo%C3%AB%20%2B%20Al&score=Good&text=Quiet"});
}

TEST_F(UIWebViewTests, ControlsFollowTextFromTheRight)
{
    view->loadHTMLString("<form><p dir='rtl'><input type='radio' name='score' value='low'> 2.5 "
                         "<input type='radio' name='score' value='high'> 5</p></form>",
                         {});
    driver.settle();
    const QRectF low = driver.find("low").frame(), high = driver.find("high").frame();
    EXPECT_NEAR(low.right(), 304, 1); // the page's margin is 16
    // The gap is where "2.5" stands, to the left of the button that it belongs to.
    EXPECT_LT(high.right(), low.left() - 20);
}

TEST_F(UIWebViewTests, ProgressRisesUntilResourcesHaveLoaded)
{
    std::vector<double> steps;
    const Subscription observation =
        view->observe("estimatedProgress", [&] { steps.push_back(view->estimatedProgress()); });
    view->loadRequest({.url = server.url("/hotel")});
    driver.waitUntil([&] { return view->estimatedProgress() == 1; });
    EXPECT_GE(steps.size(), 4u); // start, page, style sheet, image
    // Repeated values are fine, but progress must not fall when the page turns out to need further
    // resources.
    EXPECT_TRUE(std::ranges::is_sorted(steps));

    view->loadHTMLString("<img src='/lobby.png' width='92' height='92'>", server.url());
    // Read straight after loading, before the server can answer. A value of 1 would mean that the
    // view does not count the image as outstanding.
    EXPECT_LT(view->estimatedProgress(), 1) << "Qt wouldn't load this image before it paints it";
}

// Without a limit, each of these takes minutes, or never ends.
TEST_F(UIWebViewTests, ShowsHostilePages)
{
    // Each page is the first part once, followed by the second part over and over. Together they
    // cover deep nesting, long rows of siblings, huge numbers and tags that are never closed.
    const struct
    {
        QByteArray first, repeated;
    } pages[]{
        {"", "<table><tr><td>"},
        {QByteArray("<table><tr><td>").repeated(11), "<table><tr><td>a</table>"},
        {"", "<table><tr><td colspan=9999 rowspan=9999>"},
        {"<table cellpadding=1e9 style='margin: 2000000000px'><tr><td cellpadding=&#49;e9>", " a"},
        {"", "<ul><li>a"},
        {"<ul>", "<li>a"},
        {"", "<img style='float: left' src='/gone' width=9 height=9>"},
        {"<style>" + QByteArray("p { color: red }").repeated(20'000) + "</style>", "<p>a"},
        {"", "a"},
        {"<form>", "<input "},
        {"<form>", "<textarea>"},
        {"<form>", "<label for=a"},
        {"<form>", "<select><option>a"},
        {"<form>", "<!--"},
    };
    for (const auto &[first, repeated] : pages) {
        constexpr qsizetype size = 1'000'000;
        // Every page gets about a million bytes, whatever its pattern. The 15 bytes of
        // "<table><tr><td>", for example, are repeated 66,666 times, which nests that many tables.
        // The repeated part must not be empty, as its size is the divisor.
        const QByteArray page = "<p>Rooms</p>" + first + repeated.repeated(size / repeated.size());
        view->loadHTMLString(QString::fromLatin1(page), server.url());
        // The first paragraph has to be visible, however much of the rest is displayed.
        EXPECT_TRUE(driver.sees("Rooms")) << first.left(100).constData() << repeated.constData();
    }
}

TEST_F(UIWebViewTests, FailsWhenPageDoesNotEnd)
{
    view->loadRequest({.url = server.url("/endless")});
    // The server sends at most 7 MiB before it closes the connection, so the view has to give up
    // earlier than that.
    waitForEvent("fails");
}

TEST_F(UIWebViewTests, LaysPageOutOnceForSeveralImages)
{
    const auto height = [&] { return view->scrollView()->contentSize().height(); };
    view->loadHTMLString("<img src='/photo1'><img src='/photo2'><img src='/photo3'><img src='/photo4'>", server.url());
    // All four requests have to be waiting, so that the pictures can arrive together.
    driver.waitUntil([&] { return photos.size() == 4; });
    const double before = height();
    sendPhotos(picture());
    ASSERT_TRUE(waitFor([&] { return view->estimatedProgress() == 1; }));
    EXPECT_EQ(height(), before) << "while the clock stands still";
    // Once time passes, the layout takes in all the pictures: four of 96 need more than 384.
    driver.waitUntil([&] { return height() > 4 * 96; });
}

TEST_F(UIWebViewTests, OpensLinkThatMovesWhileTouched)
{
    view->loadHTMLString("<img src='/photo'><p><a href='bar'>The bar</a></p>" + QString(text()), server.url());
    driver.waitUntil([&] { return photos.size() == 1; });
    const QRectF place = driver.find("The bar").frame();
    driver.touch(place.center());
    driver.wait(0.5);
    sendPhotos(picture());
    // The link is now entirely below its old place, so the finger no longer rests on it. Lifting
    // must still open the link that was touched.
    driver.waitUntil([&] { return driver.find("The bar").frame().top() > place.bottom(); });
    driver.lift();
    waitForEvent("Bar");
}

TEST_F(UIWebViewTests, DoesNotOpenLinkOfPageThatArrivesDuringTouch)
{
    view->loadHTMLString("<a href='bar'>The bar</a>", server.url());
    driver.touch(driver.find("The bar").frame().center());
    driver.wait(0.5);
    // The new page has a link to the same address at the top, where the finger still is. Only its
    // title and the link's text differ.
    view->loadHTMLString("<title>Drinks</title><a href='bar'>Another bar</a>", server.url());
    driver.lift();
    EXPECT_FALSE(view->isLoading());
    EXPECT_EQ(events.back(), "Drinks");
}

TEST_F(UIWebViewTests, DecodesImagesOffTheMainThread)
{
    // Processor time of the calling thread alone. Waiting does not count, nor does work on other
    // threads.
    const auto secondsOfThisThread = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
    };
    QImage large(3000, 3000, QImage::Format_RGB32);
    large.fill(Qt::red);
    QBuffer file;
    large.save(&file, "PNG");
    // Decoding the same file here first gives a measure that suits the speed of the machine, where
    // a fixed limit would not.
    double start = secondsOfThisThread();
    QImage::fromData(file.data());
    const double decoding = secondsOfThisThread() - start;

    view->loadHTMLString("<img src='/photo'>", server.url());
    driver.waitUntil([&] { return photos.size() == 1; });
    start = secondsOfThisThread();
    sendPhotos(file.data());
    ASSERT_TRUE(waitFor([&] { return view->estimatedProgress() == 1; }));
    // Half the decoding time leaves room for receiving and layout, but not for decoding on this
    // thread.
    EXPECT_LT(secondsOfThisThread() - start, decoding / 2);
    // Shows that the picture was really displayed. It is square, so at a width of 288 it is also
    // 288 high.
    driver.waitUntil([&] { return view->scrollView()->contentSize().height() > 250; });
}

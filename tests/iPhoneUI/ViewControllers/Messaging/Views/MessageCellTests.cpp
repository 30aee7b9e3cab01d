/*
 * Shows one message cell at a time in a small window and checks its layout, its drawing and its
 * answers to touches; the last test looks at the bubble image alone. The helper show() builds a
 * cell for a row, sizes it, empties the window and opens it, and the driver then taps buttons or
 * points taken from the text's frame. The fixture doubles as translation delegate and holds an
 * application that records addresses, so both kinds of request end up in lists that the tests
 * compare.
 */
#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Entities/P2GRemoteMessage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/UIScreen.h"
#include "UI/CutOffTexts.h"
#include "UI/ScreensUnderTest.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GDecisionMessageCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GLinkLabel.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GPlainTextMessageViewCell.h"

namespace {

class MessageCellTests : public ScreensUnderTest, public P2GMessageCellDelegate, public Object
{
protected:
    MessageCellTests()
    {
        // The browser is the application now.
        driver.closeWindow();
        // Base classes are constructed before members, so a window opened by the base is older
        // than the browser member. This one is opened once that member exists.
        driver.openWindow({375, 667});
    }

    // Builds a plain message received from the hotel. Tests change its type, language or
    // translation afterwards, before they pass it to show().
    static std::shared_ptr<P2GMessage> answered(const QString &text)
    {
        auto message = std::make_shared<P2GRemoteMessage>();
        message->timestamp = Calendar::now();
        message->type = PlainMessageType;
        message->senderType = HotelSenderType;
        message->text = text;
        return message;
    }

    template <class Cell = P2GPlainTextMessageViewCell>
    std::shared_ptr<Cell> show(const P2GMessageRow &row, double width = 375)
    {
        auto cell = std::make_shared<Cell>(UITableViewCellStyle::Default, QString());
        cell->setRow(row);
        // The height comes from the cell class's own calculation for the same row and width, which
        // lets the layout test compare that calculation with what is really laid out.
        cell->setFrame({0, 100, width, Cell::heightForRow(row, width)});
        // Each removal shortens the list, which ends the loop. A cell left from an earlier call
        // could otherwise be found by the search for a button.
        while (!driver.window()->subviews().empty())
            driver.window()->subviews().back()->removeFromSuperview();
        driver.open(cell);
        return cell;
    }

    // Gives the frame of the cell's text in the coordinates the driver taps in, so the cell must
    // already be in the window.
    static QRectF textFrame(const UIView &cell)
    {
        const UIView &label = *subviewOfClass<P2GLinkLabel>(cell, true);
        return label.convertRectTo(label.bounds(), nullptr);
    }

    // Only records the text and supplies no translation, so the request stays under way until the
    // test stops it or fills in a result.
    void messageCellTranslateMessage(UITableViewCell &, const std::shared_ptr<P2GMessage> &message) override
    {
        translated << message->text;
    }

    class Browser : public Application
    {
    public:
        // Returning true reports the address as opened, though it is only noted down.
        bool openURL(const QUrl &url) override
        {
            opened << url.toString();
            return true;
        }
        QStringList opened;
    } browser;
    QStringList translated;
};

} // namespace

TEST_F(MessageCellTests, HeightFitsWhatRowShows)
{
    const QString longText = QString("A sentence that goes on below, see www.example.com/a/long/path. ").repeated(5);
    const auto translated = answered(longText), unknown = answered({});
    translated->translated = longText;
    translated->senderName = "Hotel Miramar";
    // This message has no text and a type other than the plain one, so the cell has to show
    // something based on the fallback address.
    unknown->type = "Map_1";
    unknown->fallbackURL = QUrl("https://www.example.com/a/page/that/shows/the/message/on/a/map");
    const P2GMessageRow rows[] = {
        {.message = std::make_shared<P2GLocalMessage>(longText), .footer = longText, .caption = longText},
        {.message = translated, .displaysTimestampHeader = true, .showName = true},
        {.message = unknown, .decision = P2GMessageDecision::Open, .caption = "Template"},
    };
    for (const char *language : {"en", "ar"}) {
        speak(language);
        for (const double width : {320.0, 704.0}) {
            for (const P2GMessageRow &row : rows) {
                const auto cell = show<P2GDecisionMessageCell>(row, width);
                for (const auto &part : cell->contentView()->subviews()) {
                    // Parts that are hidden or empty take no room in this row, so their position
                    // doesn't matter.
                    if (!part->isHidden() && !part->frame().isEmpty())
                        EXPECT_TRUE(cell->bounds().contains(part->frame())) << width << typeid(*part).name();
                }
                // A label can lie inside the cell and still be too small for its text, which the
                // frames above wouldn't reveal.
                EXPECT_EQ(cutOffTexts(*cell), QStringList()) << width;
            }
        }
    }
}

TEST_F(MessageCellTests, OpensTappedLinkAndNothingElse)
{
    const ExperimentVariant links("ios_p2g_parse_message_links", 1);
    const auto tapFirstAndLastLine = [&](const std::shared_ptr<P2GMessage> &message) {
        browser.opened.clear();
        // The pointer returned by show() is gone after this line, but the window keeps the cell
        // for the taps that follow.
        const QRectF text = textFrame(*show({.message = message}));
        driver.tap(text.topLeft() + QPointF(5, 5));
        driver.tap(text.bottomLeft() + QPointF(5, -5));
        return browser.opened;
    };
    EXPECT_EQ(tapFirstAndLastLine(answered("See\nwww.a.example/b,\nwww.a.example")),
              QStringList("http://www.a.example"));
    // The mail link ends before the question mark: "?bcc=me" doesn't reach the address that is
    // opened.
    EXPECT_EQ(tapFirstAndLastLine(answered("desk@a.example?bcc=me\nThank you")), QStringList("mailto:desk@a.example"));
    EXPECT_EQ(tapFirstAndLastLine(answered("file:///etc/passwd")), QStringList());

    const auto unknown = answered({});
    unknown->type = "Map_1";
    unknown->fallbackURL = QUrl("file:///etc/passwd");
    EXPECT_EQ(tapFirstAndLastLine(unknown), QStringList());
    EXPECT_FALSE(driver.sees("passwd"));
    unknown->fallbackURL = QUrl("https://a.example/map-of-the-whole-city");
    // Two taps give one entry, so the link doesn't fill the whole text.
    EXPECT_EQ(tapFirstAndLastLine(unknown), QStringList("https://a.example/map-of-the-whole-city"));
}

TEST_F(MessageCellTests, OffersTranslationOfOtherLanguages)
{
    // A translation is offered when the experiment is on, the message's language is known and
    // differs from the application's, and no translation exists yet. "en-us" and "en" count as the
    // same language, but "zh" and "zh-tw" don't. "tw" differs from "zh-tw" even though the ending
    // matches.
    const struct
    {
        int variant;
        const char *application, *language, *translation;
        bool isOffered;
    } cases[] = {
        {1, "en", "es", "", true},    {0, "en", "es", "", false}, {1, "en-us", "en", "", false},
        {1, "en", "es", "Hi", false}, {1, "en", "", "", false},   {1, "zh-tw", "tw", "", true},
        {1, "zh", "zh-tw", "", true},
    };
    for (const auto &[variant, application, language, translation, isOffered] : cases) {
        const ExperimentVariant experiment("p2g_add_google_translate_button", variant);
        speak(application);
        const auto message = answered("Hola");
        message->language = language;
        message->translated = translation;
        show({.message = message});
        EXPECT_EQ(driver.sees(button({})), isOffered) << application << language;
    }
}

TEST_F(MessageCellTests, TranslatesOnceUntilTextChanges)
{
    const ExperimentVariant experiment("p2g_add_google_translate_button", 1);
    const auto message = answered("Hola");
    message->language = "es";
    const auto cell = show({.message = message});
    cell->setTranslationDelegate(this);
    driver.tap(button("Translate"));
    // Setting the same message again must not forget the request under way, so the next tap adds
    // nothing and the list still holds one "Hola".
    cell->setRow({.message = message, .rowPosition = P2GMessageRowPosition::Top}); // another message arrived
    driver.tap(button("Translate"));
    EXPECT_EQ(translated, QStringList("Hola"));
    cell->stopLoading(); // it failed
    driver.tap(button("Translate"));
    EXPECT_EQ(translated.size(), 2);
    message->translated = "Hello";
    cell->setRow({.message = message});
    EXPECT_FALSE(driver.sees(button("Translate")));
}

TEST_F(MessageCellTests, LongPressOpensMenu)
{
    const ExperimentVariant experiment("p2g_add_google_translate_button", 1);
    const auto cell = show({.message = std::make_shared<P2GLocalMessage>("Hello")});
    cell->setTranslationDelegate(this);
    const auto press = [&] {
        // The touch is held for 0.7 before it is lifted, long enough to count as a long press and
        // not as a tap.
        driver.touch(textFrame(*cell).center());
        driver.wait(0.7);
        driver.lift();
        driver.settle();
    };
    press();
    driver.saveScreenshot("Message menu");
    driver.tap(button("Copy"));
    driver.settle();
    EXPECT_EQ(UIPasteboard::general().string(), "Hello");
    // The cell must give up first responder status once an entry is chosen, and the next press has
    // to open the menu again.
    EXPECT_FALSE(cell->isFirstResponder());
    press();
    driver.tap(button("Translate"));
    EXPECT_EQ(translated, QStringList("Hello"));
}

TEST_F(MessageCellTests, PropertyGetsOneAnswer)
{
    const P2GMessageRow row{.message = answered("Early check-in costs €20."), .decision = P2GMessageDecision::Open};
    const auto cell = show<P2GDecisionMessageCell>(row);
    std::vector<bool> answers;
    cell->setReplyButtonTappedBlock([&](bool accepted) { answers.push_back(accepted); });
    driver.tap(button("Decline"));
    // The first answer disables the other button too, so the tap on "Accept" below leaves the list
    // at one false.
    EXPECT_FALSE(driver.find(button("Accept")).isEnabled());
    driver.tap(button("Accept"));
    EXPECT_EQ(answers, std::vector{false});
    // The row's decision is still open, so setting it again enables the buttons. A pending
    // translation, by contrast, outlasts the same call.
    cell->setRow(row); // the answer couldn't be sent
    driver.tap(button("Accept"));
    EXPECT_EQ(answers, (std::vector{false, true}));
}

TEST_F(MessageCellTests, BubbleHasNoDarkEdgeAtFractionalScales)
{
    driver.window()->setBackgroundColor(Qt::white);
    for (const double scale : {1.25, 1.5, 1.75}) {
        // The size stays the same and only the scale changes. At 1.25, for example, a point covers
        // one and a quarter pixels, so edges can fall between pixels and get blended.
        UIScreen::main().resize(UIScreen::main().bounds().size(), scale);
        show({.message = std::make_shared<P2GLocalMessage>("Hello")});
        const QImage image = UIScreen::main().picture();
        int leastBlue = 255;
        for (int y = 0; y < image.height(); ++y) {
            // Background, bubble and text must all keep a blue value of at least 250, so a single
            // darker pixel anywhere on the screen fails the test.
            for (int x = 0; x < image.width(); ++x)
                leastBlue = std::min(leastBlue, image.pixelColor(x, y).blue());
        }
        EXPECT_GE(leastBlue, 250) << scale;
    }
}

TEST_F(MessageCellTests, SmallCornersMeetOnSendersSide)
{
    using enum P2GMessageRowPosition;
    const struct
    {
        QString sender;
        P2GMessageRowPosition position;
        bool isRightToLeft;
        // An "x" marks a corner filled by the bubble, a dot one that is rounded away. A guest's
        // top bubble gives "...x", small at the bottom right where the next bubble follows, and
        // "..x." when the direction is reversed. A middle bubble has two small corners and a
        // single one has none.
        const char *small; // top left, top right, bottom left, bottom right
    } cases[] = {
        {GuestSenderType, Top, false, "...x"},    {GuestSenderType, Top, true, "..x."},
        {HotelSenderType, Middle, false, "x.x."}, {HotelSenderType, Bottom, true, ".x.."},
        {"Bot", Single, false, "...."},
    };
    for (const auto &[sender, position, isRightToLeft, small] : cases) {
        const QImage image =
            P2GMessageBubble::imageForSenderType(sender, position, false, isRightToLeft).bitmap().copy();
        // Probes lie two points in from the edges: at a scale of 2 and a width of 80 pixels, near
        // is 4 and far is 75. The width also serves for the vertical position, so the image has to
        // be square.
        const int near = int(2 * image.devicePixelRatio()), far = image.width() - 1 - near;
        QString found;
        for (const QPoint &corner : {QPoint(near, near), QPoint(far, near), QPoint(near, far), QPoint(far, far)})
            found += image.pixelColor(corner) == Qt::white ? '.' : 'x';
        EXPECT_EQ(found, small) << sender.toStdString();
    }
}

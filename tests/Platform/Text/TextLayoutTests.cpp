/*
 * Checks TextLayout from measuring to painting: where lines break, how text is cut, shrunk,
 * aligned and styled, which character lies at a point, and which pixels get painted. Many tests
 * compare two layouts, or a layout's frames with its ink, rather than fixed numbers, since widths
 * depend on the font. Sizes are in points, and a box with zero lines has no limit on their number.
 * Layouts are cached, so a test that needs a fresh one has to vary the text.
 */
#include "Platform/Text/TextLayout.h"

#include <gtest/gtest.h>

#include <QPainter>

#include <set>
#include <thread>

namespace {

const UIFont font = UIFont::systemFont(17);
const QString description = "The apartment is in the old town, a short walk from the station and the river.";
const QString arabic = "يقع الفندق في وسط المدينة القديمة على بعد خطوات من المحطة Central Station والنهر.";

AttributedString styled(const QString &text, const ParagraphStyle &style)
{
    return {text, {.paragraphStyle = style}};
}

QStringList lines(const QString &text, double charactersOnLine)
{
    // The width is given in multiples of the font size because a full-width Chinese or Japanese
    // character is about that wide: 20 means 340 points, or about 20 such characters.
    const TextLayout layout(text, font, {.width = charactersOnLine * font.pointSize()});
    QStringList lines;
    // A line's range leaves out the line break that ends it, so "查看全部\n好" gives two strings
    // without "\n".
    for (const auto &line : layout.lines())
        lines << text.sliced(line.start, line.end - line.start);
    return lines;
}

} // namespace

TEST(TextLayoutTests, HeightMatchesLineCountInEveryLanguage)
{
    for (const char *text : {"Hotel", "فندق", "מלון", "酒店", "ホテル", "호텔", "โรงแรม ที่พัก", "👍🏽 ❤️"}) {
        const TextLayout layout(QString(text), font);
        // These scripts may need fallback fonts with other metrics, but the line keeps the height
        // of the requested font. Otherwise a label would change its height with the language.
        EXPECT_EQ(layout.size().height(), font.lineHeight()) << text;
        EXPECT_EQ(layout.pixelAlignedSize(1).height(), 21) << text;
        // Half a point is a whole pixel at this scale, so the height can stay closer to the
        // measured one than the 21 points at scale 1.
        EXPECT_EQ(layout.pixelAlignedSize(2).height(), 20.5) << text;
        EXPECT_GT(layout.size().width(), 10) << text;
    }
    // "\r\n" counts as one break, and the last "\n" opens no sixth line. An editable layout does
    // count the line after it, as FindsCharactersLinksAndCarets checks.
    EXPECT_EQ(TextLayout(QString("a\nb\r\nc\u2029d\u2028e\n"), font).numberOfLines(), 5);
    EXPECT_EQ(TextLayout(QString(), font).size(), QSizeF(0, 0));
}

// Text must keep its line breaks in a box of its measured size.
TEST(TextLayoutTests, FitsInItsMeasuredSize)
{
    for (const QString &text :
         {description, arabic, QString("酒店位于老城区，步行即可到达火车站和河边。提供早餐。"),
          QString("この場所をお気に入りに追加すると、Resvanaで読み込めます。もう一度お試しください。")}) {
        // Many narrow steps, with fractional font sizes among them, make it likely that some line
        // fits its width by a hair, which is where a rounding error would move a break.
        for (int width = 40; width < 700; width += 7) {
            for (const double size : {11.0, 13.5, 17.0}) {
                for (const int numberOfLines : {0, 2}) {
                    TextBox box{.width = double(width),
                                .numberOfLines = numberOfLines,
                                .lineBreakMode = LineBreakMode::TruncatingTail};
                    const TextLayout measured(text, UIFont::systemFont(size), box);
                    const QSizeF needed = measured.pixelAlignedSize(2);
                    ASSERT_LE(needed.width(), width);
                    // The second layout gets no more room than the first one said it needs, as a
                    // label would that is sized to its text.
                    box.width = needed.width();
                    box.height = needed.height();
                    // The trailing space avoids a hit in the layout cache.
                    const TextLayout painted(text + " ", UIFont::systemFont(size), box);
                    ASSERT_EQ(painted.numberOfLines(), measured.numberOfLines()) << width << " " << size;
                    // The added space may belong to the first line, so its end is limited to the
                    // length of the original text before the two are compared.
                    ASSERT_EQ(std::min(painted.lines().front().end, text.size()), measured.lines().front().end)
                        << width << " " << size;
                }
            }
        }
    }
}

TEST(TextLayoutTests, JapaneseLinesEndAfterPhrasesUnlessThatTakesMoreLines)
{
    // The text has 22 characters, so 20 would fit on the first line. Breaking after the first
    // sentence, at 10, still takes two lines and keeps the phrase whole.
    EXPECT_EQ(lines("問題が発生しました。もう一度お試しください。", 20),
              QStringList({"問題が発生しました。", "もう一度お試しください。"}));
    // The second line is exactly 8 characters long, so the early break after 3 is just possible
    // without a third line.
    EXPECT_EQ(lines("情報を読み込めません。", 8), QStringList({"情報を", "読み込めません。"}));
    EXPECT_EQ(lines("部屋から1か月滞在する", 7), QStringList({"部屋から", "1か月滞在する"}));
    EXPECT_EQ(lines("10 Rue Marie Moreau、エッフェル塔、パリ", 18.5),
              QStringList({"10 Rue Marie Moreau、エッフェル塔、", "パリ"}));
    EXPECT_EQ(lines("キャンセルについて", 5), QStringList({"キャンセル", "について"}));
    // The family is 11 UTF-16 units but is drawn as one glyph. Counted by units, the first line
    // would seem to be 19 wide and not fit into 14.
    EXPECT_EQ(lines("👨‍👩‍👧‍👦を選ぶと、ここに表示されます。", 14),
              QStringList({"👨‍👩‍👧‍👦を選ぶと、ここに", "表示されます。"}))
        << "Several characters may be one glyph";
}

TEST(TextLayoutTests, BreaksVeryLongWordsLikeLongOnes)
{
    for (const QChar letter : {u'a', u'한', u'ع'}) {
        const auto linesWith = [letter](qsizetype letters) {
            return lines("At the " + QString(letters, letter) + "-river side of the station", 20);
        };
        // The second line lies wholly inside the long word, so its length is what a full line
        // holds. Adding 100 times as many letters must add exactly 100 lines and leave the lines
        // at both ends as they were.
        const QStringList some = linesWith(300), many = linesWith(300 + 100 * some[1].size());
        EXPECT_EQ(many.size(), some.size() + 100);
        EXPECT_EQ(many.first(2), some.first(2));
        EXPECT_EQ(many.last(3), some.last(3));
    }
}

TEST(TextLayoutTests, ChineseTextDoesNotEndInALoneCharacter)
{
    // A full first line of 13 would leave "程。", a single character with its full stop, so two more
    // characters move down with it.
    EXPECT_EQ(lines("登入後可在所有裝置上查看行程。", 13), QStringList({"登入後可在所有裝置上查", "看行程。"}));
    EXPECT_EQ(lines("查看行程", 3), QStringList({"查看行", "程"})) << "That would take a third line";
    // Here the lone character is a paragraph of its own, and there is nothing to move down to it.
    EXPECT_EQ(lines("查看全部\n好", 13), QStringList({"查看全部", "好"}));
}

// Text measured without a box must fit when it is shown as a label.
TEST(TextLayoutTests, OneLineFitsHoweverItWasMeasured)
{
    constexpr LineBreakMode modes[] = {LineBreakMode::WordWrapping, LineBreakMode::CharWrapping,
                                       LineBreakMode::Clipping, LineBreakMode::TruncatingTail,
                                       LineBreakMode::TruncatingMiddle};
    for (const UIFont &font : {UIFont::systemFont(13), UIFont::italicSystemFont(17), UIFont::boldSystemFont(11)}) {
        for (const QString &text : {description, arabic, QString("Off of Hafþórs f"), QString("酒店位于老城区，")}) {
            // Growing the text letter by letter also cuts it inside words and just after spaces,
            // where shaping and trailing space can change the width.
            for (int length = 1; length <= std::min<int>(text.size(), 40); ++length) {
                for (const LineBreakMode measured : modes) {
                    const QString part = text.left(length);
                    const QSizeF size =
                        TextLayout(part, font, {.width = 2000, .numberOfLines = 1, .lineBreakMode = measured})
                            .pixelAlignedSize(2);
                    for (const LineBreakMode shown : modes) {
                        const TextLayout layout(part, font,
                                                {.width = size.width(),
                                                 .height = size.height(),
                                                 .numberOfLines = 1,
                                                 .lineBreakMode = shown,
                                                 .minimumScaleFactor = 0.5});
                        // The box allows shrinking to half, so a factor below 1 reveals a width
                        // that was found too small by even a fraction of a point.
                        ASSERT_EQ(layout.scaleFactor(), 1) << part.toStdString() << int(measured) << int(shown);
                    }
                }
            }
        }
    }
}

TEST(TextLayoutTests, TruncatesOverflowingText)
{
    // The default height of 1000 leaves the number of lines as the limit; the last two checks pass
    // zero lines and a low height to test the other one.
    const auto cut = [](const QString &text, LineBreakMode mode, int numberOfLines = 1, double height = 1000) {
        return TextLayout(text, font,
                          {.width = 200, .height = height, .numberOfLines = numberOfLines, .lineBreakMode = mode});
    };
    // Modes without an ellipsis must also report that text is missing.
    for (const auto mode : {LineBreakMode::TruncatingHead, LineBreakMode::TruncatingTail,
                            LineBreakMode::TruncatingMiddle, LineBreakMode::WordWrapping, LineBreakMode::Clipping}) {
        EXPECT_FALSE(cut(description, mode).isWhole());
        EXPECT_EQ(cut(description, mode).numberOfLines(), 1);
        EXPECT_TRUE(cut("Short", mode).isWhole());
        // Both words would fit the width; it is the line break that makes the text too long for
        // one line.
        EXPECT_FALSE(cut("Short\nlines", mode).isWhole());
    }
    // The first and last characters of the line show where the ellipsis is.
    const auto firstAndLast = [](const TextLayout &layout) {
        const QRectF line = layout.lines().front().frame;
        // The points lie just inside the frame, since its very edge may belong to no character,
        // and value() throws when there is none.
        const qsizetype left = layout.characterAt(line.topLeft() + QPointF(1, 5)).value();
        const qsizetype right = layout.characterAt(line.topRight() + QPointF(-1, 5)).value();
        return std::pair(left, right);
    };
    const qsizetype last = description.size() - 1;
    const auto [tailLeft, tailRight] = firstAndLast(cut(description, LineBreakMode::TruncatingTail));
    EXPECT_EQ(tailLeft, 0);
    // The text has 78 characters, so one before the 30th at the right edge means that the rest was
    // cut off there.
    EXPECT_LT(tailRight, 30);
    const auto [headLeft, headRight] = firstAndLast(cut(description, LineBreakMode::TruncatingHead));
    EXPECT_GT(headLeft, 40);
    EXPECT_EQ(headRight, last);
    EXPECT_EQ(firstAndLast(cut(description, LineBreakMode::TruncatingMiddle)), std::pair(qsizetype(0), last));
    // Arabic starts at the right: character 0 stays at that edge, and the cut shows at the left.
    const auto [arabicLeft, arabicRight] = firstAndLast(cut(arabic, LineBreakMode::TruncatingTail));
    EXPECT_GT(arabicLeft, 10);
    EXPECT_EQ(arabicRight, 0);

    // Two lines fit although the frame is half a point too low; three don't.
    EXPECT_EQ(cut(description, LineBreakMode::TruncatingTail, 0, 40).numberOfLines(), 2);
    // The height is less than a single line, yet one line remains, so that a low frame doesn't
    // make the text vanish.
    EXPECT_EQ(cut(description, LineBreakMode::TruncatingTail, 0, 5).numberOfLines(), 1);
}

TEST(TextLayoutTests, ShrinksDownToTheLimit)
{
    TextBox box{
        .width = 200, .numberOfLines = 1, .lineBreakMode = LineBreakMode::TruncatingTail, .minimumScaleFactor = 0.5};
    const QString text = "Free cancellation until noon";
    // Measured without a box, this is the width at full size, from which the expected factor
    // follows: text 250 wide would need 200 / 250 = 0.8.
    const double whole = TextLayout(text, font).size().width();
    const TextLayout shrunk(text, font, box);
    EXPECT_TRUE(shrunk.isWhole());
    EXPECT_NEAR(shrunk.scaleFactor(), 200 / whole, 0.01);
    EXPECT_NEAR(shrunk.size().width(), 200, 1);
    // Text that already fits isn't scaled, in particular not enlarged to fill the box.
    EXPECT_EQ(TextLayout(text.left(5), font, box).scaleFactor(), 1);
    // Even at half size the text is too wide for one line. Shrinking stops at the limit, and the
    // rest is truncated.
    EXPECT_EQ(TextLayout(description, font, box).scaleFactor(), 0.5);
    EXPECT_FALSE(TextLayout(description, font, box).isWhole());
    // Three lines give the same text more room, so it needs less shrinking and nothing is cut.
    box.numberOfLines = 3;
    EXPECT_TRUE(TextLayout(description, font, box).isWhole());
    EXPECT_GT(TextLayout(description, font, box).scaleFactor(), 0.7);
}

TEST(TextLayoutTests, AlignsByTheReadingDirection)
{
    struct Case
    {
        TextAlignment alignment;
        bool isRightToLeft;
        double share; // the fraction of the free width to the left of the text
    };
    // Natural follows the direction of the box, while the other alignments here ignore it.
    for (const auto &[alignment, isRightToLeft, share] :
         std::initializer_list<Case>{{TextAlignment::Natural, false, 0},
                                     {TextAlignment::Natural, true, 1},
                                     {TextAlignment::Left, true, 0},
                                     {TextAlignment::Right, false, 1},
                                     {TextAlignment::Center, true, 0.5}}) {
        // The script of the text has no say: a Latin and an Arabic word land at the same share of
        // the free width.
        for (const QString &text : {QString("Hotel"), QString("فندق")}) {
            const TextLayout layout(text, font, {.width = 300, .alignment = alignment, .isRightToLeft = isRightToLeft});
            const QRectF line = layout.lines().front().frame;
            // A word 60 wide leaves 240 free, so centred it starts at 120.
            EXPECT_NEAR(line.left(), (300 - line.width()) * share, 0.01);
            // The painted pixels match the frame.
            EXPECT_NEAR(layout.ink().center().x(), line.center().x(), 2);
        }
    }
}

TEST(TextLayoutTests, FollowsParagraphStyles)
{
    const double height = font.lineHeight();
    const auto heightOf = [](const ParagraphStyle &style) {
        return TextLayout(styled("one\ntwo", style), font).size().height();
    };
    // The newline also separates two paragraphs, so the three spacings add up, each counted once:
    // 4 + 3 + 2 = 9.
    EXPECT_NEAR(heightOf({.lineSpacing = 4, .paragraphSpacing = 3, .paragraphSpacingBefore = 2}), 2 * height + 9, 1e-9);
    EXPECT_NEAR(heightOf({.lineHeightMultiple = 1.5}), 3 * height, 1e-9);
    EXPECT_EQ(heightOf({.minimumLineHeight = 30}), 60);
    // The maximum holds even though it is less than the font's own line height.
    EXPECT_EQ(heightOf({.maximumLineHeight = 12}), 24);

    const auto lines = TextLayout(styled(description, {.firstLineHeadIndent = 40, .headIndent = 10, .tailIndent = -50}),
                                  font, {.width = 300})
                           .lines();
    EXPECT_EQ(lines[0].frame.left(), 40);
    EXPECT_EQ(lines[1].frame.left(), 10);
    // A negative tail indent counts from the right edge: 300 - 50 = 250, with a little tolerance
    // for rounding.
    EXPECT_LE(lines[1].frame.right(), 250.1);

    const auto justified =
        TextLayout(styled(description, {.alignment = TextAlignment::Justified}), font, {.width = 300}).lines();
    EXPECT_NEAR(justified[0].frame.width(), 300, 0.1);
    // The last line of a justified paragraph keeps its natural width instead of being stretched.
    EXPECT_LT(justified.back().frame.width(), 290);
}

TEST(TextLayoutTests, ReservesSpaceForAttachmentsAndRaisedText)
{
    QImage image(40, 60, QImage::Format_ARGB32_Premultiplied);
    // At two pixels to a point, the image takes up 20 by 30 points.
    image.setDevicePixelRatio(2);
    image.fill(Qt::red);
    const AttributedString badge(TextAttachment{image});
    // On its own, an attachment makes the line exactly as high as the image, with no room for
    // letters below the baseline.
    EXPECT_EQ(TextLayout(badge, font).size(), QSizeF(20, 30));

    AttributedString text("ab");
    // Replacing zero characters inserts the badge between a and b.
    text.replace(1, 0, badge);
    const double letters = TextLayout(QString("ab"), font).size().width();
    EXPECT_NEAR(TextLayout(text, font).size().width(), letters + 20, 0.2);
    // The image stands on the baseline, so the part of the letters below it adds to the 30 points.
    // The descender is negative, hence the minus.
    EXPECT_NEAR(TextLayout(text, font).size().height(), 30 - font.descender(), 1e-9);
    EXPECT_NEAR(TextLayout({"a", {.baselineOffset = 5}}, font).firstBaseline(), font.ascender() + 5, 1e-9);
    // Kerning follows the last letter too, so three letters add 9 rather than 6.
    EXPECT_NEAR(TextLayout({"abc", {.kerning = 3}}, font).size().width(),
                TextLayout(QString("abc"), font).size().width() + 9, 0.2);

    QImage painted(60, 60, QImage::Format_ARGB32_Premultiplied);
    painted.fill(Qt::transparent);
    QPainter painter(&painted);
    TextLayout(badge, font).paint(painter, {10, 20}, Qt::black);
    painter.end();
    // This image has one pixel to a point, so the badge covers x from 10 to 29 and y from 20 to
    // 49. The checks look near two opposite corners and just past the right edge.
    EXPECT_EQ(painted.pixelColor(12, 22), QColor(Qt::red));
    EXPECT_EQ(painted.pixelColor(28, 48), QColor(Qt::red));
    EXPECT_EQ(painted.pixelColor(32, 30).alpha(), 0);
}

TEST(TextLayoutTests, PlacesAttachmentsInTheirOwnSpaceInBothDirections)
{
    QImage image(20, 20, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::red);
    const AttributedString badge(TextAttachment{image});
    for (const bool isRightToLeft : {false, true}) {
        // The box is exactly as wide as the badge, so a shift in either direction would show at
        // once.
        const TextLayout alone(badge, font, {.width = 20, .isRightToLeft = isRightToLeft});
        EXPECT_NEAR(alone.ink().left(), 0, 0.1) << isRightToLeft;
        EXPECT_EQ(alone.characterAt({10, 10}), 0) << isRightToLeft;
    }
    AttributedString two(badge);
    two.append(badge);
    // The two badges have equal attributes and may share a run, but must still be painted side by
    // side: 20 + 20 = 40.
    EXPECT_NEAR(TextLayout(two, font).ink().width(), 40, 0.1);

    AttributedString name(QString("فندق"));
    name.append(badge);
    const TextLayout afterArabic(name, font, {.width = 200, .isRightToLeft = true});
    // Read from the right, the badge after the word is the leftmost thing on the line, so the ink
    // starts where the frame does.
    EXPECT_NEAR(afterArabic.ink().left(), afterArabic.lines().front().frame.left(), 0.1);

    AttributedString cutAfterIt(badge);
    cutAfterIt.append(QString("Hotel"));
    const TextLayout withEllipsis(cutAfterIt, font,
                                  {.width = 36, .numberOfLines = 1, .lineBreakMode = LineBreakMode::TruncatingTail});
    // The badge takes 20 of the 36 points, and the ellipsis must follow it. If the ellipsis took
    // on the attachment's attributes, a second badge would reach to 40.
    EXPECT_GT(withEllipsis.ink().right(), 30);
    EXPECT_LT(withEllipsis.ink().right(), 36) << "the ellipsis is narrower than another badge";
}

TEST(TextLayoutTests, FindsCharactersLinksAndCarets)
{
    AttributedString text("Read the ");
    text.append({"terms", {.link = "https://example.org"}});
    text.append(QString(" first, then reserve."));
    const TextLayout layout(text, font, {.width = 140});
    // "Read the " has 9 characters, so the link covers 5 characters from position 9. A single
    // rectangle means that it isn't broken across lines.
    const auto rects = layout.selectionRects(9, 5);
    ASSERT_EQ(rects.size(), 1u);
    EXPECT_EQ(layout.linkAt(rects[0].center()), "https://example.org");
    // A point just to the right of the link must not open it.
    EXPECT_EQ(layout.linkAt(rects[0].topRight() + QPointF(3, 5)), std::nullopt);
    EXPECT_EQ(layout.characterAt({139, 500}), std::nullopt);
    EXPECT_EQ(layout.selectionRects(0, text.length()).size(), size_t(layout.numberOfLines()));

    // The last text has an empty line and ends with a break, so carets are also tested on lines
    // without characters.
    for (const QString &written : {description, arabic, QString("one\n\ntwo\n")}) {
        const TextLayout editor(written, font, {.width = 200, .isEditable = true});
        // The end of the text is a caret position too, hence one more position than there are
        // characters.
        for (qsizetype position = 0; position <= written.size(); ++position) {
            const QRectF caret = editor.caretRect(position);
            // At a direction boundary, two positions share one caret location.
            const qsizetype found = editor.caretPositionAt(caret.center());
            // Comparing the places rather than the positions lets either of the two positions
            // pass.
            EXPECT_EQ(editor.caretRect(found).center(), caret.center()) << position;
        }
    }
    EXPECT_EQ(TextLayout(QString("one\n"), font, {.isEditable = true}).numberOfLines(), 2);
    // A label without text has no size, but an empty editor still needs a line for its caret.
    EXPECT_EQ(TextLayout(QString(), font, {.isEditable = true}).caretRect(0).height(), font.lineHeight());
}

TEST(TextLayoutTests, KeepsPhoneAndCardNumbersLeftToRight)
{
    for (const QString &number : {QString("+34 935 550 102"), QString("4111 1111 1111 1234")}) {
        const TextLayout layout(number, font, {.width = 300, .isRightToLeft = true});
        // Spaces have no direction of their own, so by the usual bidirectional rules the groups of
        // digits would be reordered in a right-to-left line. The first character at the left edge
        // shows that they weren't.
        EXPECT_EQ(layout.characterAt(layout.lines().front().frame.topLeft() + QPointF(1, 10)), 0);
    }
}

TEST(TextLayoutTests, LabelsInHebrewMayBeginWithALatinName)
{
    const QString sentence = "WiFi זמין בכל מקום האירוח.";
    const auto isLastAtLeft = [&](const TextBox &box) {
        const TextLayout layout(sentence, font, box);
        // The full stop is the last character. It lies at the left edge when the whole line is
        // read from the right; in a left-to-right line, "WiFi" is there instead.
        return layout.characterAt(layout.lines().front().frame.topLeft() + QPointF(1, 10)) == sentence.size() - 1;
    };
    EXPECT_TRUE(isLastAtLeft({.width = 400, .isRightToLeft = true}));
    EXPECT_FALSE(isLastAtLeft({.width = 400}));
    // In an editor the Latin word at the start decides the direction, even though the box is
    // right-to-left.
    EXPECT_FALSE(isLastAtLeft({.width = 400, .isRightToLeft = true, .isEditable = true})) << "as it was typed";
}

TEST(TextLayoutTests, AppliesExplicitWritingDirections)
{
    const TextLayout plain(QString("abc"), font);
    const TextLayout turned({"abc", {.writingDirection = WritingDirection::RightToLeft}}, font);
    const QPointF left(1, 10);
    EXPECT_EQ(plain.characterAt(left), 0);
    // The override reverses the letters, so c, at index 2, comes first from the left.
    EXPECT_EQ(turned.characterAt(left), 2);
    EXPECT_EQ(turned.size(), TextLayout(QString("cba"), font).size()) << "kerned as it is painted";
}

// Text renders identically on any screen and at any position.
TEST(TextLayoutTests, PaintsIdenticallyAtAnyPosition)
{
    const TextLayout layout(description, font, {.width = 150});
    const auto painted = [&layout](const QPointF &at, double pixelRatio, double painterScale) {
        QImage image(400, 400, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
        image.setDevicePixelRatio(pixelRatio);
        QPainter painter(&image);
        painter.scale(painterScale, painterScale);
        painter.translate(at);
        layout.paint(painter, {0, 0}, Qt::black);
        // Cuts out the same area relative to the text, in device pixels, so that images painted at
        // different places can be compared directly.
        return image.copy(QRect((at * pixelRatio * painterScale).toPoint(), QSize(300, 300)));
    };
    const QImage first = painted({3, 5}, 2, 1);
    EXPECT_EQ(painted({20, 17}, 2, 1), first);
    // At two pixels to a point, this is 40.4 and 34.2 pixels, which must snap to 40 and 34.
    // Without that, the edges of the letters would be smoothed differently.
    EXPECT_EQ(painted({20.2, 17.1}, 2, 1), first);
    // A scaled painter on a plain image must give the same pixels as a device with a pixel ratio
    // of 2.
    EXPECT_EQ(painted({3, 5}, 1, 2).convertToFormat(QImage::Format_ARGB32),
              first.convertToFormat(QImage::Format_ARGB32));
}

TEST(TextLayoutTests, KeepsItsPlaceInARowThatScrolls)
{
    const TextLayout layout(QString("Text"), font);
    for (const double scale : {1.25, 1.5, 1.75}) {
        for (int top = 0; top < 20; ++top) {
            std::set<int> places; // of the text's first row of pixels in its row
            for (int scrolledPixels = 0; scrolledPixels < 300; ++scrolledPixels) {
                QImage image(20, 400, QImage::Format_ARGB32_Premultiplied);
                image.setDevicePixelRatio(scale);
                image.fill(Qt::transparent);
                QPainter painter(&image);
                // The first shift scrolls the row by whole pixels, the second places the text
                // within it. At 1.25, a top of 2 is 2.5 pixels, so the tiny error from dividing by
                // the scale could tip the rounding one way or the other as the row scrolls.
                painter.translate(0, scrolledPixels / scale);
                painter.translate(0, top);
                layout.paint(painter, {0, 0}, Qt::black);
                painter.end();
                int y = scrolledPixels;
                // Looks down a column through the first letter, from the top of the row, and skips
                // faint pixels at the letter's smoothed edge. Stopping at the last row keeps the
                // search inside the image if nothing is found.
                while (y < image.height() - 1 && image.pixelColor(int(5 * scale), y).alpha() < 100)
                    ++y;
                places.insert(y - scrolledPixels);
            }
            // More than one distance means that the text jumped within its row while scrolling.
            EXPECT_EQ(places.size(), 1) << top << " at " << scale;
        }
    }
}

TEST(TextLayoutTests, LinesAcrossTextHaveTheirFullColour)
{
    const TextAttributes underlined{.underline = true, .underlineColor = Qt::red};
    const TextAttributes crossedOut{.strikethrough = true, .strikethroughColor = Qt::red};
    for (const double scale : {1.0, 1.25, 1.5, 1.75, 2.0}) {
        for (int pointSize = 10; pointSize <= 20; ++pointSize) {
            for (const TextAttributes &attributes : {underlined, crossedOut}) {
                QImage image((QSizeF(80, 40) * scale).toSize(), QImage::Format_RGB32);
                image.setDevicePixelRatio(scale);
                image.fill(Qt::white);
                QPainter painter(&image);
                TextLayout({"€ 995", attributes}, UIFont::systemFont(pointSize)).paint(painter, {5, 5}, Qt::black);
                painter.end();
                // The text starts 5 points from the left, so this column is 5 points into it.
                const int middle = int(10 * scale); // of the "€"
                bool hasRedRow = false;
                // A line that straddles two rows of pixels would mix with the white behind it:
                // half covered, red has a green value of about 128. One row of almost pure red
                // shows that the line sits on whole pixels.
                for (int y = 0; y < image.height(); ++y)
                    hasRedRow |= image.pixelColor(middle, y).red() > 250 && image.pixelColor(middle, y).green() < 20;
                EXPECT_TRUE(hasRedRow) << pointSize << " points at " << scale
                                       << (attributes.underline ? ", underlined" : ", crossed out");
            }
        }
    }
}

TEST(TextLayoutTests, PaintsTextThatIsTooLargeForTheCache)
{
    QImage image(400, 1800, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::white);
    QPainter painter(&image);
    TextLayout(QString("MM"), UIFont::systemFont(1800, UIFontWeight::Bold)).paint(painter, {0, 0}, Qt::black);
    painter.end();
    // This point must lie inside a stroke of the first letter, so black shows that the huge glyph
    // was painted at all.
    EXPECT_EQ(image.pixelColor(300, 1500), QColor(Qt::black));
}

TEST(TextLayoutTests, WorksOnSeveralThreadsAtOnce)
{
    const double width = TextLayout(description, font).size().width();
    // The threads count wrong widths here, and the test checks the sum once they have finished.
    std::atomic<int> wrong = 0;
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&] {
            QImage image(100, 100, QImage::Format_ARGB32_Premultiplied);
            QPainter painter(&image);
            for (int j = 0; j < 50; ++j) {
                // Three font sizes take turns, so the threads ask for the same layouts at the same
                // time, some new and some made before.
                const TextLayout layout(description, UIFont::systemFont(17 + j % 3));
                layout.paint(painter, {0, 0}, Qt::black);
                // Every third round uses size 17, the one that was measured before the threads
                // started.
                wrong += j % 3 == 0 && layout.size().width() != width;
            }
        });
    }
    // The threads refer to the local variables above, so they must end before those go out of
    // scope and before the count is read.
    for (std::thread &thread : threads)
        thread.join();
    EXPECT_EQ(wrong, 0);
}

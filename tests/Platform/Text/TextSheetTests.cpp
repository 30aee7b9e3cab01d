/*
 * Paints a collection of texts in many scripts, styles and line break modes, and checks for each
 * that the ink stays within what the layout reports. samples() pairs a text with its box and font.
 * The test lays out each sample once and paints it twice: alone on a transparent image, where
 * stray pixels can be found, and on a shared sheet for people to look at. The sheet is saved on
 * request, so changes in looks can be judged by eye.
 */
#include "Platform/Text/TextLayout.h"

#include <gtest/gtest.h>

#include <QPainter>

namespace {

const QColor navy(0, 53, 128);

struct Sample
{
    const char *name;
    AttributedString text;
    TextBox box;
    // Comes last and has a default, so that samples can leave it out.
    UIFont font = UIFont::systemFont(15);
};

QImage badge()
{
    QImage image(56, 28, QImage::Format_ARGB32_Premultiplied);
    // At two pixels to a point, the badge is 28 by 14 points, the size that price() gives its
    // attachment.
    image.setDevicePixelRatio(2);
    image.fill(QColor(254, 186, 2));
    return image;
}

AttributedString price()
{
    AttributedString text("was ", {.color = QColor(Qt::gray)});
    text.append({"€ 240", {.color = QColor(Qt::gray), .strikethrough = true, .strikethroughColor = QColor(Qt::red)}});
    // Empty attributes keep the grey and the strikethrough of the runs before from carrying over.
    text.append({" now ", {}});
    text.append({"€ 199", {.font = UIFont::boldSystemFont(24), .color = navy}});
    text.append({" incl. ", {.backgroundColor = QColor(255, 240, 180), .baselineOffset = 4}});
    text.append(AttributedString(TextAttachment{badge(), {0, -3, 28, 14}}));
    text.append({" terms", {.color = QColor(8, 150, 255), .underline = true, .link = "https://example.org/terms"}});
    return text;
}

AttributedString paragraphs()
{
    // The newline at the end of this piece and the next makes each a paragraph of its own, so that
    // its style applies to it alone.
    AttributedString text(
        "Centred and spaced\n",
        {.paragraphStyle = ParagraphStyle{.alignment = TextAlignment::Center, .paragraphSpacing = 8}});
    text.append({"Justified text fills each line from one edge to the other, except for the last one.\n",
                 {.paragraphStyle = ParagraphStyle{.alignment = TextAlignment::Justified, .lineSpacing = 3}}});
    // The tab and the head indent work together: the first line starts with the bullet, and later
    // lines start 28 points in. The tail indent ends them 30 points before the right edge, at 270
    // of 300.
    text.append({"•\tIndented from the second line on, as lists are.",
                 {.paragraphStyle = ParagraphStyle{.headIndent = 28, .tailIndent = -30}}});
    return text;
}

std::vector<Sample> samples()
{
    const QString description = "The apartment is in the old town, a short walk from the station and the river.";
    const QString arabic = "يقع الفندق في وسط المدينة القديمة على بعد خطوات من المحطة Central Station والنهر.";
    const auto text = [](const char *string) { return AttributedString(string); };
    // The samples share a width of 300, which fits a column of the sheet. Zero lines means no
    // limit.
    const auto limited = [](LineBreakMode mode, int numberOfLines, bool isRightToLeft = false) {
        return TextBox{
            .width = 300, .numberOfLines = numberOfLines, .lineBreakMode = mode, .isRightToLeft = isRightToLeft};
    };
    std::vector<Sample> samples = {
        {"wrapped", description, {.width = 300}},
        {"tail", description, limited(LineBreakMode::TruncatingTail, 1)},
        {"tail in two lines", description + " " + description, limited(LineBreakMode::TruncatingTail, 2)},
        {"head", description, limited(LineBreakMode::TruncatingHead, 1)},
        {"middle", description, limited(LineBreakMode::TruncatingMiddle, 1)},
        {"clipped", description, limited(LineBreakMode::Clipping, 1)},
        {"by character", description, limited(LineBreakMode::CharWrapping, 0)},
        {"shrunk", description.left(50), {.width = 300, .numberOfLines = 1, .minimumScaleFactor = 0.5}},
        {"arabic", arabic, {.width = 300, .isRightToLeft = true}},
        {"arabic tail", arabic, limited(LineBreakMode::TruncatingTail, 1, true)},
        {"arabic head", arabic, limited(LineBreakMode::TruncatingHead, 1, true)},
        {"arabic middle", arabic, limited(LineBreakMode::TruncatingMiddle, 1, true)},
        {"latin, read from the right", text("Hotel Amstel (Amsterdam)!"), {.width = 300, .isRightToLeft = true}},
        {"hebrew", text("המלון נמצא בעיר העתיקה, 5 דקות מהתחנה"), {.width = 300, .isRightToLeft = true}},
        {"chinese", text("酒店位于老城区，步行即可到达火车站和河边。提供免费无线网络和早餐。"), {.width = 300}},
        {"japanese", text("旧市街の中心にあるホテルです。駅まで徒歩5分。"), {.width = 300}},
        {"korean", text("구시가지에 있는 호텔입니다. 역까지 걸어서 5분."), {.width = 300}},
        {"thai, hindi", text("โรงแรมอยู่ใจกลางเมืองเก่า ที่พัก होटल पुराने शहर में है"), {.width = 300}},
        {"greek, russian, vietnamese", text("Ξενοδοχείο · Гостиница · Khách sạn Phố cổ"), {.width = 300}},
        {"emoji", text("Loved it ❤️ 👍🏽 👨‍👩‍👧 🇳🇱 🏖️ ★★★★☆"), {.width = 300}},
        {"attributes", price(), {.width = 300}},
        {"paragraphs", paragraphs(), {.width = 300}},
    };
    // The weights share a name, so a failed check doesn't tell which of them it was; the text on
    // the sheet does.
    for (const int weight : {100, 200, 300, 400, 500, 600, 700, 800, 900})
        samples.push_back({"weight",
                           "Weight " + QString::number(weight),
                           {.width = 300},
                           UIFont::systemFont(15, UIFontWeight(weight))});
    samples.push_back({"italic", text("Weight 400, italic"), {.width = 300}, UIFont::italicSystemFont(15)});
    return samples;
}

// Whether anything was painted outside the rectangle.
bool hasPaintOutside(const QImage &image, const QRect &inside)
{
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            // Even the faintest smoothed pixel counts as paint. An empty rectangle contains no
            // pixel, so with one this tells whether anything was painted at all.
            if (qAlpha(image.pixel(x, y)) && !inside.contains(x, y))
                return true;
        }
    }
    return false;
}

} // namespace

// Set TEXT_SHEET=sheet.png to save the samples as an image.
TEST(TextSheetTests, PaintsWhatItMeasures)
{
    // In points, the sheet is 700 by 1200, enough for two columns.
    QImage sheet(1400, 2400, QImage::Format_ARGB32_Premultiplied);
    sheet.setDevicePixelRatio(2);
    sheet.fill(Qt::white);
    QPainter painter(&sheet);
    QPointF at(20, 10);
    for (const auto &[name, text, box, font] : samples()) {
        const TextLayout layout(text, font, box);
        // The frame has the full width of the box, so that alignment and unused space can be seen
        // on the sheet.
        const QRectF frame(QPointF(), QSizeF(box.width, layout.pixelAlignedSize(2).height()));

        QImage alone(QSize(400, 200) * 2, QImage::Format_ARGB32_Premultiplied);
        alone.setDevicePixelRatio(2);
        alone.fill(Qt::transparent);
        {
            // The painter has its own scope so that it has finished before the pixels are read.
            QPainter onItsOwn(&alone);
            // The margin of 40 points leaves room for paint that strays above or to the left,
            // which the edge of the image would otherwise hide.
            layout.paint(onItsOwn, {40, 40}, Qt::black);
        }
        const QRectF ink = layout.ink().translated(40, 40);
        // Turns points into pixels, rounds outwards and allows two more pixels on each side for
        // smoothed edges. Ink from 40.3 to 60.2 points is 80.6 to 120.4 pixels, so columns 78 to
        // 122 may have paint.
        const QRect pixels = QRectF(ink.topLeft() * 2, ink.size() * 2).toAlignedRect().adjusted(-2, -2, 2, 2);
        EXPECT_FALSE(hasPaintOutside(alone, pixels)) << name;
        // An empty image would pass the check above, so this makes sure that there is ink.
        EXPECT_TRUE(hasPaintOutside(alone, {})) << name;
        // Clipped text may report its full width beyond the box, so the limit is raised by 1000
        // for it. For the others the term is zero.
        EXPECT_LE(layout.size().width(), box.width + 0.1 + 1000 * (box.lineBreakMode == LineBreakMode::Clipping))
            << name;

        painter.fillRect(frame.translated(at), QColor(240, 244, 250));
        layout.paint(painter, at, Qt::black);
        at.ry() += frame.height() + 10;
        // Starts the second column before the sheet's 1200 points run out; the 100 left over leave
        // room for a last sample that begins just above the limit.
        if (at.y() > 1100)
            at = {370, 10};
    }
    // The painter must let go of the sheet before it is saved.
    painter.end();
    const QString path = qEnvironmentVariable("TEXT_SHEET");
    // Without a path nothing is saved and the check passes; with one, a failed save fails the
    // test.
    EXPECT_TRUE(path.isEmpty() || sheet.save(path));
}

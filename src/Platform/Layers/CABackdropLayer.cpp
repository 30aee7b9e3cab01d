/*
 * Reads back the pixels already painted beneath the layer, blurs them and paints them over the
 * same place. The area is reduced by blocks, blurred and tinted while small, then enlarged to
 * blurred_, which is kept until the reduced picture, colour, radius, size or format changes. This
 * works only when painting into a 32-bit QImage; elsewhere just the overlay colour is filled in.
 */
#include "Platform/Layers/CABackdropLayer.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Layers/Painting/Blur.h"

#include <QPaintEngine>
#include <QPainter>

#include <vector>

const Fields &CABackdropLayer::fields() const
{
    static const Fields table = CALayer::fields().with({
        field("blurRadius", &CABackdropLayer::blurRadius_),
        field("overlayColor", &CABackdropLayer::overlayColor_),
    });
    return table;
}

// Blurring a smaller picture and enlarging the result looks the same and is faster.
static constexpr int reduction = 8;
// The byte loops below depend on pixels of four bytes, which drawContents() checks by the depth of
// the canvas.
static constexpr int channels = 4;

// The loops over bytes are simple enough for the compiler to vectorise, unlike those over pixels.
static QImage reduced(const QImage &image, const QRect &area)
{
    // Rounds up, so that a remainder gets a block of its own: 17 pixels make (17 + 7) / 8 = 3
    // blocks.
    const auto blocks = [](int length) { return (length + reduction - 1) / reduction; };
    QImage small(blocks(area.width()), blocks(area.height()), QImage::Format_ARGB32_Premultiplied);
    const int width = area.width() * channels;
    std::vector<quint16> sums;
    for (int y = 0; y < small.height(); ++y) {
        // The last block may have fewer rows. QRect::bottom() is the last row itself, hence the +
        // 1.
        const int top = area.top() + y * reduction, rows = std::min(reduction, area.bottom() + 1 - top);
        sums.assign(size_t(width), 0);
        for (int row = top; row < top + rows; ++row) {
            const uchar *from = image.constScanLine(row) + area.left() * channels;
            // Sixteen bits are enough: 8 rows of 255 add up to 2040.
            for (int i = 0; i < width; ++i)
                sums[size_t(i)] = quint16(sums[size_t(i)] + from[i]);
        }
        uchar *to = small.scanLine(y);
        for (int i = 0; i < small.width() * channels; ++i) {
            // The same channel in the first pixel of the block. Byte 5 is channel 1 of small pixel
            // 1, so it starts at 1 * 8 * 4 + 1 = 33.
            const int first = i / channels * reduction * channels + i % channels;
            const int end = std::min(first + reduction * channels, width);
            int sum = 0, columns = 0;
            for (int one = first; one < end; one += channels, ++columns)
                sum += sums[size_t(one)];
            // Divides by the pixels really added, or partial blocks at the edges would come out
            // too dark.
            to[i] = uchar(sum / (columns * rows));
        }
    }
    return small;
}

static uchar mixed(uchar one, uchar other, int shareOfOther)
{
    // Shares are in 1/256, and 128 rounds to the nearest. For 10 and 20 with a share of 64 this is
    // (1920 + 1280 + 128) >> 8 = 13. The largest sum, 255 * 256 + 128, still fits into 16 bits.
    return uchar(quint16(one * (256 - shareOfOther) + other * shareOfOther + 128) >> 8);
}

namespace {

// The two source pixels between which a pixel of the enlarged image lies.
struct Neighbours
{
    Neighbours(int pixel, int count)
    {
        // Compares the centres of the pixels. Pixel 12 gives (25 - 8) * 128 / 8 = 272, which is
        // source pixel 1 and 16/256 of the way to the next. Pixels before the first centre are
        // held at 0.
        const int place = std::max(0, (2 * pixel + 1 - reduction) * 128 / reduction); // in 1/256 of a source pixel
        first = std::min(place / 256, count - 1);
        second = std::min(first + 1, count - 1);
        shareOfSecond = place % 256;
    }
    int first, second, shareOfSecond;
};

} // namespace

static void enlarge(const QImage &small, QImage &image)
{
    const int width = image.width() * channels;
    std::vector<uchar> above(static_cast<size_t>(width)), below = above;
    const auto widen = [&](int line, std::vector<uchar> &row) {
        const uchar *from = small.constScanLine(line);
        for (int x = 0; x < image.width(); ++x) {
            const Neighbours near(x, small.width());
            for (int i = 0; i < channels; ++i)
                row[size_t(x * channels + i)] =
                    mixed(from[near.first * channels + i], from[near.second * channels + i], near.shareOfSecond);
        }
    };
    int widened = -1;
    for (int y = 0; y < image.height(); ++y) {
        const Neighbours near(y, small.height());
        // Successive lines mostly lie between the same two source rows, so these are widened only
        // when the first one changes.
        if (std::exchange(widened, near.first) != near.first) {
            widen(near.first, above);
            widen(near.second, below);
        }
        uchar *to = image.scanLine(y);
        const uchar *one = above.data(), *other = below.data();
        for (int i = 0; i < width; ++i)
            to[i] = mixed(one[i], other[i], near.shareOfSecond);
    }
}

void CABackdropLayer::drawContents(QPainter &painter)
{
    const auto *canvas = dynamic_cast<const QImage *>(painter.paintEngine()->paintDevice());
    const QRect area = canvas ? painter.deviceTransform().mapRect(bounds()).toRect() & canvas->rect() : QRect();
    // An empty area also stands for a missing canvas, so it must be tested before the depth is
    // read.
    if (area.isEmpty() || canvas->depth() != 32) {
        painter.fillRect(bounds(), overlayColor_);
        return;
    }
    const QImage behind = reduced(*canvas, area);
    const auto format = canvas->hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32;
    if (blurred_.size() != area.size() || blurred_.format() != format) {
        blurred_ = QImage(area.size(), format);
        // The new image has no content yet; forgetting behind_ makes the comparison below fail and
        // fills it.
        behind_ = {};
    }
    if (behind != behind_ || overlayColor_ != blurredUnder_ || blurRadius_ != blurredBy_)
        blur(behind, painter.device()->devicePixelRatioF());
    painter.save();
    // The clip has to be set while the layer's transform is still in place, since the picture
    // itself is drawn without it.
    painter.setClipRect(bounds(), Qt::IntersectClip);
    painter.resetTransform();
    // Turns canvas pixels back into the painter's units. At a ratio of 2, pixel (100, 40) is drawn
    // at (50, 20), and the ratio of blurred_ then makes its pixels match those of the canvas.
    painter.drawImage(painter.deviceTransform().inverted().map(QPointF(area.topLeft())), blurred_);
    painter.restore();
}

void CABackdropLayer::blur(const QImage &behind, double scale)
{
    behind_ = behind;
    blurredUnder_ = overlayColor_;
    blurredBy_ = blurRadius_;
    // The radius is in layer units, but the blur works on reduced pixels: 20 at a scale of 2
    // becomes 20 * 2 / 8 = 5.
    QImage small = blurred(behind, blurRadius_ * scale / reduction, BlurEdge::Extended);
    QPainter(&small).fillRect(small.rect(), overlayColor_);
    enlarge(small, blurred_);
    blurred_.setDevicePixelRatio(scale);
}

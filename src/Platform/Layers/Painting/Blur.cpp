/*
 * Blurs an image with three rounds of moving averages, each along the rows and then along the
 * columns. Both directions share one routine, which only sees lines of bytes with a step between
 * them. Channels are blurred separately, and the picture goes to a second image and back, so it
 * ends where it began.
 */
#include "Platform/Layers/Painting/Blur.h"

#include <cmath>
#include <numbers>

namespace {

struct Lines
{
    int length, count;
    int step, lineStep; // in bytes
};

// A moving average along each line.
void boxBlur(const uchar *from, uchar *to, const Lines &lines, int reach, BlurEdge edge)
{
    const int width = 2 * reach + 1;
    for (int line = 0; line < lines.count; ++line) {
        const uchar *source = from + line * lines.lineStep;
        uchar *target = to + line * lines.lineStep;
        const auto at = [&](int i) -> int {
            if (i >= 0 && i < lines.length)
                return source[i * lines.step];
            return edge == BlurEdge::Transparent ? 0 : source[(i < 0 ? 0 : lines.length - 1) * lines.step];
        };
        // Starting with half the width rounds to nearest: for 0, 0, 2 and width 3, (1 + 2) / 3
        // gives 1.
        int sum = width / 2;
        for (int i = -reach; i <= reach; ++i)
            sum += at(i);
        for (int i = 0; i < lines.length; ++i) {
            target[i * lines.step] = uchar(sum / width);
            // The window slides by one: a value enters, another leaves, so the cost doesn't grow
            // with the reach.
            sum += at(i + reach + 1) - at(i - reach);
        }
    }
}

} // namespace

QImage blurred(QImage image, double deviation, BlurEdge edge)
{
    // Three box blurs of this width approximate a Gaussian, as in SVG's feGaussianBlur.
    const int width = int(std::floor(deviation * 3 * std::sqrt(2 * std::numbers::pi) / 4 + 0.5));
    // The real width is always odd, to stay centred: a deviation of 2 gives 4, reach 2 and thus 5
    // pixels. A deviation of 0.5 gives reach 0, which changes nothing.
    const int reach = width / 2;
    if (reach == 0 || image.isNull())
        return image;
    const int channels = image.depth() / 8, stride = int(image.bytesPerLine());
    const Lines rows{image.width(), image.height(), channels, stride};
    const Lines columns{image.height(), image.width(), stride, channels};
    QImage other(image.size(), image.format());
    other.setDevicePixelRatio(image.devicePixelRatio());
    for (int pass = 0; pass < 3; ++pass) {
        for (int channel = 0; channel < channels; ++channel) {
            boxBlur(image.constBits() + channel, other.bits() + channel, rows, reach, edge);
            boxBlur(other.constBits() + channel, image.bits() + channel, columns, reach, edge);
        }
    }
    return image;
}

/*
 * Turns text into a QR code with libqrencode and paints it module by module into an image with the
 * screen's pixel ratio.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/QRCodeImage.h"

#include "Platform/Views/UIScreen.h"

#include <QPainter>

#include <qrencode.h>

#include <memory>

static std::shared_ptr<const QRcode> encoded(const QString &text)
{
    constexpr int utf8 = 26; // in the list of character sets; without it, the code holds Latin-1
    const std::unique_ptr<QRinput, decltype(&QRinput_free)> input(QRinput_new2(0, QR_ECLEVEL_L), &QRinput_free);
    QByteArray bytes = text.toLatin1();
    // A character outside Latin-1 doesn't survive the round trip: "é" does, but "€" doesn't, so
    // such a text is sent as UTF-8. The header has to precede the bytes it describes.
    if (QString::fromLatin1(bytes) != text) {
        bytes = text.toUtf8();
        QRinput_appendECIheader(input.get(), utf8);
    }
    QRinput_append(input.get(), QR_MODE_8, int(bytes.size()),
                   reinterpret_cast<const unsigned char *>(bytes.constData()));
    return {QRcode_encodeInput(input.get()), [](const QRcode *code) { QRcode_free(const_cast<QRcode *>(code)); }};
}

UIImage qrCodeImage(const QString &text, double size)
{
    constexpr int margin = 4; // modules, as the standard requires
    const auto code = encoded(text);
    if (!code)
        return {};
    const double scale = UIScreen::main().scale();
    const int modules = code->width + 2 * margin;
    // Rounded down to whole pixels. For 100 points at scale 2 and a code 25 modules wide, 200 / 33
    // gives 6 pixels per module, so the image has 198 pixels, or 99 points. The minimum of 1 means
    // that a very small size is exceeded.
    const int pixels = std::max(1, int(size * scale) / modules);
    QImage image(modules * pixels, modules * pixels, QImage::Format_RGB32);
    image.fill(Qt::white);
    QPainter painter(&image);
    for (int index = 0; index < code->width * code->width; ++index) {
        const bool isDark = code->data[index] & 1;
        if (isDark)
            painter.fillRect((index % code->width + margin) * pixels, (index / code->width + margin) * pixels, pixels,
                             pixels, Qt::black);
    }
    image.setDevicePixelRatio(scale);
    return image;
}

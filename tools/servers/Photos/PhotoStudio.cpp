/*
 * Turns size names into pixel sizes and renders photos to JPEG, with a cache limited by bytes. A
 * cached picture is handed over at once. Otherwise a background queue paints and encodes it, and
 * the main queue stores and delivers it, so the worker never touches the cache.
 */
#include "servers/Photos/PhotoStudio.h"

#include "servers/Photos/PaintedScene.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QBuffer>
#include <QRegularExpression>

std::optional<QSize> PhotoStudio::size(const QString &word, double aspectRatio)
{
    constexpr int largest = 2048;
    const auto within = [aspectRatio](int side) {
        return QSizeF(aspectRatio, 1).scaled(side, side, Qt::KeepAspectRatio).toSize();
    };
    if (word == "original")
        return within(1280);
    static const QRegularExpression square(QStringLiteral("^square(\\d+)$"));
    static const QRegularExpression widest(QStringLiteral("^max(\\d+)$"));
    static const QRegularExpression exact(QStringLiteral("^(\\d+)x(\\d+)$"));
    // A default QSize is -1 by -1, so a word that matches no pattern fails the range check below.
    // Digits too long for toInt yield 0 and fail there too.
    QSize size;
    if (const auto match = square.match(word); match.hasMatch())
        size = QSize(match.captured(1).toInt(), match.captured(1).toInt());
    else if (const auto match = widest.match(word); match.hasMatch())
        size = within(match.captured(1).toInt());
    else if (const auto match = exact.match(word); match.hasMatch())
        size = QSize(match.captured(1).toInt(), match.captured(2).toInt());
    if (size.width() < 1 || size.height() < 1 || size.width() > largest || size.height() > largest)
        return {};
    return size;
}

void PhotoStudio::take(const WorldPhoto &photo, QSize size, std::function<void(const QByteArray &)> finish)
{
    const QString key =
        QStringLiteral("%1 %2 %3 %4").arg(photo.seed).arg(int(photo.scene)).arg(size.width()).arg(size.height());
    if (const QByteArray *taken = album_->object(key)) {
        finish(*taken);
        return;
    }
    DispatchQueue::background().async([photo, size, key, finish = std::move(finish), album = std::weak_ptr(album_)] {
        QByteArray jpeg;
        QBuffer buffer(&jpeg);
        paintedScene(photo, size).save(&buffer, "jpg", 82);
        DispatchQueue::main().async([album, key, jpeg, finish] {
            // The studio may be gone by now; then nothing is stored, but finish still gets its
            // picture. The cache owns the new array and counts its bytes against the 64 MiB limit.
            if (const auto open = album.lock())
                open->insert(key, new QByteArray(jpeg), jpeg.size());
            finish(jpeg);
        });
    });
}

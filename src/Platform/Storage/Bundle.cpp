/*
 * Finds bundled files by name and turns them into data or images. The constructor walks the folder
 * once to index full paths by file name, and later lookups go through path() instead of searching
 * the disk. Images pass through a cache guarded by a mutex; a miss tries bitmaps of several
 * densities before an SVG drawing.
 */
#include "Platform/Storage/Bundle.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/PropertyList.h"

#include <QPainter>
#include <QSvgRenderer>

#include <filesystem>

Bundle::Bundle(const QString &folder) : images_(32 << 20)
{
    // QDirIterator takes many times as long, and the first screen waits for this.
    using Files = std::filesystem::recursive_directory_iterator;
    // A file whose type can't be read is skipped, while an error in the walk itself ends it.
    std::error_code failure, unreadable;
    for (Files file(folder.toStdString(), failure); !failure && file != Files(); file.increment(failure)) {
        if (!file->is_regular_file(unreadable))
            continue;
        const std::filesystem::path &path = file->path(), parent = path.parent_path().filename();
        // Localized files keep their folder in the key, as in de.lproj/Main.strings, since
        // languages may share file names.
        const auto name = parent.extension() == ".lproj" ? parent / path.filename() : path.filename();
        paths_.insert(QString::fromStdString(name), QString::fromStdString(path));
    }
    if (const QString info = path("Info.plist"); !info.isEmpty())
        info_ = PropertyList::readFile(info).toMap();
}

std::shared_ptr<const Bundle> Bundle::main()
{
    static const auto bundle = std::make_shared<const Bundle>(AppFolders::resources());
    return bundle;
}

QByteArray Bundle::data(const QString &fileName) const
{
    const QString found = path(fileName);
    return found.isEmpty() ? QByteArray() : readFile(found);
}

QImage Bundle::image(const QString &name, double scale, QSizeF size) const
{
    const QString key = QString("%1@%2x %3 %4").arg(name).arg(scale).arg(size.width()).arg(size.height());
    {
        std::lock_guard guard(mutex_);
        // Copied under the lock, because an insertion by another thread can evict the cached
        // object.
        if (const QImage *known = images_.object(key))
            return *known;
    }
    // Loaded without the lock, so that slow decoding doesn't hold up other threads. Two may load
    // the same image; the later insertion then replaces the earlier.
    const QImage image = load(name, scale, size);
    std::lock_guard guard(mutex_);
    // A missing image has 0 bytes but costs 1. It is cached too, so its files aren't tried again
    // while the entry lasts.
    images_.insert(key, new QImage(image), std::max<qsizetype>(1, image.sizeInBytes()));
    return image;
}

static QImage draw(const QString &path, double scale, QSizeF size)
{
    QSvgRenderer picture(path);
    if (!picture.isValid())
        return {};
    const QSizeF points = size.isEmpty() ? QSizeF(picture.defaultSize()) : size;
    // Downloaded packages contain drawings too, and these state their own size.
    constexpr double maximumPixels = 8192;
    // At scale 2, a drawing wider or higher than 4096 points gives a null image.
    if (std::max(points.width(), points.height()) * scale > maximumPixels)
        return {};
    QImage image((points * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    picture.render(&painter);
    painter.end();
    image.setDevicePixelRatio(scale);
    return image;
}

QImage Bundle::load(const QString &name, double scale, QSizeF size) const
{
    const qsizetype dot = name.lastIndexOf('.');
    const QString stem = dot < 0 ? name : name.left(dot);
    const QStringList endings = dot < 0 ? QStringList{".png", ".jpg"} : QStringList{name.mid(dot)};
    // If the requested density is missing, prefer the highest one: downscaling looks better than upscaling.
    for (const int density : {int(std::ceil(scale)), 3, 2, 1}) {
        for (const QString &ending : endings) {
            const QString found = path(stem + (density == 1 ? "" : QString("@%1x").arg(density)) + ending);
            QImage image;
            if (!found.isEmpty() && image.load(found)) {
                image.setDevicePixelRatio(density);
                return image;
            }
        }
    }
    const QString drawing = path(stem + ".svg");
    return drawing.isEmpty() ? QImage() : draw(drawing, scale, size);
}

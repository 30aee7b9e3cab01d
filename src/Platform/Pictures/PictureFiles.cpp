/*
 * Lists the picture files under a folder and decodes single ones within limits. Reading checks the
 * file's size first, then the format and dimensions, and decodes last, so a huge picture is
 * refused before memory is spent on its pixels.
 */
#include "Platform/Pictures/PictureFiles.h"

#include <QDateTime>
#include <QDirIterator>
#include <QImageReader>
#include <QSet>

#include <algorithm>

QStringList pictureFilesIn(const QString &folder)
{
    constexpr size_t most = 2000;
    static const QStringList names{"*.jpg", "*.jpeg", "*.png", "*.webp", "*.gif", "*.bmp", "*.tif", "*.tiff"};
    std::vector<std::pair<QDateTime, QString>> found;
    for (QDirIterator files(folder, names, QDir::Files | QDir::Readable, QDirIterator::Subdirectories);
         files.hasNext();) {
        const QFileInfo file = files.nextFileInfo();
        found.emplace_back(file.lastModified(), file.filePath());
    }
    // Files with equal times are ordered by path, so an unchanged folder gives the same list
    // again.
    std::ranges::sort(found, std::greater());
    // Cut after sorting, so the oldest files are the ones left out.
    found.resize(std::min(found.size(), most));
    QStringList paths;
    for (const auto &[modified, path] : found)
        paths += path;
    return paths;
}

PictureFile readPictureFile(const QString &path, int longestSide)
{
    constexpr qint64 mostBytes = 64 << 20, mostPixels = 150'000'000;
    if (QFileInfo(path).size() > mostBytes)
        return {.problem = PictureProblem::TooLarge};
    QImageReader reader(path);
    reader.setDecideFormatFromContent(true);
    reader.setAutoTransform(true);
    // An SVG can name other files, which would be read as well.
    static const QSet<QByteArray> formats{"jpeg", "png", "webp", "gif", "bmp", "tiff"};
    const QSize size = formats.contains(reader.format()) ? reader.size() : QSize();
    if (size.isEmpty())
        return {.problem = PictureProblem::NotAPicture};
    // Multiplied in 64 bits: 50,000 by 50,000 is 2.5 billion, too much for an int.
    if (qint64(size.width()) * size.height() > mostPixels)
        return {.problem = PictureProblem::TooLarge};
    // A very thin picture would lose a side: 10,000 by 1 scaled to 320 gives 320 by 0, which is
    // raised to 320 by 1. The limit is the same for both sides, so turning the picture upright
    // doesn't break it.
    if (std::max(size.width(), size.height()) > longestSide)
        reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    const QImage image = reader.read();
    return {image, image.isNull() ? PictureProblem::NotAPicture : PictureProblem::None};
}

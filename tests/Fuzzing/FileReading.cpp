/*
 * Gives one byte string to the readers of databases, compressed data, pictures, map overlays,
 * property lists and tiles. The first three steps of canReadFile() discard their results, so there
 * only a crash counts. The last three return a verdict, and input that their readers reject
 * passes.
 */
#include "Fuzzing/Readers.h"

#include "Core/GuideTiles/MBTilesOverlay.h"
#include "Core/Images/ImageLoading.h"
#include "Platform/Foundation/Gzip.h"
#include "Platform/MapServices/MapTile.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/SqliteDatabase.h"
#include "Platform/URLLoading/ContentDecoder.h"

#include <QTemporaryFile>

namespace {

// Whether a property list stays the same when it is stored again.
bool keepsPropertyList(const QByteArray &file)
{
    const QVariant tree = PropertyList::read(file);
    if (!tree.isValid())
        return true;
    const QByteArray written = PropertyList::write(tree);
    // Compares the second writing with the first and not with the input, since different bytes can
    // hold the same tree.
    return !written.isEmpty() && PropertyList::write(PropertyList::read(written)) == written;
}

bool keepsTile(const QByteArray &file)
{
    const auto tile = MapTile::decode(file);
    if (!tile)
        return true;
    const auto again = MapTile::decode(tile->encoded());
    return again && again->features == tile->features;
}

bool canShowPicture(const QByteArray &file)
{
    constexpr QSize place(60, 40);
    const QSize cropped = decodeImage(file, place).bitmap().size();
    const QSize whole = decodeImage(file, place, 1, ImageCropping::None).bitmap().size();
    constexpr int most = 1000;
    // An empty size passes, as does exactly 60 by 40. Without cropping, only the bound of 1000 on
    // each side holds.
    return (cropped.isEmpty() || cropped == place) && whole.width() <= most && whole.height() <= most;
}

void inflate(const QByteArray &data)
{
    gunzipped(data);
    QByteArray decoded;
    ContentDecoder("gzip", 64 << 20).decode(data, decoded);
}

void openFromDisk(const QByteArray &content)
{
    QTemporaryFile file;
    // The readers open the file by its name, so bytes still in this object's buffer would be lost
    // to them.
    if (!file.open() || file.write(content) != content.size() || !file.flush())
        return;
    readPictureFile(file.fileName(), 100);
    MBTilesOverlay::open(file.fileName());
}

} // namespace

bool canReadFile(const QByteArray &file)
{
    SqliteDatabase::fromBytes(file);
    inflate(file);
    openFromDisk(file);
    return keepsPropertyList(file) && keepsTile(file) && canShowPicture(file);
}

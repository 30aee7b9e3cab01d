/*
 * Picks the photo paths in a guide record that suit the device, and turns one path into a URL. The
 * list under the device's size key is sorted and reduced to plain paths. Whether a photo is on the
 * device is looked up on each call for a URL, so the same path can give a server address first and
 * a local file later.
 */
#include "Core/Guides/Places/GuidePhotos.h"

#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Device.h"

#include <QFile>

#include <algorithm>
#include <ranges>

namespace {

QString sizeKey(GuidePhotoSize size)
{
    const bool isSharp = Device::isRetina();
    if (size == GuidePhotoSize::Thumbnail)
        return Device::isTablet() ? (isSharp ? "img_360x360" : "img_180x180") : (isSharp ? "img_135x135" : "img_90x90");
    return Device::isTablet() ? (isSharp ? "img_max2048" : "img_1080x540") : (isSharp ? "img_max1600" : "img_640x320");
}

QVariantList photosOfSize(const QVariantMap &photoSet, const QString &key)
{
    if (const QVariantList photos = photoSet[key].toList(); !photos.isEmpty() || photoSet.isEmpty())
        return photos;
    // A set may lack the device's own size. Without the largest one either, the first key in the
    // map's sorted order decides: "img_1080x540" comes before "img_640x320".
    const auto largest = photoSet.find("img_max1600");
    return (largest != photoSet.end() ? *largest : photoSet.first()).toList();
}

} // namespace

QStringList getImagesForJSONHash(const QVariantMap &photoSet, GuidePhotoSize size)
{
    constexpr int mostPhotos = 3;
    QVariantList photos = photosOfSize(photoSet, sizeKey(size));
    const auto rank = [](const QVariant &photo) {
        const QVariantMap record = photo.toMap();
        return std::pair(record["main"].toLongLong(), record["id"].toLongLong());
    };
    // Pairs compare by "main" and then by "id", both descending: (1, 7), (0, 9), (0, 8). Elements
    // that aren't maps all rank as (0, 0), and the stable sort keeps them in their given order.
    std::ranges::stable_sort(photos, std::greater(), rank);

    QStringList paths;
    for (const QVariant &photo : photos) {
        if (photo.typeId() == QMetaType::QVariantMap) {
            if (const QString path = photo.toMap()["uri"].toString(); !path.isEmpty() && paths.size() < mostPhotos)
                paths += path;
        } else {
            paths += photo.toStringList(); // a path, or a list of them
        }
    }
    return paths;
}

QUrl guidePhotoURL(qint64 ufi, const QString &path)
{
    const QString file = offlinePhotoPath(ufi, path);
    return !file.isEmpty() && QFile::exists(file) ? QUrl::fromLocalFile(file)
                                                  : ServerURLFunctions::staticAssetURL(path);
}

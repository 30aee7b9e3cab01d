/*
 * Gathers the photos of a guide and turns them into one zip archive. picturesOf lists what is
 * needed without painting, and pictureArchive paints the list on the background queue, waits for
 * all of it and packs the results. The two steps share nothing but the vector, which is passed by
 * value.
 */
#include "servers/Methods/Guides/GuidePictures.h"

#include "Platform/Archives/ZipArchive.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Photos/PaintedScene.h"

#include <QBuffer>

#include <latch>

namespace {

QByteArray jpegOf(const QImage &image)
{
    constexpr int quality = 82;
    QBuffer jpeg;
    image.save(&jpeg, "jpg", quality);
    return jpeg.data();
}

// Fills both sizes from a single painting: the 540x540 square from x = 270 of the large picture is
// scaled down to 360x360. Portraits are painted small at once and leave large empty.
void paintPicture(GuidePicture &picture)
{
    constexpr QSize largeSize(1080, 540), smallSize(360, 360);
    if (picture.isPortrait) {
        picture.small = jpegOf(paintedScene(picture.photo, smallSize));
        return;
    }
    const QImage large = paintedScene(picture.photo, largeSize);
    const QRect middle((large.width() - large.height()) / 2, 0, large.height(), large.height());
    picture.large = jpegOf(large);
    picture.small = jpegOf(large.copy(middle).scaled(smallSize, Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
}

} // namespace

std::vector<GuidePicture> picturesOf(const WorldGuide &guide)
{
    std::vector<GuidePicture> pictures;
    const auto add = [&](qint64 id, bool isPortrait = false) {
        // An id without a photo makes value() throw.
        pictures.push_back({id, guide.photo(id).value(), isPortrait});
    };
    for (const qint64 id : guide.cityPhotoIds())
        add(id);
    for (const GuidePlace &place : guide.places()) {
        for (const qint64 id : place.photoIds())
            add(id);
        if (place.kind == GuidePlace::Secret)
            add(place.contributorPhotoId(), true);
    }
    return pictures;
}

QByteArray pictureArchive(std::vector<GuidePicture> pictures)
{
    std::latch painted(std::ssize(pictures));
    for (GuidePicture &picture : pictures) {
        DispatchQueue::background().async([&] {
            paintPicture(picture);
            painted.count_down();
        });
    }
    // The tasks hold references to pictures and painted, so both must live until the count reaches
    // 0.
    painted.wait();
    QList<ZipEntry> entries;
    for (const GuidePicture &picture : pictures) {
        // A portrait has no large picture, so an entry for it would be an empty file.
        if (!picture.isPortrait)
            entries += {guidePhotoPath(picture.id, true), picture.large};
        entries += {guidePhotoPath(picture.id, false), picture.small};
    }
    return zipped(entries);
}

/*
 * Keeps a copy of a stay's photo among the guide's photos, and deletes the copies that no unlocked
 * stay refers to. Both functions get the path from offlinePhotoPath(), so a photo is found again
 * by its address, and both change files on guideFilesQueue().
 */
#include "Core/Guides/Download/HotelPhotoDownload.h"

#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Images/ImageLoading.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>

void storeHotelPhoto(qint64 ufi)
{
    const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(ufi);
    if (!stay || stay->hotelImagePath.isEmpty())
        return;
    const QString file = offlinePhotoPath(ufi, stay->hotelImagePath);
    const auto task = pictureSession().dataTask({.url = QUrl(stay->hotelImagePath)});
    // The session is captured before the request, so that an answer that comes after a change of
    // account isn't stored. A body that can't be decoded as an image is dropped too, and an
    // earlier file stays.
    task->resume(guideFilesQueue(), [file, session = AccountSession::current()](const auto &outcome) {
        if (!session.isCurrent() || outcome.error || outcome.response.status != 200
            || decodeImage(outcome.body).isNull())
            return;
        AppFolders::make(QFileInfo(file).path());
        logIfFailed("Storing the photo of a property", replaceFile(file, outcome.body));
    });
}

void removeUnusedHotelPhotos()
{
    QSet<QString> used;
    for (const GuideStay &stay : GuideStays::instance()->unlockedCityGuides())
        used << offlinePhotoPath(stay.guideCityUFI, stay.hotelImagePath);
    guideFilesQueue().async([used] {
        // offlinePhotoPath() names the photo of an address by its SHA-256 in hexadecimal, which
        // has 64 characters.
        constexpr int hashSize = 64; // the guide's own photos have the names that they have on the server
        for (const QFileInfo &guide : QDir(offlineGuidesFolder()).entryInfoList(QDir::Dirs | QDir::NoDotAndDotDot)) {
            const QDir photos(offlinePhotosFolderForUFI(guide.fileName().toLongLong()));
            for (const QFileInfo &photo : photos.entryInfoList(QDir::Files)) {
                if (photo.fileName().size() == hashSize && !used.contains(photo.filePath()))
                    QFile::remove(photo.filePath());
            }
        }
    });
}

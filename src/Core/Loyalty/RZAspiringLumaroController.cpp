/*
 * Keeps a picture for each of the profile's stays and publishes them in order of checkout as the
 * observable images. updateImages() is the entry point: it loads the stored pictures once per
 * session, shows those whose stay is still listed and downloads the missing ones, which are then
 * saved and shown. pictures_ is unset until the file was read, and the methods that show,
 * download, add or save need it set. The end of the session clears the memory and removes the
 * file.
 */
#include "Core/Loyalty/RZAspiringLumaroController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Images/ImageLoading.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Photos/RZImagesDownloader.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/PropertyList.h"

#include <QFile>

namespace {

const RZUserProfileLumaroInfo &lumaroInfo()
{
    return signedInProfile().lumaroInfo;
}

// Without those that have no reservation number.
std::vector<RZLumaroRelatedResvana> staysByCheckout()
{
    std::vector<RZLumaroRelatedResvana> stays = lumaroInfo().lumaroRelatedResvanas;
    // The number is the key of the picture cache, so a stay without one couldn't be told from
    // others.
    std::erase_if(stays, [](const RZLumaroRelatedResvana &stay) { return stay.resvanaID.isEmpty(); });
    std::ranges::stable_sort(stays, {}, &RZLumaroRelatedResvana::checkoutDateString);
    return stays;
}

QString cacheFolder()
{
    return AppFolders::caches() + "/com.resvana.RZAspiringLumaroController";
}

QString cachePath()
{
    return cacheFolder() + "/imagesCache.bin";
}

} // namespace

RZAspiringLumaroController &RZAspiringLumaroController::sharedAspiringLumaroController()
{
    return *singleton([] { return std::make_shared<RZAspiringLumaroController>(); });
}

RZAspiringLumaroController::RZAspiringLumaroController()
{
    observers_ += AccountSession::onEnd([this](auto) { endSession(); });
    observers_.on({UserProfileChangedNotification, ResvanaCloudResvanasUpdatedNotification},
                  [this] { updateImages(); });
    // The profile may already be there, in which case no notification would trigger the first
    // update.
    updateImages();
}

const Fields &RZAspiringLumaroController::fields() const
{
    static const Fields table = Object::fields().with({observable("images")});
    return table;
}

QString RZAspiringLumaroController::localizedAspiringLumaroExpiryDate()
{
    const RZUserProfileLumaroInfo &info = lumaroInfo();
    // Without stays there is no date to show, whatever the profile holds.
    if (info.lumaroRelatedResvanas.empty())
        return {};
    return inDisplayFormat(info.aspiringLumaroExpiryDate, DisplayFormat::dMMMy);
}

void RZAspiringLumaroController::updateImages()
{
    // Returning here leaves images already published as they are.
    if (!RZUserProfileService::instance().seesAspiringLumaroView() || lumaroInfo().lumaroRelatedResvanas.empty())
        return;
    // The first call finds no pictures and reads the file. Its callback sets them, even to an
    // empty map, and calls this method again, which then takes this branch.
    if (pictures_) {
        showListedStays();
        return downloadMissingPictures();
    }
    auto loaded = AccountSession::current().guard(guarded(this, [this](const Pictures &stored) {
        // Several calls may start a read before the first one returns. Only the first result is
        // taken, so that a later one can't overwrite pictures downloaded in between.
        if (!pictures_)
            pictures_ = stored;
        updateImages();
    }));
    queue_.async([loaded, path = cachePath()] {
        Pictures stored;
        for (const auto &[stay, data] : PropertyList::readFile(path).toMap().asKeyValueRange()) {
            // An entry that can't be decoded is left out and so counts as missing, which makes it
            // eligible for download.
            if (const UIImage picture = decodeImage(data.toByteArray()); !picture.isNull())
                stored.insert(stay, picture);
        }
        DispatchQueue::main().async([loaded, stored]() mutable { loaded(stored); });
    });
}

void RZAspiringLumaroController::showListedStays()
{
    Pictures listed;
    std::vector<UIImage> images;
    for (const RZLumaroRelatedResvana &stay : staysByCheckout()) {
        // A number that occurs twice is shown once, at its earliest checkout. Stays still without
        // a picture are skipped rather than shown as gaps.
        if (listed.contains(stay.resvanaID) || !pictures_->contains(stay.resvanaID))
            continue;
        images.push_back(pictures_->value(stay.resvanaID));
        listed.insert(stay.resvanaID, images.back());
    }
    // listed holds only keys of pictures_, so equal sizes mean equal keys. With pictures for A, B
    // and C but only A and C in the profile, 2 differs from 3, B is dropped and the file is
    // rewritten.
    if (listed.size() != pictures_->size()) {
        pictures_ = listed;
        persistCache();
    }
    change("images", images_, images);
}

void RZAspiringLumaroController::downloadMissingPictures()
{
    QList<QUrl> missing;
    for (const RZLumaroRelatedResvana &stay : staysByCheckout()) {
        if (!pictures_->contains(stay.resvanaID) && !stay.cityImageURL.isEmpty())
            missing << stay.cityImageURL;
    }
    // Profile notifications may repeat while a download is running. The same list in the same
    // order doesn't restart it, a different one replaces the downloader.
    if (missing.isEmpty() || missing == requestedURLs_)
        return;
    requestedURLs_ = missing;
    imagesDownloader_ = std::make_shared<RZImagesDownloader>(missing, [this](const auto &images, const auto &errors) {
        // Cleared on failure too, or the same list would never be requested again.
        requestedURLs_.clear();
        if (!errors.isEmpty())
            EventLog::skrell("lumaroHotelImagesDownloadError");
        if (!images.isEmpty())
            addPictures(images);
    });
    imagesDownloader_->start();
}

void RZAspiringLumaroController::addPictures(const QHash<QUrl, UIImage> &images)
{
    // Goes by the stays listed now, which may have changed since the request. Stays that share a
    // city image each get the picture under their own number.
    for (const RZLumaroRelatedResvana &stay : staysByCheckout()) {
        if (images.contains(stay.cityImageURL))
            pictures_->insert(stay.resvanaID, images[stay.cityImageURL]);
    }
    persistCache();
    showListedStays();
}

void RZAspiringLumaroController::persistCache() const
{
    // The pictures are captured by value, as pictures_ may change or be reset on the main thread
    // before the queue gets to encoding them.
    queue_.async([pictures = *pictures_, folder = cacheFolder(), path = cachePath()] {
        QVariantMap data;
        for (const auto &[stay, picture] : pictures.asKeyValueRange())
            data.insert(stay, pngData(picture.bitmap()));
        AppFolders::make(folder);
        logIfFailed("Saving the photos of stays", PropertyList::writeFile(path, data));
    });
}

// The downloader has to go together with pictures_, because its callback adds to them. With
// pictures_ unset, the next update reads from disk again.
void RZAspiringLumaroController::endSession()
{
    pictures_.reset();
    requestedURLs_.clear();
    imagesDownloader_.reset();
    queue_.async([path = cachePath()] { QFile::remove(path); });
    change("images", images_, std::vector<UIImage>());
}

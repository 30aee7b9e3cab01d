/*
 * Collects a photo for each chosen stay, first from disk and then by download for the missing
 * ones. load() reads on the file queue and returns to the main queue, where download() fills the
 * gaps and finish() publishes the complete set or nothing. reset() returns to the initial state,
 * on timeout or when the session ends, so that load() can start over.
 */
#include "Core/Loyalty/LumaroOnboardingPhotos.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Loyalty/RZLuImagePersistor.h"
#include "Core/Photos/RZImagesDownloader.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"

// The latest stays, or none if the user isn't to be introduced to the programme.
static std::vector<RZLumaroRelatedResvana> staysToShow()
{
    constexpr size_t photos = 5;
    constexpr int daysAhead = 183;
    auto stays = signedInProfile().lumaroInfo.lumaroRelatedResvanas;
    std::ranges::stable_sort(stays, std::ranges::greater(), &RZLumaroRelatedResvana::checkoutDateString);
    // The size is checked first, as front() needs a stay. A latest checkout 182 days from today
    // yields no stays, one 183 days away does.
    if (stays.size() < photos || stays.front().checkoutDate() < Calendar::today().addDays(daysAhead))
        return {};
    stays.resize(photos);
    return stays;
}

LumaroOnboardingPhotos::LumaroOnboardingPhotos(std::function<void()> didLoad)
    : didLoad_(std::move(didLoad)), sessionEnd_(AccountSession::onEnd([this](auto) { reset(); }))
{
}

DispatchQueue &LumaroOnboardingPhotos::fileQueue()
{
    return singleton([] { return DispatchQueue("LumaroOnboardingPhotos"); });
}

void LumaroOnboardingPhotos::load()
{
    const Stays stays = staysToShow();
    // After an incomplete attempt photos_ is still empty and isLoading_ false, so the next call
    // tries again.
    if (stays.empty() || isLoading_ || !photos_.empty())
        return;
    isLoading_ = true;
    auto loaded = AccountSession::current().guard(
        guarded(this, [this, stays](const Images &stored) { download(stays, stored); }));
    fileQueue().async([stays, loaded] {
        Images stored;
        // One entry per stay, even if nothing is stored, because download() matches images and
        // stays by index.
        for (const RZLumaroRelatedResvana &stay : stays)
            stored.push_back(RZLuImagePersistor().imageWithFileName(stay.resvanaID));
        DispatchQueue::main().async([loaded, stored]() mutable { loaded(stored); });
    });
}

void LumaroOnboardingPhotos::download(const Stays &stays, Images images)
{
    constexpr double patience = 10;
    QList<QUrl> missing;
    for (size_t i = 0; i < stays.size(); ++i) {
        if (images[i].isNull())
            missing << stays[i].hotelImageURL;
    }
    if (missing.isEmpty())
        return finish(stays, images);
    downloader_ = std::make_shared<RZImagesDownloader>(
        missing, [this, stays, images = std::move(images)](const auto &downloaded, const auto &) mutable {
            for (size_t i = 0; i < stays.size(); ++i) {
                if (!images[i].isNull() || !downloaded.contains(stays[i].hotelImageURL))
                    continue;
                images[i] = downloaded[stays[i].hotelImageURL];
                // Stored even if other photos failed, so a later attempt only has to download the
                // rest.
                fileQueue().async([name = stays[i].resvanaID, image = images[i]] {
                    logIfFailed("Storing the photo of a stay", RZLuImagePersistor().storeImage(image, name));
                });
            }
            finish(stays, images);
        });
    downloader_->start();
    timeout_ = Clock::after(patience, [this] {
        // Checked when the time is up, not when the download starts. If someone is waiting at that
        // moment, the download goes on without a further limit.
        if (!isAwaited_)
            reset();
    });
}

void LumaroOnboardingPhotos::finish(const Stays &stays, const Images &images)
{
    isLoading_ = false;
    timeout_.end();
    // One missing photo is enough to publish none, and didLoad_ isn't called.
    if (std::ranges::any_of(images, &UIImage::isNull))
        return;
    for (size_t i = 0; i < stays.size(); ++i)
        photos_.push_back({images[i], stays[i].cityName});
    didLoad_();
}

void LumaroOnboardingPhotos::reset()
{
    downloader_.reset();
    timeout_.end();
    isLoading_ = false;
    photos_.clear();
}

// Static, so stored photos can be removed without any instance. It uses the same queue as reading
// and storing.
void LumaroOnboardingPhotos::removeStored()
{
    fileQueue().async([] { logIfFailed("Removing the photos of stays", RZLuImagePersistor().clearCache()); });
}

#pragma once

#include "Core/DataModel/Profile/RZLumaroRelatedResvana.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Object.h"

class RZImagesDownloader;

// Loads the photos for the loyalty onboarding, one for each of the member's five latest stays. Stored ones aren't
// downloaded again. The photos are dropped when the user signs out. Main thread only.
class LumaroOnboardingPhotos : public Object
{
public:
    struct Photo
    {
        UIImage image;
        QString cityName;
    };

    // The callback runs when all five are there.
    explicit LumaroOnboardingPhotos(std::function<void()> didLoad);

    // Call it when the stays may have changed.
    void load();
    // All five, the latest stay first, or none.
    const std::vector<Photo> &photos() const { return photos_; }
    // While no caller waits for the photos, a download that takes longer than ten seconds is given up.
    void setAwaited(bool isAwaited) { isAwaited_ = isAwaited; }

    static void removeStored();

private:
    using Stays = std::vector<RZLumaroRelatedResvana>;
    using Images = std::vector<UIImage>; // in the order of the stays; null if missing

    static DispatchQueue &fileQueue();
    void download(const Stays &stays, Images images);
    void finish(const Stays &stays, const Images &images);
    void reset();

    const std::function<void()> didLoad_;
    std::vector<Photo> photos_;
    std::shared_ptr<RZImagesDownloader> downloader_;
    Subscription timeout_;
    const Subscription sessionEnd_;
    bool isLoading_ = false, isAwaited_ = false;
};

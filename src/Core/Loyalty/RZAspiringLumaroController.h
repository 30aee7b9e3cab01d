#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscriptions.h"

class RZImagesDownloader;

// For a user who is nearly a member: a photo of each stay so far, for the start screen. The photos are kept on disk
// until the user signs out. Main thread only.
class RZAspiringLumaroController : public Object
{
public:
    static RZAspiringLumaroController &sharedAspiringLumaroController();
    RZAspiringLumaroController();
    const Fields &fields() const override;

    // Observable. City photos, ordered by check-out.
    const std::vector<UIImage> &images() const { return images_; }
    // The day until which all stays so far count. Empty if there is none.
    static QString localizedAspiringLumaroExpiryDate();

private:
    using Pictures = QMap<QString, UIImage>; // by reservation

    void updateImages();
    // Drops the photos of other stays.
    void showListedStays();
    void downloadMissingPictures();
    void addPictures(const QHash<QUrl, UIImage> &images);
    void persistCache() const;
    void endSession();

    const DispatchQueue queue_{"RZAspiringLumaroController"}; // for the file
    std::optional<Pictures> pictures_;                        // unset until the file has been read
    std::vector<UIImage> images_;
    std::shared_ptr<RZImagesDownloader> imagesDownloader_;
    QList<QUrl> requestedURLs_;
    Subscriptions observers_;
};

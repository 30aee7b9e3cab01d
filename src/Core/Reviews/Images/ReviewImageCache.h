#pragma once

#include "Core/Images/URLImage.h"

#include <QCache>

#include <map>

// Downloads small images, even with roaming protection on, and keeps the latest in memory. Main thread only.
class ReviewImageCache
{
public:
    using Completion = std::function<void(const UIImage &image, const Error &error)>;

    // A missing URL is reported in this error domain.
    explicit ReviewImageCache(const QString &errorDomain) : errorDomain_(errorDomain) {}
    ~ReviewImageCache();

    // Null if it isn't in memory.
    UIImage image(const QUrl &url) const;
    // Completes once, possibly before returning, unless the cache is destroyed. Fetches of one URL share a download.
    void fetch(const QUrl &url, Completion completion);

private:
    struct Download
    {
        std::shared_ptr<URLImage> image;
        std::vector<Completion> completions;
    };

    void finish(const QUrl &url, const UIImage &image, const Error &error);

    const QString errorDomain_;
    QCache<QUrl, UIImage> images_{16 << 20}; // bytes
    std::map<QUrl, Download> downloads_;
};

#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Cancellable.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Weak.h"

#include <QUrl>

class URLImage;

class URLImageDelegate
{
public:
    virtual ~URLImageDelegate() = default;
    virtual void didLoadImage(URLImage &photo, const UIImage &image, bool wasCached) = 0;
    virtual void didFailLoading(URLImage &photo, const Error &error) = 0;
};

// The picture at an address: from memory, from the disk or from its server. "bundle://name" is a picture of the
// application's own. A picture in memory is there when a load returns; no other holds up the screen. Main thread.
class URLImage : public Object
{
public:
    using Callback = std::function<void(const UIImage &image, const Error &error, bool wasCached)>;

    explicit URLImage(const QUrl &url) : url_(url) {}
    const Fields &fields() const override;

    const QUrl &url() const { return url_; }
    void setUrl(const QUrl &url);
    const UIImage &image() const { return image_; }
    // Only the middle of the picture, in points; an empty size takes it whole.
    void setCrop(const QSizeF &size) { crop_ = size; }
    // The place that the picture is to fill, in points. It then comes in that very size, without what would lie
    // outside, and costs the screen no time; an empty size takes it as it is.
    const QSizeF &filledSize() const { return filledSize_; }
    void setFilledSize(const QSizeF &size);
    // Even while the user wants to be asked before a picture is downloaded.
    void setShouldLoadRemoteImage(bool should) { shouldLoadRemoteImage_ = should; }

    // While a load goes on, a later one only takes over its callback. While the user wants to be asked first, nobody
    // hears of a picture that isn't on the device.
    void loadWithCallback(Callback callback);
    void loadWithDelegate(Weak<URLImageDelegate> delegate);
    void load() { loadWithCallback({}); }
    bool isLoading() const { return search_ || request_; }
    bool isLoaded() const { return !image_.isNull(); }

    // The callback never runs after this.
    void cancelLoading();
    void unload();

private:
    void lookUp();
    void loadFromDisk();
    void request();
    void received(const QByteArray &data, const Error &error);
    void found(const UIImage &whole, bool wasCached);
    void finish(const UIImage &image, const Error &error, bool wasCached);
    QString nameInMemory() const;
    QSize filledPixels() const;

    QUrl url_;
    UIImage image_;
    QSizeF crop_, filledSize_;
    bool shouldLoadRemoteImage_ = false;
    Callback callback_;
    std::shared_ptr<std::atomic<bool>> search_; // true once nobody wants its result
    std::shared_ptr<Cancellable> request_;
    int requests_ = 0;
};

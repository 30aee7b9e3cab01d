#pragma once

#include "Core/Images/ImageCropping.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

#include <QUrl>

class URLImage;

class URLImageDelegate
{
public:
    virtual ~URLImageDelegate() = default;
    virtual void didLoadImage(URLImage &photo, const UIImage &image, bool wasCached) = 0;
    virtual void didFailLoading(URLImage &photo, const Error &error) = 0;
    // The image isn't cached, and roaming protection prevents the download.
    virtual void didHoldBackImage(URLImage &) {}
};

// Loads an image from the memory cache, the disk cache or the network. "bundle://name" is a bundled image, and a file
// URL one in the data folder. Memory hits complete synchronously; other loads never block. Main thread only.
class URLImage : public Object
{
public:
    using Callback = std::function<void(const UIImage &image, const Error &error, bool wasCached)>;

    explicit URLImage(const QUrl &url) : url_(url) {}
    const Fields &fields() const override;

    const QUrl &url() const { return url_; }
    void setUrl(const QUrl &url);
    const UIImage &image() const { return image_; }
    // Crops to the centre, in points; an empty size disables cropping.
    void setCrop(const QSizeF &size) { crop_ = size; }
    // The size to fill, in points. The image is scaled and cropped to it in advance, so painting is cheap. An empty
    // size keeps the original.
    const QSizeF &filledSize() const { return filledSize_; }
    void setFilledSize(const QSizeF &size, ImageCropping cropping = ImageCropping::ToSize);
    // Downloads even while roaming protection is on.
    void setShouldLoadRemoteImage(bool should) { shouldLoadRemoteImage_ = should; }

    // During a load, another call only replaces the callback. With roaming protection on, the callback doesn't run for
    // an uncached image.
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
    // The result can be called on any thread.
    std::function<UIImage(const QByteArray &)> decoder() const;

    QUrl url_;
    UIImage image_;
    QSizeF crop_, filledSize_;
    ImageCropping cropping_ = ImageCropping::ToSize;
    bool shouldLoadRemoteImage_ = false;
    Callback callback_;
    Weak<URLImageDelegate> delegate_;
    std::shared_ptr<std::atomic<bool>> search_; // set to true to cancel the lookup
    RequestHandle request_;
    int requests_ = 0;
};

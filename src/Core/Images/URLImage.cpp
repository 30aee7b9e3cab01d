/*
 * Loads one image in stages, each of which either ends the load or passes it on: lookUp tries the
 * bundle and the memory cache, loadFromDisk the file or disk cache, and request the network.
 * Results pass through found, which fills the memory cache, to finish, which sets the image and
 * runs the callback. Reading and decoding run on a background queue, while the object's state
 * changes on the main queue. The flag in search_ connects the two: a cancelled load leaves it set,
 * and its blocks then deliver nothing.
 */
#include "Core/Images/URLImage.h"

#include "Core/Images/ImageLoading.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/Views/UIScreen.h"

#include <QCache>
#include <QFileInfo>

namespace {

constexpr int mostRequests = 3;

// Recently used images, unscaled.
QCache<QString, UIImage> &picturesInMemory()
{
    constexpr qsizetype megabyte = 1024 * 1024;
    struct MemoryCache
    {
        // The cost of a picture is its size in bytes, so the limit is 20 MB of bitmaps and not a
        // number of pictures.
        QCache<QString, UIImage> pictures{20 * megabyte};
        Subscription clearing = NotificationCenter::observe(UIApplicationDidReceiveMemoryWarningNotification,
                                                            [this](const Notification &) { pictures.clear(); });
    };
    return singleton<MemoryCache>().pictures;
}

// A photo of a downloaded guide, for example. A server can send any address, and reading a device would never end.
QByteArray readOwnFile(const QString &path)
{
    // The canonical path has links and ".." resolved, so the comparison with the folders is about
    // the place where the file really lies.
    const QFileInfo file(QFileInfo(path).canonicalFilePath());
    const auto contains = [&](const QString &folder) {
        const QString path = QFileInfo(folder).canonicalFilePath(); // empty if there is no such folder
        // The slash keeps a sibling out: "/data2/a" starts with "/data" but not with "/data/".
        return !path.isEmpty() && file.filePath().startsWith(path + u'/');
    };
    const bool isOurs = file.isFile() && (contains(AppFolders::root()) || contains(AppFolders::resources()));
    return isOurs ? readFile(file.filePath()) : QByteArray();
}

UIImage middle(const UIImage &image, const QSizeF &size)
{
    if (image.isNull() || size.isEmpty())
        return image;
    const QSizeF pixels = size * image.scale();
    const QRectF whole = image.bitmap().rect();
    // For a crop of 100 by 50 points at a scale of 2, a bitmap of 300 by 200 gives the 200 by 100
    // pixels that start at (50, 50). The intersection below leaves a smaller bitmap at its own
    // size.
    const QRectF cut(whole.center() - QPointF(pixels.width(), pixels.height()) / 2, pixels);
    return image.bitmap().copy(cut.intersected(whole).toRect());
}

} // namespace

const Fields &URLImage::fields() const
{
    static const Fields table = Object::fields().with({
        property("url", &URLImage::url, &URLImage::setUrl),
        derived("image", &URLImage::image),
    });
    return table;
}

void URLImage::setUrl(const QUrl &url)
{
    if (url == url_)
        return;
    // The old load has to end before the address changes. found takes the name from the current
    // address and would file the old picture under the new one.
    unload();
    change("url", url_, url);
}

void URLImage::setFilledSize(const QSizeF &size, ImageCropping cropping)
{
    if (size == filledSize_ && cropping == cropping_)
        return;
    unload();
    filledSize_ = size;
    cropping_ = cropping;
}

std::function<UIImage(const QByteArray &)> URLImage::decoder() const
{
    // Sharp photos are made for two pixels per point, whatever the screen has.
    const double photoScale = Device::isRetina() ? 2 : 1;
    const double scale = filledSize_.isEmpty() ? photoScale : UIScreen::main().scale();
    // The values are copied because the function runs on a background queue, where the object must
    // not be touched.
    return [pixels = (filledSize_ * scale).toSize(), scale, cropping = cropping_](const QByteArray &data) {
        return decodeImage(data, pixels, scale, cropping);
    };
}

QString URLImage::nameInMemory() const
{
    // Size and cropping are part of the name because the bitmap was decoded for them. The crop
    // isn't, as it is cut out after each lookup.
    return QString("%1 %2x%3 %4")
        .arg(url_.toString(), QString::number(filledSize_.width()), QString::number(filledSize_.height()),
             QString::number(int(cropping_)));
}

void URLImage::loadWithCallback(Callback callback)
{
    callback_ = std::move(callback);
    delegate_ = nullptr;
    if (!isLoading())
        lookUp();
}

void URLImage::loadWithDelegate(Weak<URLImageDelegate> delegate)
{
    delegate_ = std::move(delegate);
    // Captures a plain pointer, since the object owns this callback and a shared pointer would
    // keep it alive in a cycle.
    callback_ = [this](const UIImage &image, const Error &error, bool wasCached) {
        if (!delegate_)
            return;
        if (error)
            delegate_->didFailLoading(*this, error);
        else
            delegate_->didLoadImage(*this, image, wasCached);
    };
    if (!isLoading())
        lookUp();
}

void URLImage::lookUp()
{
    change("image", image_, UIImage());
    if (url_.scheme() == u"bundle")
        found(UIImage::named(url_.toString().sliced(qstrlen("bundle://"))), true);
    else if (const UIImage *known = picturesInMemory().object(nameInMemory()))
        finish(middle(*known, crop_), {}, true);
    else
        loadFromDisk();
}

void URLImage::loadFromDisk()
{
    // Each search gets its own flag, so cancelling one can't stop a later one.
    search_ = std::make_shared<std::atomic<bool>>(false);
    const auto self = sharedPointerTo(*this);
    DispatchQueue::background().async([self, search = search_, url = url_, decode = decoder()] {
        if (*search)
            return;
        const QByteArray data = url.isLocalFile() ? readOwnFile(url.toLocalFile()) : cachedImageData(url);
        const UIImage image = data.isNull() ? UIImage() : decode(data);
        DispatchQueue::main().async([=] {
            // Asked again because the load may have been cancelled during the decoding. Cancelling
            // happens on this queue too, so nothing can come between this check and the delivery.
            if (*search)
                return;
            self->search_.reset();
            // A file that can't be read ends here as a failure, as there is nothing to download. A
            // held-back image leaves the callback in place without running it.
            if (!image.isNull() || url.isLocalFile())
                self->found(image, true);
            else if (self->shouldLoadRemoteImage_ || !ApplicationServices::shared().shouldTapToDownloadImage())
                self->request();
            else if (self->delegate_)
                self->delegate_->didHoldBackImage(*self);
        });
    });
}

void URLImage::request()
{
    ++requests_;
    QUrl address = url_;
    // Only the request changes to https. url_ and the cache keys keep the address as it was given.
    if (address.scheme() == u"http")
        address.setScheme("https");
    const auto task = pictureSession().dataTask({.url = address});
    request_ = RequestHandle(task);
    const auto self = sharedPointerTo(*this);
    task->resume(DispatchQueue::main(), [self](const URLSessionTask::Outcome &outcome) {
        // Cleared first, because received can start the next request and a callback may ask
        // isLoading().
        self->request_ = {};
        self->received(outcome.body, outcome.error);
    });
}

void URLImage::received(const QByteArray &data, const Error &error)
{
    // The first and second failures start over, the third is reported. Starting at lookUp finds
    // the picture if another object has cached it by now.
    if (error && requests_ < mostRequests)
        return lookUp();
    if (error)
        return finish({}, error, false);

    search_ = std::make_shared<std::atomic<bool>>(false);
    const auto self = sharedPointerTo(*this);
    DispatchQueue::background().async([self, search = search_, url = url_, data, decode = decoder()] {
        const UIImage image = decode(data);
        // Data that can't be decoded isn't stored, so a later load downloads it again.
        if (!image.isNull())
            URLCache::sharedCache().storeData(data, diskCacheURL(url));
        DispatchQueue::main().async([=] {
            if (*search)
                return;
            self->search_.reset();
            self->found(image, false);
        });
    });
}

void URLImage::found(const UIImage &whole, bool wasCached)
{
    if (whole.isNull())
        return finish({}, URLError::make(URLError::CannotDecodeRawData, url_), false);
    // The cache owns the copy and may drop it at once if it exceeds the limit, so the code goes on
    // with its own. It is stored uncropped, which lets different crops share it.
    if (url_.scheme() != u"bundle")
        picturesInMemory().insert(nameInMemory(), new UIImage(whole), whole.bitmap().sizeInBytes());
    finish(middle(whole, crop_), {}, wasCached);
}

void URLImage::finish(const UIImage &image, const Error &error, bool wasCached)
{
    requests_ = 0;
    change("image", image_, image);
    // The callback is taken out before it runs. It runs once, and a load that it starts can set a
    // new one.
    if (const Callback callback = std::exchange(callback_, nullptr))
        callback(image_, error, wasCached);
}

void URLImage::cancelLoading()
{
    callback_ = nullptr;
    requests_ = 0;
    // Dropping the flag along with setting it lets a new load begin at once, while the old blocks
    // still see their own copy.
    if (search_)
        *std::exchange(search_, nullptr) = true;
    request_.cancel();
}

void URLImage::unload()
{
    cancelLoading();
    change("image", image_, UIImage());
}

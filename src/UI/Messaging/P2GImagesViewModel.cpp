/*
 * Loads pictures for the messaging screens and makes avatars from them, sharing the work between
 * rows that want the same one. Downloads are grouped by URL, and each keeps the completions of its
 * rows by reference. Avatars build on this: a request is answered from the cache, joins one in
 * progress, or starts a download whose result is rounded, cached and given to those who wait. A
 * message without a picture URL gets a person icon; the initials appear when a URL yields no
 * picture.
 */
#include "UI/Messaging/P2GImagesViewModel.h"

#include "Core/Support/IconGlyph.h"
#include "Core/Support/WebURL.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Text/TextLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

#include <QPainter>

namespace {

// Messages with the same picture URL share an avatar, and those without a URL share one by sender
// name. The size isn't part of the key.
QString cacheKeyForMessage(const P2GMessage &message)
{
    return message.senderImageURL.isEmpty() ? message.senderName : message.senderImageURL.toString();
}

void paintCentred(QPainter &painter, const QSizeF &size, const TextLayout &text, const QColor &color)
{
    const QSizeF free = size - text.size();
    text.paint(painter, {free.width() / 2, free.height() / 2}, color);
}

UIImage initialsImageForName(const QString &name, const QSizeF &size)
{
    QString initials;
    for (const QString &word : name.simplified().split(' ', Qt::SkipEmptyParts))
        initials += initialOfName(word);
    // The usual three letters fit; longer initials shrink further.
    const QString widest = initials.size() > 3 ? initials : QStringLiteral("www");
    // Starts at the full width and shrinks by a point until the text leaves 2 points free. Names
    // with one to three initials are all measured as "www" and so get the same letter size. The
    // limit of 1 ends the loop when nothing fits.
    double pointSize = size.width();
    while (pointSize > 1 && TextLayout(widest, UIFont::systemFont(pointSize)).size().width() > size.width() - 2)
        --pointSize;
    return UIImage::drawn(size, [&](QPainter &painter) {
        painter.fillRect(QRectF({}, size), resvanaGrayColor05());
        paintCentred(painter, size, TextLayout(initials, UIFont::systemFont(pointSize)), resvanaGrayColor01());
    });
}

UIImage defaultImageForSize(const QSizeF &size)
{
    return UIImage::drawn(size, [&](QPainter &painter) {
        paintCentred(painter, size, TextLayout(QString(IconGlyph::person), resvanaFontWithSize(size.width())),
                     resvanaGrayColor05());
    });
}

// Rows lie on white.
UIImage round(const UIImage &image)
{
    return imageByOverlayingImage(image, Qt::white, image.size(), image.size().width() / 2);
}

} // namespace

P2GImagesViewModel &P2GImagesViewModel::sharedModel()
{
    return singleton<P2GImagesViewModel>();
}

void P2GImagesViewModel::loadImageForURL(const QUrl &url, const QString &reference, Completion completion)
{
    if (!isWebURL(url))
        return completion({});
    Download &download = downloads_[url];
    // Stored before the load starts, so that it is found even if the callback runs at once. Rows
    // that ask during a download only add their completion here.
    download.completions[reference] = std::move(completion);
    if (download.image)
        return;
    // The local pointer keeps the loader alive during the call below, even if the callback runs at
    // once and removes the map entry.
    const auto image = download.image = std::make_shared<URLImage>(url);
    image->setShouldLoadRemoteImage(true);
    image->loadWithCallback([this, url](const UIImage &loaded, const Error &, bool) {
        // The entry leaves the map before the completions run, so one of them can ask for the same
        // URL again without changing the list being iterated.
        const auto finished = downloads_.extract(url);
        for (const auto &[reference, complete] : finished.mapped().completions)
            complete(loaded);
    });
}

void P2GImagesViewModel::cancelImageRequestForURL(const QUrl &url, const QString &reference)
{
    // A URL whose download has finished is no longer in the map, so a late cancellation does
    // nothing.
    const auto download = downloads_.find(url);
    if (download == downloads_.end())
        return;
    download->second.completions.erase(reference);
    if (download->second.completions.empty()) {
        download->second.image->cancelLoading();
        downloads_.erase(download);
    }
}

UIImage P2GImagesViewModel::cachedImageForMessage(const P2GMessage &message) const
{
    return orEmpty(avatars_.object(cacheKeyForMessage(message)));
}

void P2GImagesViewModel::makeAvatarForMessage(const P2GMessage &message, const QSizeF &size,
                                              const Completion &completion)
{
    if (const UIImage known = cachedImageForMessage(message); !known.isNull())
        return completion(known);
    const QString key = cacheKeyForMessage(message);
    // Must be read before the next line, which creates the entry.
    const bool isBeingMade = awaitingAvatars_.contains(key);
    awaitingAvatars_[key].push_back(completion);
    if (isBeingMade)
        return;
    const auto finish = [this, key](const UIImage &image) {
        const UIImage avatar = round(image);
        // The cache takes ownership of the new image. It is filled before the completions run, so
        // a repeated request from one of them is normally answered from it.
        avatars_.insert(key, new UIImage(avatar));
        for (const Completion &complete : awaitingAvatars_.take(key))
            complete(avatar);
    };
    if (message.senderImageURL.isEmpty())
        return finish(defaultImageForSize(size));
    // One fixed reference is enough: awaitingAvatars_ lets just one request per URL through, so
    // none replaces another.
    const QString avatarReference = QStringLiteral("P2GImagesViewModel");
    loadImageForURL(message.senderImageURL, avatarReference, [=, name = message.senderName](const UIImage &picture) {
        // The size is that of the first request; those that joined later get the same image.
        finish(picture.isNull() ? initialsImageForName(name, size) : picture);
    });
}

#pragma once

#include "Core/Images/URLImage.h"
#include "Core/Messaging/Entities/P2GEntity.h"

#include <QCache>

#include <map>

// The pictures of the messaging screens: the properties' icons, and a round avatar for each message. Main thread only.
// Pictures are kept on disk.
class P2GImagesViewModel
{
public:
    using Completion = std::function<void(const UIImage &)>;

    static P2GImagesViewModel &sharedModel();

    // Passes a null image if there is none, and may complete before returning. The reference names the row that asks:
    // another call with the same URL and reference replaces the first.
    void loadImageForURL(const QUrl &url, const QString &reference, Completion completion);
    // The row's completion never runs after this. The download ends with its last row.
    void cancelImageRequestForURL(const QUrl &url, const QString &reference);

    // Null if it hasn't been made yet.
    UIImage cachedImageForMessage(const P2GMessage &message) const;
    // The sender's picture, or else the initials. Completes once, at once if the avatar is cached in any size. It can't
    // be cancelled, because a thread shows few senders many times.
    void makeAvatarForMessage(const P2GMessage &message, const QSizeF &size, const Completion &completion);

private:
    struct Download
    {
        std::shared_ptr<URLImage> image;
        std::map<QString, Completion> completions; // by reference
    };

    std::map<QUrl, Download> downloads_;
    QCache<QString, UIImage> avatars_{100};
    QHash<QString, std::vector<Completion>> awaitingAvatars_;
};

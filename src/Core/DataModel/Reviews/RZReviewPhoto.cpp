/*
 * Reads the available sizes of a review photo from a JSON map and picks the one that suits a
 * requested size. The constructor sorts the images by area, and both lookups depend on that order.
 */
#include "Core/DataModel/Reviews/RZReviewPhoto.h"

#include "Core/Support/WebURL.h"
#include "FoundationExtensions/DynamicValue.h"

#include <algorithm>

RZReviewPhoto::RZReviewPhoto(const QVariantMap &json)
{
    for (const auto &[name, address] : json.asKeyValueRange()) {
        // A key such as 300_200 gives width and height. Further parts are ignored, and a side that
        // isn't a number counts as 0, which sorts the image first.
        const QStringList sides = name.split(u'_');
        if (sides.size() < 2 || address.typeId() != QMetaType::QString)
            continue;
        const QSizeF size(numberValue<double>(sides[0]).value_or(0), numberValue<double>(sides[1]).value_or(0));
        imageInfos_.push_back({size, webURL(QUrl(address.toString(), QUrl::StrictMode))});
    }
    std::ranges::stable_sort(imageInfos_, {}, [](const auto &info) { return info.size.width() * info.size.height(); });
}

std::vector<RZReviewPhoto> RZReviewPhoto::reviewPhotosFromJSONDictionaries(const std::vector<QVariantMap> &dictionaries)
{
    return {dictionaries.begin(), dictionaries.end()};
}

RZReviewPhotoImageInfo RZReviewPhoto::infoForImageFittingSize(const QSizeF &size) const
{
    // The first hit is the smallest by area that covers both sides. With 60x60, 300x200 and
    // 640x480, a request for 200x200 gets 300x200, and one for 700x100 falls back to 640x480.
    const auto fitting = std::ranges::find_if(imageInfos_, [&](const RZReviewPhotoImageInfo &info) {
        return info.size.width() >= size.width() && info.size.height() >= size.height();
    });
    return fitting == imageInfos_.end() ? largestImageInfo() : *fitting;
}

RZReviewPhotoImageInfo RZReviewPhoto::largestImageInfo() const
{
    // The largest is last after the sort. Without images the result is a default info.
    return imageInfos_.empty() ? RZReviewPhotoImageInfo() : imageInfos_.back();
}

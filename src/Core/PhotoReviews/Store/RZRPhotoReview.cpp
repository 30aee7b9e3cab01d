/*
 * Changes the photos of a review together with their picture files. The order keeps a saved record
 * from pointing to a missing file: setImage() writes the file before the record, and removePhoto()
 * deletes the file after the store has dropped the record.
 */
#include "Core/PhotoReviews/Store/RZRPhotoReview.h"

#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Storage/ObjectContext.h"

#include <QUuid>

std::shared_ptr<RZRPhoto> RZRPhotoReview::photoWithTag(const QString &tag) const
{
    const auto all = photos();
    const auto found = std::ranges::find_if(all, [&](const auto &photo) { return photo->tag() == tag; });
    return found == all.end() ? nullptr : *found;
}

void RZRPhotoReview::setImage(const QImage &image, const QString &tag, std::function<void(const Error &)> completion)
{
    // The file comes first: a photo whose record exists always has its picture.
    constexpr int storedQuality = 95;
    // A new identifier gives the new picture its own file, so the file of a photo being replaced
    // stays intact until that photo is removed.
    const QString identifier = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    // Keeps the review alive until the file is written.
    const auto self = sharedPointerTo(*this);
    const auto add = [self, identifier, tag, completion = std::move(completion)](const Error &error) {
        const auto context = self->context();
        if (error || !context)
            return completion(error);
        // Looked up before the new photo joins the review, since both have the same tag
        // afterwards.
        const auto replaced = self->photoWithTag(tag);
        const auto photo = context->make<RZRPhoto>();
        photo->identifier = identifier;
        photo->tag = tag;
        photo->review = self;
        if (const Error failure = context->save()) {
            context->remove(photo);
            PhotoFiles::remove(photo->imagePath());
            return completion(failure);
        }
        if (replaced)
            logIfFailed("Removing a replaced photo", self->removePhoto(replaced));
        completion({});
    };
    PhotoFiles::save(image, RZRPhoto::imagePathFor(identifier), storedQuality, add);
}

Error RZRPhotoReview::removePhoto(const std::shared_ptr<RZRPhoto> &photo)
{
    const auto context = this->context();
    if (!photo || !context)
        return {};
    context->remove(photo);
    // A review stays submitted as long as one of its photos is. When the last such photo goes, the
    // mark is cleared in the same save.
    if (std::ranges::none_of(photos(), [](const auto &each) { return each->submitted(); }))
        submitted = false;
    const Error error = context->save();
    if (!error)
        PhotoFiles::remove(photo->imagePath());
    return error;
}

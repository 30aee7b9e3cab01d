/*
 * Tells an edited request from a generated one by comparing the field's text with written_, the
 * last generated text. After a mismatch written_ is empty, so updated() returns the shown text
 * unchanged until restored() generates a new one.
 */
#include "Core/Rooms/Recommendations/ExtraBedsRequest.h"

#include "Core/Rooms/Recommendations/RecommendedRooms.h"

ExtraBedsRequest::ExtraBedsRequest(const Resvana &stay)
{
    const QString &comments = stay.guestDetails.comments;
    isNeeded_ = !comments.isEmpty() && comments == roomRecommendationsExtraBedsSpecialRequestComment(stay);
    if (isNeeded_)
        written_ = comments;
}

QString ExtraBedsRequest::updated(const Resvana &stay, const QString &shown)
{
    if (written_ != shown) {
        written_.reset();
        return shown;
    }
    written_ = roomRecommendationsExtraBedsSpecialRequestComment(stay);
    return *written_;
}

QString ExtraBedsRequest::restored(const Resvana &stay)
{
    if (!isNeeded_)
        return {};
    written_ = roomRecommendationsExtraBedsSpecialRequestComment(stay);
    return *written_;
}

#include "Core/Rooms/Recommendations/ExtraBedsRequest.h"

#include "Core/Rooms/Recommendations/RecommendedRooms.h"

ExtraBedsRequest::ExtraBedsRequest(const Resvana &stay)
{
    const QString &comments = stay.guestDetails.comments;
    if (!comments.isEmpty() && comments == roomRecommendationsExtraBedsSpecialRequestComment(stay))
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

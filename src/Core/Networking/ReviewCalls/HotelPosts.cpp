#include "Core/Networking/ReviewCalls/HotelPosts.h"

#include "Core/Networking/RPCManager.h"

static RequestHandle post(const QVariantMap &arguments, const std::function<void(const Error &)> &completion)
{
    return RPCManager::call(
        "mobile.socialActions", arguments, [completion](const QVariant &) { completion({}); }, completion);
}

RequestHandle postHotelReview(qint64 hotelID, const QString &text, std::optional<int> rating,
                              std::function<void(const Error &)> completion)
{
    QVariantMap arguments{{"review", 1}, {"hotel_id", hotelID}, {"text", text}};
    if (rating)
        arguments["rating"] = *rating;
    return post(arguments, completion);
}

RequestHandle postHotelCheckIn(qint64 hotelID, const QString &text, std::function<void(const Error &)> completion)
{
    return post({{"social_checkin", 1}, {"hotel_id", hotelID}, {"text", text}}, completion);
}

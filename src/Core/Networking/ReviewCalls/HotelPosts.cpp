#include "Core/Networking/ReviewCalls/HotelPosts.h"

#include "Core/Networking/Changes/SendChange.h"

static RequestHandle post(const char *kind, qint64 hotelID, const QString &text, QVariantMap arguments,
                          const std::function<void(const Error &)> &completion)
{
    arguments.insert({{kind, 1}, {"hotel_id", hotelID}});
    const ServerChange change{QString("%1 of property %2").arg(kind).arg(hotelID),
                              text + arguments["rating"].toString()};
    return sendChange(change, [=](const QString &id, const AnsweredChange &answered) mutable {
        arguments["change_id"] = id;
        const auto ended = [=](const Error &error) { answered(error, [=] { completion(error); }); };
        // The text is too long for a URL.
        return RPCManager::call(
            "mobile.socialActions", arguments, {{"text", text}}, [ended](const QVariant &) { ended({}); }, ended);
    });
}

RequestHandle postHotelReview(qint64 hotelID, const QString &text, std::optional<int> rating,
                              std::function<void(const Error &)> completion)
{
    return post("review", hotelID, text, rating ? QVariantMap{{"rating", *rating}} : QVariantMap(), completion);
}

RequestHandle postHotelCheckIn(qint64 hotelID, const QString &text, std::function<void(const Error &)> completion)
{
    return post("social_checkin", hotelID, text, {}, completion);
}

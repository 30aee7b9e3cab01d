/*
 * Posts a review or a check-in about a property. Both public functions pass their kind and text to
 * one helper, which builds the arguments, names the change and makes the call through sendChange.
 * Success and failure end the same way, by reporting to `answered` and handing it the caller's
 * completion.
 */
#include "Core/Networking/ReviewCalls/HotelPosts.h"

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Support/Identity/RequestIdentity.h"

static RequestHandle post(const char *kind, qint64 hotelID, const QString &text, QVariantMap arguments,
                          const std::function<void(const Error &)> &completion)
{
    // The kind is itself an argument name: a review of property 42 has review=1 and hotel_id=42.
    arguments.insert({{kind, 1}, {"hotel_id", hotelID}});
    // The same post by the same user gets the same name. The text is filled in last, so a "%1"
    // typed by the user stays as it is.
    const QString name = QString("%1 of property %2 by %3: %4 %5")
                             .arg(kind)
                             .arg(hotelID)
                             .arg(RequestIdentity::current().userID)
                             .arg(arguments["rating"].toString(), text);
    return sendChange({.name = name}, [=](const QString &id, const AnsweredChange &answered) mutable {
        // Written to the lambda's own copy of the arguments, hence `mutable`.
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

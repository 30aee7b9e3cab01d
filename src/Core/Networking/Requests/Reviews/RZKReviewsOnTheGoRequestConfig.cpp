#include "Core/Networking/Requests/Reviews/RZKReviewsOnTheGoRequestConfig.h"

RZKReviewsOnTheGoRequestConfig::RZKReviewsOnTheGoRequestConfig(const QString &action, quint64 bn,
                                                               const QString &pincode)
    : action(action), bn(bn), pincode(pincode)
{
    parametersForPost = {"pincode"};
}

const Fields &RZKReviewsOnTheGoRequestConfig::fields() const
{
    using Self = RZKReviewsOnTheGoRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("action", &Self::action),
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("answer", &Self::answer),
        field("is_offline", &Self::isOffline),
        field("question", &Self::question),
        field("return_city_secret", &Self::returnCitySecret),
        field("send_checkin_rating_to_hotel", &Self::sendCheckinRatingToHotel),
        field("time_submitted", &Self::timeSubmitted),
    });
    return table;
}

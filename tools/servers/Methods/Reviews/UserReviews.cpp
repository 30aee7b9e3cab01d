#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reviews/ReviewResponse.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Calendar.h"

// The user's review of a stay is kept in the reservation: "rating", and "review" with the texts if it was written in
// the web form. Such a review waits for approval; the seeded ones are published.

namespace {

const QString invitationPrefix = QStringLiteral("review-");

constexpr const char *ratedAspects[] = {"hotel_clean",    "hotel_comfort", "hotel_location",
                                        "hotel_services", "hotel_staff",   "hotel_value"};

QDate checkoutOf(const StoredRecord &stay)
{
    return stay.values["checkin"].toDate().addDays(stay.values["nights"].toInt());
}

bool canBeReviewed(const StoredRecord &stay)
{
    return checkoutOf(stay) < Calendar::today() && !stay.values["no_show"].toBool() && hasHeldRoom(stay);
}

QVariantMap publishedTexts(const StoredRecord &stay, const WorldProperty &property, const ServerCall &call)
{
    return {{"title", phrase("review_title_fine_1", call.language())},
            {"hotel_positive", phrase("review_good_3", call.language())},
            {"hotel_negative", phrase("review_bad_2", call.language())},
            {"helpful_vote_count", property.id % 5},
            {"reviewer_agree_votes", QVariantMap{{"positive", property.id % 3}}},
            {"photos", reviewPhotosResponse(property, int(stay.id % 3), property.seed, call)}};
}

QVariantMap userReview(const StoredRecord &stay, const WorldProperty &property, const ServerCall &call)
{
    const auto epoch = [](QDate day) { return day.startOfDay(Qt::UTC).toSecsSinceEpoch(); };
    QVariantMap review{{"hotelreservation_id", stay.key},
                       {"review_invitation_id", invitationPrefix + stay.key},
                       {"hotel_id", QString::number(property.id)},
                       {"hotel_name", property.name()},
                       {"hotel_city", property.city->place().name},
                       {"hotel_countrycode", property.city->place().countryCode},
                       {"main_photo", photoURL(WorldPhoto::of(property).front().id, "max300", call)},
                       {"checkin_epoch", epoch(stay.values["checkin"].toDate())},
                       {"checkout_epoch", epoch(checkoutOf(stay))},
                       {"card_type", "review_invitation"}};
    if (!stay.values.contains("rating"))
        return review;
    const double rating = stay.values["rating"].toDouble();
    const bool isPending = stay.values.contains("review");
    review.insert(isPending ? stay.values["review"].toMap() : publishedTexts(stay, property, call));
    review.insert({{"card_type", isPending ? "pending_approval" : "published_review"},
                   {"rating", QString::number(rating, 'f', 1)},
                   {"review_score_word", scoreWord(rating, call.language())},
                   {"guest_name", stay.values["first_name"]},
                   {"guest_countrycode", stay.values["country"]}});
    return review;
}

ServerReply reviewPage(const QString &title, const QString &body)
{
    const QString html = QString("<title>%1</title><h2>%1</h2>%2").arg(title.toHtmlEscaped(), body);
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}

QString reviewForm(const QString &language)
{
    const auto label = [&](const QString &tag) {
        return "<p><b>" + phrase(tag, language).toHtmlEscaped() + "</b><br>";
    };
    QString html = "<form method=\"post\">";
    for (const QString aspect : ratedAspects) {
        html += label("question_" + aspect);
        for (int points = 1; points <= 4; ++points) {
            html +=
                QString("<label><input type=\"radio\" name=\"%1\" value=\"%2\"%3> %4</label>&emsp;")
                    .arg(aspect, QString::number(points), points == 3 ? " checked" : "", QString::number(points * 2.5));
        }
    }
    html += label("form_positive") + "<textarea name=\"hotel_positive\"></textarea>";
    html += label("form_negative") + "<textarea name=\"hotel_negative\"></textarea>";
    html += label("form_name") + "<input name=\"custom_name\">";
    return html + "<p><input type=\"submit\" value=\"" + phrase("form_submit", language) + "\"></form>";
}

void storeReview(StoredRecord stay, const ServerCall &form, World &world)
{
    double sum = 0;
    for (const char *aspect : ratedAspects)
        sum += std::clamp(form.number(aspect), 1.0, 4.0) * 2.5;
    stay.values["rating"] = sum / std::size(ratedAspects);
    stay.values["review"] =
        QVariantMap{{"hotel_positive", form.text("hotel_positive")}, {"hotel_negative", form.text("hotel_negative")}};
    Reservations(world).save(stay);
}

} // namespace

static QVariant getUserReviews(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList reviews;
    for (const StoredRecord &stay : Reservations(world).ofAccount(account->id)) {
        const WorldProperty *property = world.property(stay.values["hotel_id"].toLongLong());
        if (property && canBeReviewed(stay))
            reviews += userReview(stay, *property, call);
    }
    return reviews;
}
SERVER_METHOD("mobile.getUserReviews", getUserReviews);

// "/review/<invitation>.<language>.html"
static ServerReply serveReviewForm(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QString file = request.path.section(u'/', -1);
    const QString language = file.section(u'.', 1, 1);
    const auto stay = Reservations(world).find(file.section(u'.', 0, 0).mid(invitationPrefix.size()));
    if (!stay || !canBeReviewed(*stay) || stay->values.contains("rating"))
        return reviewPage(phrase("form_spent", language), {});
    if (!request.isPost)
        return reviewPage(phrase("form_title", language), reviewForm(language));
    storeReview(*stay, call, world);
    return {
        303, "text/plain", {}, {{"Location", "/reviewsubmitted." + language.toUtf8().toPercentEncoding() + ".html"}}};
}
SERVER_PATH("review", serveReviewForm);

// "/reviewsubmitted.<language>.html"
static ServerReply serveReviewSubmitted(const ServerRequest &request, const ServerCall &, World &)
{
    return reviewPage(phrase("form_thanks", request.path.section(u'.', 1, 1)), {});
}
SERVER_PATH("reviewsubmitted", serveReviewSubmitted);

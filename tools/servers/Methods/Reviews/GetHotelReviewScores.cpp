/*
 * Computes a property's review scores from its generated reviews. The reviews are first summed by
 * customer type, then each sum becomes a breakdown entry with an average for each question. The
 * score distribution is counted separately over all the reviews, so a requested customer type
 * narrows the breakdown but not the distribution.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldReview.h"

#include <algorithm>
#include <cmath>

namespace {

struct ScoreSum
{
    int count = 0;
    double sum = 0;

    // Needs a count of at least one. scoreSums() creates an entry only together with its first
    // review, so its sums fulfil this.
    double average() const { return sum / count; }
};

double roundedToTenths(double value)
{
    // For example, 8.46 becomes 84.6, then 85, then 8.5.
    return std::round(value * 10) / 10;
}

// By customer type. Unlike a review's type, these have underscores.
QMap<QString, ScoreSum> scoreSums(const std::vector<WorldReview> &reviews)
{
    QMap<QString, ScoreSum> sums;
    for (const WorldReview &review : reviews) {
        // A review counts in several sums, so the counts of the types can add up to more than the
        // total. "review category group of friends" becomes "review_category_group_of_friends".
        QStringList types{"total", QString(review.guestType).replace(u' ', u'_')};
        if (review.isBusiness)
            types += "review_category_business_travellers";
        for (const QString &type : types) {
            ++sums[type].count;
            sums[type].sum += review.score();
        }
    }
    return sums;
}

QVariantList questionScores(const WorldProperty &property, const ScoreSum &scores, const QString &language)
{
    QVariantList questions;
    // The offsets added below can push a score out of the range, so it is clamped before it is
    // rounded.
    const auto add = [&](const QString &question, double score, int count) {
        questions += QVariantMap{{"question", question},
                                 {"localized_question", phrase("question_" + question, language)},
                                 {"score", roundedToTenths(std::clamp(score, 2.5, 10.0))},
                                 {"count", count}};
    };
    add("total", scores.average(), scores.count);
    // Shifts the average by as much as the location differs from the property's score: 8.0 with a
    // location of 9.0 and a score of 8.5 gives 8.5. The count is two thirds, rounded up, so 10
    // reviews give 7 and a single one still gives 1.
    if (property.shownScore() > 0)
        add("hotel_location", scores.average() + property.locationScore() - property.score, (scores.count * 2 + 2) / 3);
    for (const auto &[question, strength] : WorldReview::strengths(property))
        add(question, scores.average() + strength, scores.count);
    return questions;
}

QVariantList scoreDistribution(const std::vector<WorldReview> &reviews)
{
    // The map sorts the shares by rising score. Halves round up, so 7.5 counts as 8. Without
    // reviews there is no entry, and nothing is divided by zero.
    QMap<int, int> counts;
    for (const WorldReview &review : reviews)
        ++counts[int(std::lround(review.score()))];
    QVariantList shares;
    for (const auto &[score, count] : counts.asKeyValueRange())
        shares += QVariantMap{{"score", score}, {"percent", roundedToTenths(100.0 * count / double(reviews.size()))}};
    return shares;
}

QVariantMap reviewScores(const WorldProperty &property, const ServerCall &call)
{
    const std::vector<WorldReview> reviews = WorldReview::of(property);
    const QMap<QString, ScoreSum> sums = scoreSums(reviews);
    QVariantList breakdown;
    for (const auto &[type, scores] : sums.asKeyValueRange()) {
        // Compares with the underscored names, including "total". A type that no review has leaves
        // the breakdown empty.
        if (call.has("customer_type") && type != call.text("customer_type"))
            continue;
        breakdown += QVariantMap{{"customer_type", type},
                                 {"count", scores.count},
                                 {"average_score", roundedToTenths(scores.average())},
                                 {"question", questionScores(property, scores, call.language())}};
    }
    return {{"hotel_id", property.id},
            // A single entry isn't wrapped in a list.
            {"score_breakdown", breakdown.size() == 1 ? breakdown.front() : QVariant(breakdown)},
            {"score_distribution", scoreDistribution(reviews)}};
}

} // namespace

static QVariant getHotelReviewScores(const ServerCall &call, World &world)
{
    QVariantList scores;
    for (const WorldProperty *property : requestedProperties(call, world))
        scores += reviewScores(*property, call);
    return scores;
}
SERVER_METHOD("resvanas.getHotelReviewScores", getHotelReviewScores);

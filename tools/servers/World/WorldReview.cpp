/*
 * Generates a property's reviews and its strengths per question so that both agree with the score
 * it already has. Reviews are first drawn independently around that score, then business and
 * leisure reviews are each nudged until their average matches it. Strengths are differences from
 * the score, shifted to balance the location.
 */
#include "servers/World/WorldReview.h"

#include "servers/World/WorldProperty.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int lowestReviewTenths = 25, highestReviewTenths = 100;

// Repeated entries raise the odds: each kind of couple is drawn twice as often as the others.
constexpr const char *leisureGuestTypes[] = {"solo traveller",
                                             "young couple",
                                             "young couple",
                                             "mature couple",
                                             "mature couple",
                                             "family with older children",
                                             "family with young children",
                                             "review category group of friends"};

WorldReview generatedReview(const WorldProperty &property, int number)
{
    constexpr qint64 mostReviews = 1 << 16;
    constexpr int reviewedDays = 700;
    // One seed per number keeps reviews independent of each other. The salts start above the 999
    // used by strengths().
    WorldRandom rng(WorldRandom::seed(property.seed, quint64(1000 + number)));
    const int businessInterval = property.isLikedForWork() ? 4 : 12;
    const bool isBusiness = (number + 1) % businessInterval == 0;
    const double disappointment = rng.chance(0.08) ? rng.between(1, 4) : 0;
    const double score = property.score + rng.spread() * 1.6 - disappointment;
    // Number 0 is the newest. Of 200 reviews, number 50 is 2 + 50 * 700 / 200 = 177 days old.
    // Numbers must stay below 65536 to keep IDs unique.
    return {.id = property.id * mostReviews + number,
            .seed = rng.roll(),
            .ageInDays = 2 + number * reviewedDays / property.reviews,
            .tenths = std::clamp(int(score * 10), lowestReviewTenths, highestReviewTenths),
            .guestType = isBusiness ? "solo traveller" : rng.of(leisureGuestTypes),
            .isBusiness = isBusiness};
}

// Moves the scores by a tenth, one after another, until they have the average.
void adjustToAverage(const std::vector<WorldReview *> &reviews, double average)
{
    long missing = std::lround(average * 10 * double(reviews.size()));
    for (const WorldReview *review : reviews)
        missing -= review->tenths;
    // Scores of 90, 80 and 70 with an average of 8.4 miss 12 tenths, so four rounds make them 94,
    // 84 and 74. A score at its limit doesn't move and leaves its share to the next. The average
    // must lie within the limits for this to end; an empty group misses nothing and skips the
    // loop.
    for (size_t i = 0; missing != 0; i = (i + 1) % reviews.size()) {
        int &tenths = reviews[i]->tenths;
        const int moved = std::clamp(tenths + (missing > 0 ? 1 : -1), lowestReviewTenths, highestReviewTenths);
        missing -= moved - tenths;
        tenths = moved;
    }
}

} // namespace

std::vector<WorldReview> WorldReview::of(const WorldProperty &property)
{
    std::vector<WorldReview> reviews;
    for (int number = 0; number < property.reviews; ++number)
        reviews.push_back(generatedReview(property, number));

    // Points into reviews, which must not grow from here on.
    std::vector<WorldReview *> business, leisure;
    for (WorldReview &review : reviews)
        (review.isBusiness ? business : leisure).push_back(&review);
    adjustToAverage(business, property.score);
    adjustToAverage(leisure, property.score);
    return reviews;
}

std::map<QString, double> WorldReview::strengths(const WorldProperty &property)
{
    WorldRandom rng(WorldRandom::seed(property.seed, 999));
    std::map<QString, double> strengths;
    // With location 9.2 and score 8.0 this starts at 1.2, so the five strengths end up adding to
    // -1.2.
    double sum = property.shownScore() > 0 ? property.locationScore() - property.score : 0;
    for (const char *question : {"hotel_clean", "hotel_comfort", "hotel_services", "hotel_staff", "hotel_value"})
        sum += strengths[question] = rng.spread() * 0.6;
    // With the location, if it has a score, the questions must average to the total.
    for (auto &[question, strength] : strengths)
        strength -= sum / double(strengths.size());
    return strengths;
}

/*
 * Turns a review response into an immutable HotelReview and gives reviews their order and
 * identity. withJSON() copies and converts the members and drops a review that lacks essential
 * data. The two compare() overloads sort what is left, and isDuplicateOf() recognizes a review
 * that was received twice.
 */
#include "Core/DataModel/Reviews/HotelReview.h"

#include "Core/DataModel/Responses/Hotels/RZJSONHotelReview.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/WebURL.h"

#include <tuple>

namespace {

// Takes the first city_expert badge and returns its city, or an empty string when there is no such
// badge.
QString expertCity(const RZJSONList<RZJSONHotelReviewBadge> &badges)
{
    const auto expert = std::ranges::find(badges, "city_expert", [](const auto &badge) { return badge->badge; });
    return expert == badges.end() ? QString() : orEmpty((*expert)->data).ufi_name;
}

} // namespace

// Builds the review first and checks it afterwards, on the converted values: a country or language
// code that converts to an empty one rejects the review just like a missing code.
std::shared_ptr<const HotelReview> HotelReview::withJSON(const RZJSONHotelReview &response)
{
    const RZJSONHotelReviewAuthor &author = orEmpty(response.author);
    const auto review = std::make_shared<HotelReview>(HotelReview{
        .reviewId = response.review_id,
        .reviewHash = response.review_hash,
        .title = response.title,
        .pros = response.pros,
        .cons = response.cons,
        .score = response.average_score,
        .date = response.date,
        .language = LanguageCode(response.languagecode),
        .travelPurpose = travelPurposeFromString(response.travel_purpose),
        .isFeatured = response.good_review,
        .moderated = response.is_moderated,
        .photos = RZReviewPhoto::reviewPhotosFromJSONDictionaries(response.reviewer_photos),
        .helpfulVoteCount = response.helpful_vote_count,
        .hotelierResponse = response.hotelier_response,
        .reviewerName = author.name,
        .reviewerType = author.type,
        .country = CountryCode(author.countrycode),
        .avatarImageURL = webURL(QUrl(author.avatar)),
        .cityExpert = expertCity(response.user_new_badges),
        .reviewerNumberOfReviews = author.nr_reviews,
        .reviewerNumberOfHelpfulVotes = author.helpful_vote_count,
    });
    // An epoch value of 0 means no date. Converting it would show a reply from 1970, so the date
    // stays invalid instead.
    if (response.hotelier_response_date != 0)
        review->hotelierResponseDate = dateFromEpochSeconds(response.hotelier_response_date);
    const bool isUsable = review->country && review->score > 0 && review->language && review->date.isValid();
    return isUsable ? review : nullptr;
}

int HotelReview::compare(const HotelReview &other) const
{
    const LanguageCode user = ResvanaI18N::currentLanguageCode();
    // Gives 0 for the user's language, 1 for English, 2 for other languages and 3 for a review
    // without text, whatever its language. An English-speaking user's English reviews are in group
    // 0, as that test comes first.
    const auto group = [&](const HotelReview &review) {
        const int language = review.language == user ? 0 : review.language.code() == "en" ? 1 : 2;
        return review.hasText() ? language : 3;
    };
    // Newest first
    const auto order =
        std::tuple(group(*this), other.date.toMSecsSinceEpoch()) <=> std::tuple(group(other), date.toMSecsSinceEpoch());
    return order < 0 ? -1 : order > 0;
}

int HotelReview::compare(const HotelReview &other, const QString &onType) const
{
    // The type decides only if exactly one of the two reviews has it; otherwise the general order
    // applies.
    const bool isOfType = reviewerType == onType;
    if (onType.isEmpty() || isOfType == (other.reviewerType == onType))
        return compare(other);
    return isOfType ? -1 : 1;
}

bool HotelReview::isDuplicateOf(const HotelReview &other) const
{
    if (reviewId != 0 && other.reviewId != 0)
        return reviewId == other.reviewId;
    // Ties references and copies nothing. The title is left out of the comparison.
    const auto said = [](const HotelReview &review) {
        return std::tie(review.date, review.score, review.reviewerName, review.pros, review.cons);
    };
    return !reviewerName.isEmpty() && said(*this) == said(other);
}

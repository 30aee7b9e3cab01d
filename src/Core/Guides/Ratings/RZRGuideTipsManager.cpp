/*
 * Requests one page of a place's tips and turns each review of the response into an RZPOITip,
 * which can also put the guest's country and the date in one line.
 */
#include "Core/Guides/Ratings/RZRGuideTipsManager.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/DataModel/Responses/Reviews/RZJSONDestinationExtendedReview.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"

RZPOITip RZPOITip::fromJSON(const RZJSONDestinationExtendedReview &review)
{
    return {.reviewText = review.b_review_text,
            .guestName = review.b_guest_name,
            .guestCountryCode = review.b_guest_country_code,
            .guestAvatarUrl = review.b_guest_avatar_url,
            .timestamp = review.b_timestamp};
}

void RZRGuideTipsManager::loadTips(int offset, int count, Completion completion)
{
    // The callback holds the completion but not the manager, whose handle stands for the latest
    // request alone.
    request_ = backend().sendRequestForArray<RZJSONDestinationExtendedReview>(
        placeTipsRequest(ufi_, place_.identifier, quint64(offset), count), DispatchQueue::main(),
        [completion = std::move(completion)](const RZJSONList<RZJSONDestinationExtendedReview> &reviews,
                                             const Error &error) {
            std::vector<RZPOITip> tips;
            for (const auto &review : reviews)
                tips.push_back(RZPOITip::fromJSON(*review));
            // This runs after a failure too, so the caller has to look at the error before it
            // takes an empty page for the last one.
            completion(tips, error);
        });
}

QString RZPOITip::countryAndDate() const
{
    QStringList parts;
    // The lookup is done with the code in lower case. A part that is unknown is left out with its
    // separator, and without both the text is empty.
    if (const QString country = CountriesDB::instance().forCode(guestCountryCode.toLower()); !country.isEmpty())
        parts += country;
    if (timestamp.isValid())
        parts += dayMonthYearText(timestamp);
    return parts.join(listSeparator());
}

/*
 * Checks that links from outside lead to consistent screens: canParse() parses a link, and
 * std::visit picks the isSafe() overload for the kind of screen that came out, so each kind needs
 * an overload.
 */
#include "Fuzzing/LinkParsing.h"

#include "Core/Links/DeepLink.h"
#include "Core/Links/UniversalLink.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"

namespace {

bool isSafe(const LinkedStay &stay)
{
    // Both dates are valid or neither is, and checkout may equal checkin but not precede it. A
    // stay without guests passes.
    return (!stay.guests || (stay.guests->adultsCount() > 0 && stay.guests->childrenCount() <= 30))
        && stay.checkin.isValid() == stay.checkout.isValid() && !(stay.checkout < stay.checkin);
}
bool isSafe(const HotelLink &link)
{
    return link.hotelID > 0 && link.followUp.reviews.value >= 0 && isSafe(link.stay);
}
bool isSafe(const DestinationPickerLink &link)
{
    return link.text.size() <= 100;
}
bool isSafe(const SearchResultsLink &link)
{
    return link.destination.type != LocationType::None && isSafe(link.stay);
}
bool isSafe(const LandingPageLink &link)
{
    return namesServerPlace(link.destination.ufi);
}
bool isSafe(const ReservationLink &link)
{
    return !link.number.isEmpty() && !link.pin.contains(u'&');
}
bool isSafe(const SignInLink &link)
{
    return !link.id.isEmpty() && !link.token.contains(u'&');
}

bool canParse(const QUrl &link)
{
    const auto parsed = parseDeepLink(link);
    // A link that does not parse passes, but even then the recorded URL must not contain "token=".
    return !DeepLinkingAffiliate::ofLink(link).originatingURL.contains("token=")
        && (!parsed || std::visit([](const auto &screen) { return isSafe(screen); }, *parsed));
}

} // namespace

bool canParseAsLink(const QVariant &response)
{
    const QVariantMap dictionary = response.toMap();
    const QUrl link(response.typeId() == QMetaType::QString ? response.toString() : dictionary["url"].toString());
    isUniversalLink(link);
    return canParse(link) && canParse(linkFromUniversalLink(dictionary));
}

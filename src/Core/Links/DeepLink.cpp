/*
 * Turns an address of the application's own scheme into a typed link, or into nothing if a
 * required part is missing or out of range. The host names the screen and the query holds its
 * arguments, which LinkArguments reads as text, numbers, dates or codes. parseDeepLink picks the
 * screen and leaves the checks to a helper for each kind of link. Optional parts such as dates and
 * guests are dropped when they are unusable, and the link still opens.
 */
#include "Core/Links/DeepLink.h"

#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Support/Dates/Dates.h"

#include <QRegularExpression>
#include <QUrlQuery>

namespace {

class LinkArguments
{
public:
    explicit LinkArguments(const QUrl &url) : query_(url) {}

    QString text(const char *name) const { return query_.queryItemValue(name, QUrl::FullyDecoded); }
    // 0 if it is missing or no number.
    qint64 number(const char *name) const { return text(name).toLongLong(); }
    QDate day(const char *name) const { return QDate::fromString(text(name), Qt::ISODate); }
    // Numbers, PINs and tokens become arguments of requests.
    QString code(const char *name) const
    {
        // The whole value has to match: "12/34" or an empty value gives an empty string, which
        // callers treat as missing.
        static const QRegularExpression code(R"(\A[A-Za-z0-9._-]{1,128}\z)");
        const QString value = text(name);
        return code.match(value).hasMatch() ? value : QString();
    }

private:
    const QUrlQuery query_;
};

std::optional<RZGuestInfo> guestsIn(const LinkArguments &arguments)
{
    constexpr int mostOfAKind = 30;
    const auto isPossible = [](qint64 count) { return count > 0 && count <= mostOfAKind; };
    const qint64 adults = arguments.number("numberOfGuests"), rooms = arguments.number("rooms");
    // Without a usable number of adults the rooms and ages are ignored too. A bad number of rooms
    // only falls back to 1.
    if (!isPossible(adults))
        return std::nullopt;
    std::vector<int> agesOfChildren;
    // Looks at 30 ages at most. Text that is no number counts as age 0, and ages above the limit
    // are lowered to it, so the number of children is kept.
    for (const QString &age : arguments.text("child_ages").split(u',', Qt::SkipEmptyParts).mid(0, mostOfAKind))
        agesOfChildren.push_back(std::clamp(age.toInt(), 0, RZGuestInfo::oldestChild));
    return RZGuestInfo(int(adults), isPossible(rooms) ? int(rooms) : 1, std::move(agesOfChildren));
}

LinkedStay stayIn(const LinkArguments &arguments)
{
    LinkedStay stay{.checkin = arguments.day("checkin"), .checkout = arguments.day("checkout")};
    // From 5 to 8 June is 3 nights. Equal or reversed dates give less than 1 and are refused
    // below.
    const qint64 nights = stay.checkin.daysTo(stay.checkout);
    // Both dates are cleared together, so a stay never has just one of them. The guests don't
    // depend on the dates and are still read.
    if (!stay.checkin.isValid() || !stay.checkout.isValid() || nights < 1 || nights > mostNights
        || stay.checkin < earliestCheckin() || stay.checkin > maxCheckinDate())
        stay.checkin = stay.checkout = {};
    stay.guests = guestsIn(arguments);
    return stay;
}

HotelReviewSelection reviewSelection(const LinkArguments &arguments)
{
    using enum HotelReviewSelection::Kind;
    // A review's ID goes before a position. Positions in links count from 1 and here from 0, so
    // start_index=1 becomes 0.
    if (const qint64 id = arguments.number("cid"); id > 0)
        return {ReviewID, id};
    if (const qint64 position = arguments.number("start_index"); position > 0)
        return {Position, position - 1};
    return {};
}

HotelFollowUp followUp(const LinkArguments &arguments)
{
    using enum HotelFollowUp::Kind;
    // The component chooses the part of the page and the action what to do there: "review" with
    // "create" opens the writing of a review, with any other action the list. Checking in is an
    // action without a component.
    const QString component = arguments.text("component"), action = arguments.text("action");
    if (component.isEmpty())
        return {action == u"checkin" ? CheckIn : None};
    if (component == u"photo")
        return {action == u"create" ? PostPicture : Photos};
    if (component == u"review")
        return action == u"create" ? HotelFollowUp{WriteReview} : HotelFollowUp{Reviews, reviewSelection(arguments)};
    return {};
}

std::optional<DeepLink> hotelLink(qint64 id, const LinkArguments &arguments)
{
    if (id <= 0)
        return std::nullopt;
    return HotelLink{id, followUp(arguments), stayIn(arguments)};
}

std::optional<UfiWithType> destination(const LinkArguments &arguments)
{
    bool isNumber = false;
    const UfiWithType place{arguments.text("dest_id").toLongLong(&isNumber),
                            locationTypeFromString(arguments.text("dest_type"))};
    // An ID of 0 is accepted only with the type of a city. isNumber tells a real 0 from a missing
    // or unreadable dest_id, which also converts to 0.
    const bool isKnown = place.ufi == 0 ? place.type == LocationType::City : namesServerPlace(place.ufi);
    return isNumber && isKnown && place.type != LocationType::None ? std::optional(place) : std::nullopt;
}

std::optional<DeepLink> reservationLink(const LinkArguments &arguments, bool isForManaging)
{
    const ReservationLink link{arguments.code("bn"), arguments.code("pincode"), isForManaging};
    return link.number.isEmpty() || link.pin.isEmpty() ? std::nullopt : std::optional<DeepLink>(link);
}

} // namespace

std::optional<DeepLink> parseDeepLink(const QUrl &url)
{
    if (!url.isValid() || url.scheme() != applicationScheme)
        return std::nullopt;
    const LinkArguments arguments(url);
    const QString screen = url.host();
    if (screen == u"hotel") {
        // The path "/123/x" gives "123". An ID in the path goes before the argument, and one that
        // is no number becomes 0, which hotelLink refuses, without a look at the argument.
        const QString id = url.path().section(u'/', 1, 1);
        return hotelLink(id.isEmpty() ? arguments.number("id") : id.toLongLong(), arguments);
    }
    // An empty text is fine here and still opens the picker. Runs of white space become single
    // spaces before the cut to 100 characters.
    if (screen == u"search")
        return DestinationPickerLink{arguments.text("text").simplified().left(100)};
    if (screen == u"searchresults" || screen == u"landingpage") {
        const auto place = destination(arguments);
        if (!place)
            return std::nullopt;
        if (place->type == LocationType::Hotel) // it has a page of its own
            return hotelLink(place->ufi, arguments);
        if (screen == u"searchresults")
            return SearchResultsLink{*place, stayIn(arguments)};
        // The ID 0 that search results accept has no landing page.
        return place->ufi == 0 ? std::nullopt : std::optional<DeepLink>(LandingPageLink{*place});
    }
    if (screen == u"confirmation" || screen == u"manage")
        return reservationLink(arguments, screen == u"manage");
    if (screen == u"login") {
        const SignInLink link{arguments.code("otp_id"), arguments.code("otp_token")};
        return link.id.isEmpty() || link.token.isEmpty() ? std::nullopt : std::optional<DeepLink>(link);
    }
    return std::nullopt;
}

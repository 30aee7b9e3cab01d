/*
 * Compares texts on the screen with answers that the server's methods give at this moment. The
 * accessible elements are first grouped by the property row or title around them. Titles are then
 * held against the current search's destination and dates, rows against the lowest prices, and the
 * search button's text against the number of properties. Prices and the number are fetched by
 * calling the server's method directly, with the parameters that a request of the application
 * would carry. An empty list of faults means that nothing on the screen contradicted the search or
 * the answers.
 */
#include "Walker/SearchComparison.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCRequisition.h"
#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Foundation/Clock.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/RZUI.h"
#include "iPadUI/Results/Cells/HotelCell.h"
#include "iPhoneUI/ViewControllers/Results/Card/SwipeableHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

// Calls the server's method itself, so no injected fault applies.
QVariantMap answerTo(const RZKXMLRequestConfig &request, World &world)
{
    // The base parameters replace arguments of the same name, and the token and the language set
    // below replace either.
    QVariantMap arguments = request.requisites();
    arguments.insert(baseRequestParameters());
    if (const RequestIdentity identity = RequestIdentity::current(); identity.isSignedIn())
        arguments["auth_token"] = identity.authToken;
    arguments["languagecode"] = ResvanaI18N::currentLanguageCode().code();
    const RPCRequisition texts(request.receiver(), arguments, {});
    // An answer that isn't a map becomes an empty one, which reads as no results and a count of 0.
    return callServerMethod(ServerCall(request.receiver(), texts.requisitesForGet(), {}), world).toMap();
}

// The texts that a traveller sees together, in a property's row or in the title.
struct VisibleGroup
{
    std::shared_ptr<Hotel> hotel; // null for the title
    QStringList texts;
};

// Null for a view that is neither kind of row, so that the search for a row goes on with its
// superview.
std::shared_ptr<Hotel> hotelOf(const UIView &view)
{
    if (const auto *card = dynamic_cast<const SwipeableHotelCell *>(&view))
        return card->hotel();
    if (const auto *cell = dynamic_cast<const HotelCell *>(&view))
        return cell->hotel();
    return nullptr;
}

// Keyed by the row's or title's view, so two rows of the same property stay apart. The views serve
// as keys and aren't used through this map later. Elements outside of rows and titles are left
// out.
std::map<const UIView *, VisibleGroup> visibleGroups()
{
    std::map<const UIView *, VisibleGroup> groups;
    for (const UIView *window : accessibleWindows()) {
        for (const auto &element : accessibleDescendants(*window)) {
            // Starts at the element itself, because a row or title can be an accessible element
            // too. The innermost one gets the text, and the break keeps outer ones from getting it
            // again.
            for (const UIView *around = element.get(); around; around = around->superview()) {
                const auto hotel = hotelOf(*around);
                if (!hotel && !dynamic_cast<const RZSearchResultsNavigationTitleView *>(around))
                    continue;
                VisibleGroup &group = groups[around];
                group.hotel = hotel;
                group.texts << AccessibleView::of(*element)->text(QAccessible::Name);
                break;
            }
        }
    }
    return groups;
}

// With filters such as breakfast, the lowest price is that of a room that fulfils them.
double lowestPrice(const QVariantMap &answer, OfferTerms wanted)
{
    std::optional<double> lowest;
    // Without wanted terms the list is empty, and the total below decides. With 120 and 110 for
    // offers that fulfil the terms and 90 for one that doesn't, the result is 110.
    for (const QVariant &value : wanted ? answer["min_prices_by_terms"].toList() : QVariantList()) {
        const QVariantMap offer = value.toMap();
        OfferTerms terms =
            termsOfMealPlan(offer["mealplan"].toInt()) | termsOfBedTypes(offer["bed_types"].toStringList());
        terms.setFlag(OfferTerm::FreeCancellation, offer["refundable"].toBool());
        if (fulfils(terms, wanted))
            lowest = std::min(offer["price"].toDouble(), lowest.value_or(offer["price"].toDouble()));
    }
    // Also reached with terms that no offer fulfils.
    return lowest.value_or(answer["min_total_price"].toDouble());
}

QStringList priceFaults(const std::map<const UIView *, VisibleGroup> &groups, const RZSearchOptions &search,
                        World &world)
{
    std::vector<qint64> ids;
    for (const auto &[view, group] : groups) {
        if (group.hotel)
            ids.push_back(group.hotel->hotel_id);
    }
    // Nothing is asked of the server if no row is visible.
    if (ids.empty())
        return {};
    QStringList faults;
    const auto request = requestForHotels(ids, search.checkin(), search.checkout(), search.guestInfo());
    QHash<qint64, QVariantMap> answers;
    for (const QVariant &answer : answerTo(request, world)["result"].toList())
        answers.insert(answer.toMap()["hotel_id"].toLongLong(), answer.toMap());
    for (const auto &[view, group] : groups) {
        // A row without a positive price has nothing to compare.
        if (!group.hotel || minPriceAmount(*group.hotel) <= 0)
            continue;
        const Hotel &hotel = *group.hotel;
        const QString texts = group.texts.join(", ");
        const QString shown = formatPriceConverted(hotel.currencyCode, minPriceAmount(hotel));
        // A property that the answer lacks gets an empty map here, so its right price is 0.
        const double amount = lowestPrice(answers[hotel.hotel_id], ReservationInProgress::current().wantedTerms());
        const QString right = formatPriceConverted(hotel.currencyCode, amount);
        // Formatted texts are compared, so amounts that look the same to the traveller are no
        // fault. The stored price counts only if the row really shows it.
        if (shown != right && texts.contains(shown))
            faults << QString("%1 is shown for %2, but costs %3: %4").arg(shown, hotel.name, right, texts);
    }
    return faults;
}

// The search form's button says how many properties there are.
QStringList countFaults(const RZSearchOptions &search, World &world)
{
    const HotelResults &results = HotelResults::instance();
    if (!results.hasAnyResults() || results.error()) // the list says that properties are missing
        return {};
    const QString title = searchButtonTitle(results);
    for (const UIView *window : accessibleWindows()) {
        for (const auto &element : accessibleDescendants(*window)) {
            // The whole name has to match. If no element has this title, the button isn't on the
            // screen and there is no fault.
            if (AccessibleView::of(*element)->text(QAccessible::Name) != title)
                continue;
            // The properties that the user has reserved are found in addition.
            const std::vector<qint64> booked = ResvanaCloudQueryingHelper::sharedHelper()->bookedHotelIDs();
            const int count = answerTo(requestWithOptions(search, 0, booked), world)["count"].toInt();
            // The title was made from the stored results, so comparing their total with the
            // server's count checks the number shown.
            return count == results.totalHotelsCount()
                ? QStringList()
                : QStringList(QString("\"%1\" is shown, but there are %2").arg(title).arg(count));
        }
    }
    return {};
}

} // namespace

QStringList searchFaults(World &world, bool haveOffersChanged)
{
    if (dynamic_cast<const CatalogueSheet *>(RZUI::shared().visibleScreen().get()))
        return {}; // its results are examples
    const RZSearchOptions &search = *Resvana::currentResvana()->searchOptions();
    const auto groups = visibleGroups();
    QStringList faults;
    for (const auto &[view, group] : groups) {
        if (group.hotel)
            continue;
        const QString texts = group.texts.join(", ");
        const QString place = orEmpty(search.destination()).displayName();
        const QString dates = datesInDisplayFormat(search.checkin(), search.checkout());
        // An empty place is contained in any text, so such a search is held to its dates only.
        if (!texts.contains(place) || !texts.contains(dates))
            faults << QString("the results are of \"%1\", but the search is %2, %3").arg(texts, place, dates);
    }
    // The title is checked in any case, since it depends on the search and not on the offers.
    if (!haveOffersChanged)
        faults << priceFaults(groups, search, world) << countFaults(search, world);
    return faults;
}

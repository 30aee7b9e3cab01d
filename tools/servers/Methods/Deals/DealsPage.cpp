/*
 * Serves an HTML page that offers tonight's stays with a deal. The handler makes one page object
 * for each call and asks it for a section for each of the first four cities in the atlas. A
 * section walks the city's properties by popularity, prices the cheapest rooms of each and turns
 * up to three with a deal into small tables. The language, currency, stay and inventory are set
 * once and shared by all these steps.
 */
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Calendar.h"

namespace {

// Holds references to the call and the world, so an object must not outlive the request that it
// was made for.
class DealsPage
{
public:
    DealsPage(const ServerCall &call, World &world)
        : language_(call.text("lang")), currency_(call.text("selected_currency")), call_(call), world_(world),
          inventory_(world)
    {
    }

    // Returns the heading alone if no property in the city has a deal.
    QString dealsIn(const AtlasPlace &city) const
    {
        constexpr int dealsInCity = 3;
        QString html = QString("<h3>%1</h3>").arg(world_.atlas().name(city, language_).toHtmlEscaped());
        int deals = 0;
        for (const WorldProperty *property : world_.city(city).byPopularity()) {
            // Priced as for a guest who isn't a member; deal() looks up the member price on its
            // own. The result can be empty and must be tested before mainOffer().
            const auto rooms = cheapestRooms(*property, false);
            if (!rooms || rooms->mainOffer().deal == WorldDeal::None)
                continue;
            html += deal(*property, *rooms);
            // Only properties that were added count, and the loop stops at the third, so the rest
            // aren't priced.
            if (++deals == dealsInCity)
                break;
        }
        return html;
    }

private:
    std::optional<RoomCombination> cheapestRooms(const WorldProperty &property, bool isForMember) const
    {
        // Works on a copy, so that tonight_ stays the same for the next property.
        WorldStay stay = tonight_;
        stay.isForMember = isForMember;
        return RoomCombination::cheapest(inventory_.offers(property, stay), property, stay);
    }

    // Rounded like the application's prices.
    QString price(double amount, const WorldProperty &property) const
    {
        // Rates are relative to one common unit: with 2 for the property's currency and 3 for the
        // shown one, 100 becomes 100 * 3 / 2 = 150. An unknown selected currency falls back to the
        // property's own, which must be in the table, as at() throws otherwise.
        const std::map<QString, double> &rates = world_.atlas().exchangeRates();
        const QString &own = property.city->currency();
        const QString &shown = rates.contains(currency_) ? currency_ : own;
        return phraseForPrice(std::round(amount * rates.at(shown) / rates.at(own)), shown, language_).toHtmlEscaped();
    }

    QString deal(const WorldProperty &property, const RoomCombination &rooms) const
    {
        // The ampersand is written as an entity because the link goes into an HTML attribute.
        const QString link =
            QString("resvana://hotel/%1?checkin=%2&amp;checkout=%3")
                .arg(property.id)
                .arg(tonight_.arrival.toString(Qt::ISODate), tonight_.departure().toString(Qt::ISODate));
        // Both values go into one arg() call, so a percent sign in a name isn't taken for a
        // placeholder.
        QStringList lines{QString("<a class=\"name\" href=\"%1\">%2</a>").arg(link, property.name().toHtmlEscaped())};
        // A score of 0 leaves the line out.
        if (const double score = property.shownScore(); score > 0) {
            lines += QString("<span class=\"score\">&#8206;&nbsp;%1&nbsp;&#8206;</span> %2")
                         .arg(phraseForNumber(score, 1, language_), scoreWord(score, language_));
        }
        // The usual price is struck through beside the price for tonight. A member line follows
        // only if that price is strictly lower.
        lines += QString("<s>%1</s> <span class=\"price\">%2</span>")
                     .arg(price(rooms.usualPrice, property), price(rooms.price, property));
        // The page doesn't know who reads it.
        if (const auto forMember = cheapestRooms(property, true); forMember && forMember->price < rooms.price)
            lines += phrase("deals_member_price", language_, {{"price", price(forMember->price, property)}});
        const QString photo = photoURL(WorldPhoto::of(property).front().id, "square180", call_);
        // The cells are kept in a list so that their order can be turned round below.
        QStringList cells{QString("<td width=\"104\"><img src=\"%1\" width=\"92\" height=\"92\"></td>").arg(photo),
                          "<td valign=\"middle\">" + lines.join("<br>") + "</td>"};
        // The application's web view doesn't mirror tables.
        if (phrase("page_deals_title", language_).isRightToLeft())
            std::ranges::reverse(cells);
        return "<table width=\"100%\" cellpadding=\"6\"><tr>" + cells.join(QString()) + "</tr></table>";
    }

    const QString language_, currency_;
    const ServerCall &call_;
    World &world_;
    const RoomInventory inventory_;
    // Only signed-in users can open the page.
    const WorldStay tonight_{.arrival = Calendar::today(), .isSignedIn = true};
};

} // namespace

// "/dealspage.html?selected_currency=<code>;lang=<language>": tonight's deals in the largest cities, as links to the
// application.
static ServerReply serveDealsPage(const ServerRequest &, const ServerCall &call, World &world)
{
    constexpr int cities = 4;
    const DealsPage page(call, world);
    // The class names must match those that deal() writes.
    QString html = "<style>.name { font-size: 16px; font-weight: 600; color: #0077cc; text-decoration: none } "
                   ".score { background-color: #003580; color: white; font-weight: 600 } "
                   ".price { font-size: 18px; font-weight: 600 }</style>";
    // first() needs at least four cities in the atlas.
    for (const AtlasPlace &city : world.atlas().cities().first(cities))
        html += page.dealsIn(city);
    return webPage(phrase("page_deals_title", call.text("lang")), {}, html);
}
SERVER_PATH("dealspage", serveDealsPage);

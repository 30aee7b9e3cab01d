#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Pages/WebSiteArguments.h"
#include "servers/Methods/Phrases.h"
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"

#include "Platform/Foundation/Calendar.h"

// "/dealspage.html?selected_currency=<code>;lang=<language>": tonight's deals in the largest cities, as links to the
// application.
static ServerReply serveDealsPage(const ServerRequest &request, const ServerCall &, World &world)
{
    constexpr int cities = 4, dealsInCity = 3;
    const QUrlQuery query = webSiteArguments(request);
    const QString language = query.queryItemValue("lang"), currency = query.queryItemValue("selected_currency");
    const std::map<QString, double> &rates = world.atlas().exchangeRates();
    const WorldStay stay{Calendar::today(), 1};
    QString html;
    for (const AtlasPlace &city : world.atlas().cities().first(cities)) {
        html += QString("<h2>%1</h2><ul>").arg(world.atlas().name(city, language).toHtmlEscaped());
        const QString ownCurrency = world.city(city).currency();
        const QString shown = rates.contains(currency) ? currency : ownCurrency;
        int deals = 0;
        for (const WorldProperty *property : world.city(city).byPopularity()) {
            const auto offer = WorldOffer::cheapest(WorldOffer::of(*property, stay, Calendar::today()), stay);
            if (!offer || offer->deal == WorldDeal::None)
                continue;
            if (deals++ == dealsInCity)
                break;
            const double price = offer->price * rates.at(shown) / rates.at(ownCurrency);
            html += QString("<li><a href=\"resvana://hotel/%1?checkin=%2&amp;checkout=%3\">%4</a>, %5</li>")
                        .arg(property->id)
                        .arg(stay.arrival.toString(Qt::ISODate), stay.departure().toString(Qt::ISODate),
                             property->name().toHtmlEscaped(), phraseForPrice(price, shown, language).toHtmlEscaped());
        }
        html += "</ul>";
    }
    return webPage(phrase("page_deals_title", language), phrase("page_deals_text", language), html);
}
SERVER_PATH("dealspage", serveDealsPage);

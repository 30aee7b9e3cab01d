#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// "/myresvana.<language>.html?bn=<number>;pincode=<PIN>"
static ServerReply serveReservationPage(const ServerRequest &request, const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(call.text("bn"), call.text("pincode"));
    const WorldProperty *property = reservation ? propertyOf(*reservation, world) : nullptr;
    const QString language = request.path.section(u'.', 1, -2);
    if (!property)
        return webPage(phrase("page_reservation_unknown", language), {});

    const QString title = phrase("page_reservation_title", language, {{"number", reservation->key}});
    const QDate checkin = reservation->values["checkin"].toDate();
    const QDate checkout = checkoutOf(*reservation);
    const QString link = "resvana://confirmation?bn=" + reservation->key + "&pincode=" + call.text("pincode");
    QString more = "<p>" + phraseForDay(checkin, language) + " – " + phraseForDay(checkout, language) + "</p>"
        + openInApplication(link, language);
    if (!hasHeldRoom(*reservation))
        more.prepend("<p><b>" + phrase("page_reservation_cancelled", language) + "</b></p>");
    return webPage(title, property->name(), more);
}
SERVER_PATH("myresvana", serveReservationPage);

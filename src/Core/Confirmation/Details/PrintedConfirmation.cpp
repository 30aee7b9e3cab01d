/*
 * Writes a confirmation as an HTML document for printing. A PrintedPage is filled from top to
 * bottom with the banner, status, property, stay, rooms, important information and date of
 * confirmation. The page only appends, so the order of calls is the order on paper. Callers pass
 * plain text and may pass empty values: the page does the escaping, turns line breaks into HTML
 * ones and leaves out rows without a value.
 */
#include "Core/Confirmation/Details/PrintedConfirmation.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Confirmation/Details/InjectedContent.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"

namespace {

// Every text that goes in is escaped.
class PrintedPage
{
public:
    void addBanner(const QString &brand, const QString &title)
    {
        // addTable() swaps the two cells for languages written from right to left, so the title's
        // alignment has to flip as well to keep it at the outer edge.
        const char *const end = RZSettings::shared()->isRTL() ? "left" : "right";
        addTable("width='100%' cellpadding=12 bgcolor=#003580", QString("<td class=brand>%1</td>").arg(escaped(brand)),
                 QString("<td class=title align=%1 valign=middle>%2</td>").arg(end, escaped(title)));
    }

    void addHeading(const QString &text) { html_ += "<p class=heading>" + escaped(text) + "</p>"; }

    void addParagraph(const QString &text, const QString &style = {})
    {
        if (!text.isEmpty())
            html_ += QString("<p class='%1'>%2</p>").arg(style, escaped(text));
    }

    void addRow(const QString &caption, const QString &value)
    {
        // Trimmed for the test because callers join parts with a line break, which is all that
        // remains if both parts are empty.
        if (value.trimmed().isEmpty())
            return;
        addTable("width='100%' cellspacing=0 cellpadding=3",
                 QString("<td width='32%' class=caption>%1</td>").arg(escaped(caption)),
                 QString("<td width='68%'>%1</td>").arg(escaped(value)));
    }

    QString html() const
    {
        // The class names have to match those used by the methods above and those that callers
        // pass to addParagraph(), such as "status" and "caption".
        return "<style>"
               ".brand { color: white; font-size: 20pt; font-weight: 700 }"
               ".title { color: white; font-size: 12pt }"
               ".heading { color: #003580; font-size: 13pt; font-weight: 700; margin: 18px 3px 4px 3px }"
               ".status { color: #e52923; font-weight: 700 }"
               ".caption { color: #3e4853; font-weight: 600 }"
               "p { margin: 6px 3px }"
               "</style>"
            + html_;
    }

private:
    // A document's columns run from left to right in every language.
    void addTable(const QString &attributes, QString leadingCell, QString trailingCell)
    {
        // Puts the caption in the right-hand column, where reading starts in these languages.
        if (RZSettings::shared()->isRTL())
            std::swap(leadingCell, trailingCell);
        html_ += "<table " + attributes + "><tr>" + leadingCell + trailingCell + "</tr></table>";
    }

    // The order matters. Trimming first drops the line break that an empty first or last part
    // leaves behind. Escaping comes before the break tags go in, or they would be escaped too and
    // printed as text.
    static QString escaped(const QString &text) { return text.trimmed().toHtmlEscaped().replace(u'\n', "<br>"); }

    QString html_;
};

// Empty if it isn't paid in parts.
QString paymentsText(const ResvanaManagedPayment &payment)
{
    QStringList parts;
    for (const ResvanaManagedPaymentSchedule &part : payment.paymentSchedule) {
        // A part that isn't paid has an empty status, which the join skips, so its line has just
        // the amount and the due date.
        const QString status = part.isPaid ? translatedStringForTag("ios_rmp_paid").toUpper() : QString();
        parts << joinedNonEmpty({bidiEnclose(part.amountPretty), dayMonthYearText(part.dueDate), status},
                                listSeparator());
    }
    return parts.join(u'\n');
}

void printStay(PrintedPage &page, const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    page.addHeading(translatedStringForTag("resvana_summary"));
    page.addRow(translatedStringForTag("resvana_number"), resvana.resvana_id);
    page.addRow(translatedStringForTag("pincode"), resvana.resvana_pincode);
    page.addRow(translatedStringForTag("booked_by_name"),
                RZFullName::fullNameWithFirstName(resvana.bookerFirstName, resvana.bookerLastName) + u'\n'
                    + resvana.guest_email);
    page.addRow(translatedStringForTag("resvana_details"), nightsAndRoomsText(resvana));
    page.addRow(translatedStringForTag("check_in"), weekdayDateText(resvana.checkin) + u'\n' + checkInString(hotel));
    page.addRow(translatedStringForTag("check_out"), weekdayDateText(resvana.checkout) + u'\n' + checkOutString(hotel));
    // Binding the loop to a member of the temporary keeps the whole object alive until the loop
    // ends. The map yields the rows by rising placement, and there are none if injection is
    // disabled.
    for (const auto &[placement, row] : InjectedContent(resvana).summary) // the guests and their requests
        page.addRow(row.title, row.content);
    // Zero is left out here and for the total below, so neither is printed as a price of 0.
    if (const double fees = chargedCancellationFees(resvana); fees > 0)
        page.addRow(translatedStringForTag("cancellation_fee"), formatPriceWithConversion(hotel.currencyCode, fees));
    if (const double total = totalPrice(resvana); total > 0)
        page.addRow(translatedStringForTag("total_price_label"), formatPriceWithConversion(hotel.currencyCode, total));
    // Managed payment without a schedule gives an empty text, and addRow() then drops the row.
    if (const auto &payment = resvana.resvanaManagedPayment)
        page.addRow(translatedStringForTag("ios_rmp_percentage"), paymentsText(*payment));
}

void printRooms(PrintedPage &page, const ConfirmedRooms &rooms, const CurrencyCode &currency)
{
    page.addHeading(rooms.title());
    // With no guest names the joined text is empty and the row disappears, title included.
    page.addRow(rooms.guestNamesTitle(), rooms.guestNames.join(u'\n'));
    page.addRow(translatedStringForTag("room_description"), rooms.description);
    page.addRow(translatedStringForTag("room_addons"), rooms.choices.join(u'\n'));
    for (const HotelPolicy &policy : rooms.policies)
        page.addRow(policy.localizedTitleString(), policy.text);
    // The charges are printed in the same cell as the total. Nothing is lost without a total,
    // because roomsOfBlock() then leaves the charges empty too.
    if (rooms.total) {
        page.addRow(translatedStringForTag("total_room_price"),
                    formatPriceWithConversion(currency, *rooms.total) + u'\n'
                        + (rooms.includedCharges + rooms.excludedCharges).join(u'\n'));
    }
}

} // namespace

QString printedConfirmationHtml(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    PrintedPage page;
    page.addBanner(translatedStringForTag("app_name"), translatedStringForTag("reservation_confirmation"));
    page.addParagraph(statusText(resvana), "status");
    page.addHeading(propertyNameText(resvana));
    // The digit groups of a phone number could change places within text that runs from right to
    // left, hence the special treatment of the number.
    page.addParagraph(propertyAddressText(resvana) + u'\n' + keptLeftToRight(hotel.phoneNumber));
    printStay(page, resvana);
    for (const ConfirmedRooms &rooms : confirmedRooms(resvana))
        printRooms(page, rooms, hotel.currencyCode);

    // Both flags are on because neither the arrival text nor the card guarantee note is printed,
    // so this section is the place for their sentences. It is left out if the reservation can't be
    // managed.
    if (QString information = importantInformation(resvana.hotelImportantInformation, true, true);
        !information.isEmpty() && canManageResvana(resvana)) {
        page.addHeading(translatedStringForTag("important_info"));
        // The tags have to go before addParagraph() escapes the text, or they would be printed
        // literally. remove() changes the string in place, so it can't be const.
        page.addParagraph(information.remove("<strong>").remove("</strong>"));
    }
    page.addParagraph(confirmedOnText(resvana), "caption");
    return page.html();
}

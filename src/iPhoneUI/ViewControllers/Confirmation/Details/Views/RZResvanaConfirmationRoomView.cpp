/*
 * Fills a column with what is known about a room: its name, then guests, policies, description,
 * add-ons, charges and the total price. Parts without content are skipped together with their
 * gaps. The column is closed once the last part is in. The dots along the top edge are painted
 * separately, in the space above the name.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationRoomView.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/LeftRightContentView.h"

#include <QPainter>

RZResvanaConfirmationRoomView::RZResvanaConfirmationRoomView(const ConfirmedRooms &rooms, const CurrencyCode &currency)
{
    constexpr double paragraphGap = 12;
    // The dots depend on the width, so they have to be painted again when the bounds change.
    // Otherwise the old picture would be stretched.
    setContentMode(UIViewContentMode::Redraw);
    loadRoomName(rooms);
    if (!rooms.guestNames.isEmpty())
        add(titledLabel(rooms.guestNamesTitle(), rooms.guestNames.join(u'\n')), paragraphGap);
    for (const HotelPolicy &policy : rooms.policies)
        add(titledLabel(policy.localizedTypeString(), policy.text), paragraphGap);
    if (!rooms.description.isEmpty())
        add(titledLabel(translatedStringForTag("room_description"), rooms.description), paragraphGap);
    if (!rooms.choices.isEmpty())
        add(titledLabel(translatedStringForTag("room_addons"), rooms.choices.join(u'\n')), paragraphGap);
    // The first charge gets the paragraph gap and leaves 3 behind for those after it. Both loops
    // share the variable, so two included charges and an excluded one get the gaps 12, 3 and 3,
    // and an excluded charge that comes first still gets 12.
    double gap = paragraphGap;
    for (const QString &charge : rooms.includedCharges) {
        add(withLeadingGlyph("ricon-checkyes", 14, resvanaGreenColor(), detailsLabel(charge, plainStyle())),
            std::exchange(gap, 3));
    }
    for (const QString &charge : rooms.excludedCharges)
        add(detailsLabel(charge, plainStyle()), std::exchange(gap, 3));
    // This asks whether there is a total, not whether it is above zero, so a total of 0 is shown.
    if (rooms.total)
        loadTotalPrice(*rooms.total, currency);
    finish(0);
}

void RZResvanaConfirmationRoomView::loadRoomName(const ConfirmedRooms &rooms)
{
    const auto name = detailsHeading(rooms.title());
    if (rooms.isCancelled)
        name->setTextColor(Qt::red);
    // The larger gap also keeps the name clear of the dots, which take up the top 5 points.
    add(name, sectionGap);
}

void RZResvanaConfirmationRoomView::loadTotalPrice(double total, const CurrencyCode &currency)
{
    // The amount is the short label, so it keeps its width while a long title wraps.
    const auto addPrice = [this](TranslationTag title, const QString &amount, const TextAttributes &style, double gap) {
        add(std::make_shared<LeftRightContentView>(detailsLabel(translatedStringForTag(title), style),
                                                   detailsLabel(amount, style),
                                                   LeftRightContentView::ShortLabel::Right),
            gap);
    };
    const QString local = formatPriceWithDigits(currency, 0, total), converted = formatPriceConverted(currency, total);
    addPrice("total_room_price"_tag, converted, {.font = resvanaHeading1Bold(), .color = resvanaNavyBlueColor()}, 16);
    // Equal texts mean that a second row would only repeat the first. The exposure is tracked
    // after this check, so it counts only rooms that show both prices.
    if (converted == local)
        return;
    trackExposure("pb_show_user_currency_resvana_list_iphone");
    addPrice("currency_payment"_tag, local, plainStyle(), 8);
}

void RZResvanaConfirmationRoomView::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double diameter = 5, pitch = 11;
    painter.setPen(Qt::NoPen);
    painter.setBrush(resvanaGrayColor04());
    // Starting at half the space between two dots centres the pattern when the width is a multiple
    // of 11. At a width of 33 the dots start at 3, 14 and 25, which leaves 3 on either side.
    for (double x = (pitch - diameter) / 2; x < bounds().width(); x += pitch)
        painter.drawEllipse(QRectF(x, 0, diameter, diameter));
}

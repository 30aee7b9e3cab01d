/*
 * Builds the summary of the stay: the property, nights and rooms, booker, check-in and check-out,
 * member hours, bonus, price and the cancel button. addSummary calls the other methods in screen
 * order. Injected rows are woven in by placement number, and those not taken by the time of
 * check-out are added there. Most methods close their own part with a separator, so a part that is
 * left out leaves no double line.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZLumaroCheckinCheckoutView.h"
#include "UI/Partners/RZVeltranoLogoView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/ConfirmationDetailsView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsButton.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/LeftRightContentView.h"

static std::shared_ptr<UIView> makeHotelThumbnail(const Hotel &hotel)
{
    constexpr double side = 53;
    auto thumbnail = std::make_shared<URLImageView>(QRectF(0, 0, side, side));
    thumbnail->setFill(true);
    thumbnail->setCornerRadius(3);
    thumbnail->setClipsToBounds(true);
    thumbnail->setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
    thumbnail->setPlaceholderImage(UIImage::named("placeholderroomsnew1"));
    // Offline, the placeholder stands alone, without a spinner for a picture that can't arrive.
    thumbnail->setHidesActivityIndicator(!ApplicationServices::shared().online());
    thumbnail->loadImage();
    // The constraints hold the size at 53 by 53 once the thumbnail is in a row, where layout would
    // not keep the initial frame.
    activate({thumbnail->width() == side, thumbnail->height() == side});
    return thumbnail;
}

void ConfirmationDetailsView::addSummary()
{
    const Hotel &hotel = orEmpty(resvana_->hotel);
    add(detailsHeading(translatedStringForTag("resvana_summary")), sectionGap);
    addPropertyHeader();
    // The numbers are places in the injected content: 0 follows the property, 1 the nights and
    // rooms, 2 the booker and 3 the check-in.
    addSeparatorAndInjectedRow(0);
    addRow(translatedStringForTag("resvana_details"), {nightsAndRoomsText(*resvana_), plainStyle()});
    addSeparatorAndInjectedRow(1);
    addBooker();
    addStayDay(translatedStringForTag("check_in"), resvana_->checkin, checkInString(hotel));
    addSeparatorAndInjectedRow(3);
    addCheckOut();
    addMemberHours();
    addBonus();
    addTotalPrice();
    // canCancel may date from before a cancellation, so the reservation's own status and dates are
    // checked as well.
    if (state_.canCancel && !resvana_->cancelled && !resvana_->isPast()) {
        add(std::make_shared<DetailsButton>(DetailsButton::Style::Plain,
                                            translatedStringForTag("cancel_the_entire_resvana"), "ricon-cancel",
                                            perform(&ConfirmationDetailsActions::cancelResvanaButtonAction)));
    }
    if (hotel.isHotelVeltrano)
        add(std::make_shared<RZVeltranoLogoView>());
}

void ConfirmationDetailsView::addPropertyHeader()
{
    const Hotel &hotel = orEmpty(resvana_->hotel);
    const auto stars =
        std::make_shared<RZRatingIconView>(hotel.hotel_class.valueAsFloat(), 14, hotel.hotel_class.isEstimated());
    stars->setPreferred(hotel.preferred);
    const auto name = columnOf({detailsLabel(propertyNameText(*resvana_), captionStyle()), stars}, lineGap);
    add(rowOf({name, makeHotelThumbnail(hotel)}, margin, UIStackViewAlignment::Top), 15);
}

void ConfirmationDetailsView::addBooker()
{
    const QString name =
        RZFullName::fullNameWithFirstName(resvana_->bookerFirstName, resvana_->bookerLastName).trimmed();
    const QString email = resvana_->guest_email.trimmed();
    const bool hidesEmptyRow = trackVariant("pb_hide_empty_personal_data_iphone") != 0;
    // Leaving here also skips the separator and place 2. A row injected for that place is not
    // lost: it is still in injected_.summary when addCheckOut adds the rest.
    if (hidesEmptyRow && name.isEmpty() && email.isEmpty())
        return;
    // The line break is added only between a name and an email, so that one of them alone gives a
    // single line.
    AttributedString booker(name.isEmpty() || email.isEmpty() ? name : name + u'\n', plainStyle());
    booker.append({email, smallStyle()});
    addRow(translatedStringForTag("booked_by_name"), booker);
    addSeparatorAndInjectedRow(2);
}

// Adds one day of the stay, with the hours on a second line in brackets: hours of "14:00" append
// "(14:00)". Empty hours leave just the date.
void ConfirmationDetailsView::addStayDay(const QString &caption, QDate day, const QString &hours)
{
    AttributedString value(weekdayDateText(day), plainStyle());
    if (!hours.isEmpty())
        value.append({"\n(" + hours + u')', noteStyle()});
    addRow(caption, value);
}

void ConfirmationDetailsView::addCheckOut()
{
    // A missing date is logged, but the row is added all the same.
    if (!resvana_->checkout.isValid()) {
        EventLog::skrell("resvana_confirmation_no_checkout",
                         QVariantMap{{"hasDate", false}, {"timeInterval", 0}, {"bn", resvana_->resvana_id}});
    }
    addStayDay(translatedStringForTag("check_out"), resvana_->checkout, checkOutString(orEmpty(resvana_->hotel)));
    addSeparator();
    // These are the rows that no earlier place has taken, so this has to run after places 0 to 3.
    // Each ends with its own separator.
    for (const auto &[placement, row] : injected_.summary)
        addInjectedRow(row);
}

void ConfirmationDetailsView::addMemberHours()
{
    const RZHotelLumaroFreebies &freebies = orEmpty(resvana_->hotel).lumaroFreebies;
    const bool hasEither = freebies.earlyCheckin() || freebies.lateCheckout();
    // The variant is asked for last, so only stays that could show the message reach the
    // experiment. Either early check-in or late check-out is enough.
    if (!hasEither || !canManageResvana(*resvana_) || trackVariant(tagForDevice("lumaro_checkin_checkout")) == 0)
        return;
    const auto message = std::make_shared<RZLumaroCheckinCheckoutView>();
    message->setHasCheckin(freebies.earlyCheckin());
    message->setHasCheckout(freebies.lateCheckout());
    message->setTextAlignment(TextAlignment::Natural);
    add(message, lineGap, 14);
    addSeparator();
}

void ConfirmationDetailsView::addBonus()
{
    RZBonusManager &bonus = RZBonusManager::sharedInstance();
    const qint64 points = resvana_->bonusPoints;
    // The bonus manager decides from both the points and the provider; if it declines, the
    // separator is left out too.
    if (!bonus.shouldShowBonusForCompletedResvana(points, resvana_->bonusProviderCode))
        return;
    addRow(bonus.pointNameForCount(points, resvana_->bonusProviderCode), {numberText(points), plainStyle()});
    addSeparator();
}

void ConfirmationDetailsView::addTotalPrice()
{
    const CurrencyCode &currency = orEmpty(resvana_->hotel).currencyCode;
    const double total = totalPrice(*resvana_);
    // The first text is in the hotel's currency, the second is converted. If they differ, a
    // nonzero variant swaps them, so that the converted price gets the prominent row and the
    // hotel's the one below. If they are equal, there is a single row.
    QString first = formatPriceWithDigits(currency, 0, total), second = formatPriceConverted(currency, total);
    if (first != second && trackVariant("pb_show_user_currency_resvana_list_iphone") != 0)
        std::swap(first, second);
    // The fee stands above the total and appears only if something was charged.
    if (const double fees = chargedCancellationFees(*resvana_); fees > 0)
        addRow(translatedStringForTag("cancellation_fee"), {formatPriceWithConversion(currency, fees), plainStyle()});
    addRow(translatedStringForTag("total_price_label"), {first, captionStyle()});
    if (first != second) {
        add(std::make_shared<LeftRightContentView>(
            detailsLabel(translatedStringForTag("currency_payment"), plainStyle()), detailsLabel(second, plainStyle()),
            LeftRightContentView::ShortLabel::Right));
    }
    for (const InjectedContent::Row &row : injected_.afterTotalPrice) {
        // Here the separator comes before the row, because the price above has not been closed
        // with one.
        addSeparator();
        addRow(row.title, {row.content, plainStyle()});
    }
}

// Closes the part above and adds the row injected for this place, if there is one. That row brings
// its own separator, so the next part starts below a line either way.
void ConfirmationDetailsView::addSeparatorAndInjectedRow(qint64 placement)
{
    addSeparator();
    if (const auto row = injected_.takeSummaryRow(placement))
        addInjectedRow(*row);
}

void ConfirmationDetailsView::addInjectedRow(const InjectedContent::Row &row)
{
    addRow(row.title, {row.content, plainStyle()});
    addSeparator();
}

/*
 * Shows a property's name and address as centred text, with the state of check-in above them if
 * there is something to say. The data source supplies these texts, while the container decides
 * about the title: a popup has its own bar for it, otherwise a label in the view shows it. The
 * container is looked up when the view loads, so the content must already be inside it by then.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/HotelName/RZHotelAddressInLocalLanguagePopupViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Popups/RZPopupController.h"

RZHotelAddressInLocalLanguagePopupViewController::RZHotelAddressInLocalLanguagePopupViewController(
    const std::shared_ptr<RZCompletedResvana> &resvana)
    : dataSource_(resvana)
{
    // Without a city no title is set, and the label for it stays hidden.
    if (!resvana->hotelCity.isEmpty())
        setTitle(translatedStringForTag("ios_pb_your_trip_to", resvana->hotelCity));
}

std::shared_ptr<UILabel> RZHotelAddressInLocalLanguagePopupViewController::makeCheckInLabel() const
{
    const bool isOpen = dataSource_.isCheckInNowOpen();
    const QString time = dataSource_.checkInOpensAtTimeString();
    // If check-in is today but still closed and its time is unknown, there is nothing to say. Once
    // it is open, a missing time doesn't matter.
    if (!dataSource_.isCheckInToday() || (!isOpen && time.isEmpty()))
        return nullptr;
    return styledLabel(isOpen ? translatedStringForTag("ios_pb_check_in_open")
                              : translatedStringForTag("ios_pb_check_in_opens_at", time),
                       resvanaSubtitle(), isOpen ? resvanaGreenColor() : resvanaGrayColor01(), 0);
}

void RZHotelAddressInLocalLanguagePopupViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    view()->setTintColor(resvanaBrightBlueColor());
    const auto title = styledLabel(this->title(), resvanaSubtitle(), resvanaGrayColor01(), 2);
    const bool isInPopup = enclosingController<RZPopupController>(*this); // which has a title bar
    // A hidden label also gives up its spacing, so the column starts with the next text.
    title->setHidden(isInPopup || this->title().isEmpty());
    const auto name = styledLabel(dataSource_.hotelName(true), resvanaHeading1(), resvanaGrayColor01(), 0);
    const auto address = styledLabel(dataSource_.hotelAddress(true), resvanaTitleLight(), resvanaGrayColor(), 0);

    const auto column = columnOf({title}, 12);
    if (const auto checkIn = makeCheckInLabel())
        column->addArrangedSubview(checkIn);
    column->addArrangedSubview(name);
    column->addArrangedSubview(address);
    // The cast is unchecked, so the column may hold nothing but labels.
    for (const auto &label : column->arrangedSubviews())
        static_cast<UILabel &>(*label).setTextAlignment(TextAlignment::Center);
    addFillingSubview(*view(), column, {isInPopup ? 12.0 : 44, 24, 28, 24});
}

void RZHotelAddressInLocalLanguagePopupViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Destination OS Hotel Address in Local Language");
}

/*
 * Builds a column with the property's name, address, photo, dates and call button from its own
 * copy of the stay, and adds the nearest station below once one is known. viewDidLoad creates
 * column_ and the station code appends to it, so the view has to be loaded before a station is
 * delivered. Appearing starts the station lookup as long as none has been shown. A stored station
 * is used at once; otherwise the transport service is asked and answers through a callback.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Property/GuideResvanaViewController.h"

#include "Core/Guides/Transport/RZTravelGuidesPublicTransportService.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Guides/GuideLabel.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/Images/URLImageView.h"
#include "UI/Navigation/PhoneCalls.h"

namespace {

const QColor titleBlue(110, 143, 190), textNavy(0, 34, 117), accentBlue(0, 148, 220);

// Zero lines means no limit, so the address and the station name can wrap as far as they need.
std::shared_ptr<UILabel> guideLabel(const QString &text, const UIFont &font, const QColor &color, int lines = 1)
{
    const auto label = std::make_shared<GuideLabel>();
    label->setText(text);
    label->setFont(font);
    label->setTextColor(color);
    label->setNumberOfLines(lines);
    return label;
}

std::shared_ptr<UIView> makePhoto(const QUrl &url)
{
    const auto photo = std::make_shared<URLImageView>();
    photo->setFill(true);
    photo->setClipsToBounds(true);
    photo->setCornerRadius(3);
    photo->setPhoto(std::make_shared<URLImage>(url));
    photo->loadImage();
    // Only the height is fixed, at 220 on a tablet and 100 elsewhere; the width is left to the
    // column.
    activate({photo->height() == (Device::isTablet() ? 220 : 100)});
    return photo;
}

// Puts the title above a row in which the weekday stands over the month and year, followed by the
// large day number. For 5 March 2024 that is Tuesday over the month and year, then the day.
std::shared_ptr<UIView> createDateView(QDate date, const QString &title)
{
    const auto day =
        guideLabel(inDisplayFormat(date, DisplayFormat::dd, dateStyleDayOfMonth), resvanaSans().withSize(36), textNavy);
    // The day keeps the width of its digits, so spare width goes to the weekday and month.
    keepNaturalWidth(*day);
    const auto weekday = guideLabel(inDisplayFormat(date, DisplayFormat::cccc, dateStyleWeekdayName),
                                    resvanaSansSemiBold().withSize(14), textNavy);
    const auto month = guideLabel(inDisplayFormat(date, DisplayFormat::MMMMy, DateStyle{"MMM yyyy"}),
                                  resvanaSans().withSize(14), textNavy);
    return columnOf({guideLabel(title, resvanaSans().withSize(15), titleBlue),
                     rowOf({columnOf({weekday, month}), day}, 5, UIStackViewAlignment::Center)},
                    0, UIStackViewAlignment::Leading);
}

std::shared_ptr<UIView> makeDates(const GuideStay &stay)
{
    const auto checkIn = createDateView(stay.checkIn, translatedStringForTag("ios_explorer_check_in"));
    const auto checkOut = createDateView(stay.checkOut, translatedStringForTag("ios_explorer_check_out"));
    const auto separator = std::make_shared<RZSeparatorView>(RZSeparatorOrientation::Vertical);
    keepNaturalWidth(*separator);
    const auto dates = rowOf({checkIn, separator, checkOut}, 10);
    // Equal widths keep the separator in the middle however long the two titles are. This comes
    // after rowOf because the two views need a common ancestor before a constraint between them
    // can be activated.
    activate({checkIn->width() == checkOut->width()});
    return dates;
}

// The icon depends on the transport type. The caller passes only stations that have a name.
std::shared_ptr<UIView> makeStationView(const RZTransportStation &station)
{
    const auto icon =
        labelWithCustomFont(cityGuideFontWithSize(17), iconTypeForStation(station.transportType), accentBlue);
    keepNaturalWidth(*icon);
    return columnOf(
        {guideLabel(translatedStringForTag("ios_explorer_closest_station"), resvanaSans().withSize(15), titleBlue),
         rowOf({icon, guideLabel(station.name, resvanaSystemSeventeen(), textNavy, 0)}, 8,
               UIStackViewAlignment::Center)},
        8);
}

} // namespace

// value() requires the guide to have a stay. Both members are copies, so later changes to the
// guide do not reach this page.
GuideResvanaViewController::GuideResvanaViewController(const CityGuide &guide)
    : stay_(guide.resvana.value()), photoURL_(guide.hotelPhotoURL())
{
}

void GuideResvanaViewController::viewDidLoad()
{
    constexpr double margin = 10, spacing = 12;
    // The inner column keeps the name and address together as one block, apart from the spacing of
    // 12 between the blocks of the outer column.
    column_ = columnOf({columnOf({guideLabel(stay_.hotelName, resvanaSystemSeventeen(), textNavy, 2),
                                  guideLabel(stay_.hotelAddress, resvanaSans().withSize(12), titleBlue, 0)})},
                       spacing);
    if (!photoURL_.isEmpty())
        column_->addArrangedSubview(makePhoto(photoURL_));
    column_->addArrangedSubview(makeDates(stay_));
    // The button is left out on tablets and for a stay without a phone number, so callPressed()
    // has a number to pass on.
    if (!Device::isTablet() && !stay_.hotelPhoneNumber.isEmpty())
        column_->addArrangedSubview(makeCallButton());
    addConstrainedSubviews(*view(), {column_});
    // The bottom is a limit and not a fixed edge: the column keeps its own height and ends at
    // least 20 above the bottom of the view. That leaves it free to grow when the station is
    // added.
    activate({column_->top() == view()->top() + margin, column_->leading() == view()->leading() + margin,
              column_->trailing() == view()->trailing() - margin, column_->bottom() <= view()->bottom() - 2 * margin});
}

std::shared_ptr<UIView> GuideResvanaViewController::makeCallButton()
{
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, "ios_explorer_call_property");
    button->setTitleColor(accentBlue);
    button->titleLabel()->setFont(resvanaSystemFourteen());
    button->layer()->setBorderColor(accentBlue);
    button->layer()->setBorderWidth(0.75);
    button->layer()->setCornerRadius(4);
    button->onTap([this] { callPressed(); });
    activate({button->height() == 40});
    return button;
}

void GuideResvanaViewController::callPressed() const
{
    // The event is handed over as a callback, so callPhone decides whether and when it is
    // recorded.
    callPhone(stay_.hotelPhoneNumber, [] { GoogleAnalyticsHelper::trackEvent("Call Property", "CityGuide"); });
}

// Nearest station

void GuideResvanaViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // A hotelID of 0 stands for no hotel to search around. While no station has been shown, coming
    // back to the page starts another lookup.
    if (!showsStation_ && stay_.hotelID != 0)
        findNearestStation();
}

void GuideResvanaViewController::findNearestStation()
{
    RZTravelGuidesPublicTransportService &transport = RZTravelGuidesPublicTransportService::sharedService();
    // A stored station is shown within this call and the update is skipped. The answer to an
    // update may come after the page has been closed, which is why its callback is guarded by this
    // controller.
    if (const auto stored = transport.storedStationNearHotel(stay_.hotelID))
        nearestStationDidChange(*stored);
    else
        transport.updateStationNearHotel(stay_.hotelID, guarded(this, [this](const RZTransportStation &station) {
                                             nearestStationDidChange(station);
                                         }));
}

void GuideResvanaViewController::nearestStationDidChange(const RZTransportStation &station)
{
    // A station without a name counts as not found: nothing is added and showsStation_ stays
    // false, so the next appearance tries again.
    if (station.name.isEmpty())
        return;
    column_->addArrangedSubview(makeStationView(station));
    showsStation_ = true;
}

/*
 * Fills the panel with the distance and an info line, the property's name and address and, if
 * there is a phone number, a call button. The two upper labels exist from construction on, so the
 * map screen can set their texts before or after the view is loaded. A tap on the call button asks
 * for confirmation first; only then is the call reported and started.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapInfoViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

// The server sends "0" for a missing text.
static QString textOrDash(const QString &text)
{
    // The comparison is with the whole text, so "10" stays as it is, and so does an empty text.
    return text == u"0" ? QStringLiteral("-") : text;
}

OfflineMapInfoViewController::OfflineMapInfoViewController(std::shared_ptr<const RZCompletedResvana> resvana)
    : resvana_(std::move(resvana)),
      distanceLabel_(styledLabel(systemFontOfScaledSize(18, UIFontWeight::Bold), resvanaNavyBlueColor())),
      infoLabel_(styledLabel(systemFontOfScaledSize(12), resvanaGrayColor()))
{
}

void OfflineMapInfoViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    view()->setBackgroundColor(Qt::white);
    // The reservation must have a hotel, here and in the methods below that dereference it.
    const Hotel &hotel = *resvana_->hotel;
    const auto name = styledLabel(textOrDash(hotel.localizedName()), resvanaBody(), resvanaNavyBlueColor(), 2);
    const auto address =
        styledLabel(textOrDash(localizedFullAddress(hotel)), resvanaBodySmallerLight(), resvanaGrayColor(), 2);

    distanceLabel_->setTextAlignment(TextAlignment::Center);
    infoLabel_->setTextAlignment(TextAlignment::Center);
    // They keep their place while they are empty.
    activate({distanceLabel_->height() >= 22, infoLabel_->height() >= 15});
    const auto texts = columnOf({columnOf({distanceLabel_, infoLabel_}), columnOf({name, address}, 2)}, 8);
    // The separator stays outside the margins, so it spans the full width while the texts are
    // inset by 10.
    const auto column = columnOf({std::make_shared<RZSeparatorView>(), withMargins(texts, {10, 10, 10, 10})});
    if (!hotel.phoneNumber.isEmpty())
        column->addArrangedSubview(makeCallButton());
    addFillingSubview(*view(), column);
}

std::shared_ptr<UIView> OfflineMapInfoViewController::makeCallButton()
{
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, "contact_property");
    button->setTitleColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(resvanaSansLight());
    button->onTap([this] { callProperty(); });
    activate({button->height() == 44});
    // The button brings its own separator, so a property without a phone number shows neither.
    return columnOf({std::make_shared<RZSeparatorView>(), button});
}

void OfflineMapInfoViewController::setInfoText(const QString &text)
{
    infoLabel_->setText(text);
}

void OfflineMapInfoViewController::locationManagerDidUpdateToLocation(const CLLocationCoordinate2D &location)
{
    // The distance is measured in metres but formatted from kilometres: 1500 m become 1.5.
    const double kilometres = metersBetween(resvana_->hotel->location, location) / 1000;
    distanceLabel_->setText(translatedStringForTag("wayfinder_straight_distance", distanceString(true, kilometres)));
}

void OfflineMapInfoViewController::callProperty()
{
    showMessage(translatedStringForTag("pb_wayfinder_confirm_contact_property"),
                translatedStringForTag("contact_property"), translatedStringForTag("cancel"),
                {translatedStringForTag("confirm")}, guarded(this, [this](int button) {
                    // Index 1 is the confirm button. With another index the dialog ends without an
                    // event or a call.
                    if (button == 1)
                        propertyCallConfirmed();
                }));
}

void OfflineMapInfoViewController::propertyCallConfirmed()
{
    const Hotel &hotel = *resvana_->hotel;
    const QVariantMap data{{"network", ApplicationServices::shared().online() ? "online" : "offline"},
                           {"callable", hasPhoneCapability() ? "YES" : "NO"}};
    // Reported before the call starts, and also on a device that can't make calls; the data tells
    // these cases apart.
    skrellForReservation("pb_wayfinder_upcoming_resvana_contact_property", resvana_->resvana_id, hotel.city_id, data);
    callPhone(hotel.phoneNumber);
}

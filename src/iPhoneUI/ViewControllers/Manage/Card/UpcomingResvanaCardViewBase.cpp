/*
 * Builds a rounded card with name and city on the left and the price on the right, and fills it
 * from a reservation. The outer column stays reachable through rows(), so a subclass can append
 * its own rows.
 */
#include "iPhoneUI/ViewControllers/Manage/Card/UpcomingResvanaCardViewBase.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Servers write "0" for a name that they don't have.
static QString nameOrDash(const QString &name)
{
    return name == u"0" ? "-" : name;
}

UpcomingResvanaCardViewBase::UpcomingResvanaCardViewBase()
    : titleLabel_(styledLabel(resvanaSystemSeventeen(), resvanaNavyBlueColor(), 2)),
      priceLabel_(styledLabel(resvanaHeading1Bold(), resvanaNavyBlueColor())),
      cityLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor01())),
      rows_(columnOf({rowOf({columnOf({titleLabel_, cityLabel_}, 2), priceLabel_}, 10, UIStackViewAlignment::Top)}, 14))
{
    setBackgroundColor(resvanaNavyBlueColor05());
    layer()->setCornerRadius(6);
    priceLabel_->setMinimumScaleFactor(0.5);
    // Spare width goes to the names, while the price stays as narrow as its text.
    priceLabel_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    // One above the usual priority of labels, so the names give way before the price does.
    priceLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh + 1,
                                                         UILayoutConstraintAxis::Horizontal);
    addFillingSubview(*this, rows_, {12, 12, 12, 12});
    // On a card 300 wide the price gets at most 120.
    activate({priceLabel_->width() <= width() * 0.4});
}

void UpcomingResvanaCardViewBase::configureWithResvana(const RZCompletedResvana &resvana)
{
    // The hotel is dereferenced untested, so the reservation needs one.
    const Hotel &hotel = *resvana.hotel;
    titleLabel_->setText(nameOrDash(hotel.localizedName()));
    cityLabel_->setText(nameOrDash(hotel.localizedCityName()));
    priceLabel_->setText(formatPriceConverted(hotel.currencyCode, totalPrice(resvana)));
}

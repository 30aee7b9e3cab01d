/*
 * Shows a yellow notice that folds to zero height when it doesn't apply. Two things vary
 * independently: updateHeight switches between two height constraints according to
 * hasLowAvailability_ and dismissed_, and showTexts rebuilds the wording from the destination, the
 * percentage and the company name. The setters for these values call whichever of the two they
 * affect. A null gauge_ stands for the compact version and also selects its fonts and texts.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/YellowLowAvailabilityView.h"

#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZOrangeCloseButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Banners/AvailabilityGauge.h"

YellowLowAvailabilityView::YellowLowAvailabilityView()
    : panel_(std::make_shared<UIView>()), mainLabel_(std::make_shared<UILabel>()),
      subLabel_(std::make_shared<UILabel>()),
      gauge_(Device::isTablet() ? std::make_shared<AvailabilityGauge>() : nullptr),
      closeButton_(std::make_shared<RZOrangeCloseButton>())
{
    setClipsToBounds(true);
    panel_->setBackgroundColor(resvanaYellowColor05());
    const bool isCompact = !gauge_;
    mainLabel_->setFont(systemFontOfScaledSize(isCompact ? 13 : 16, UIFontWeight::Bold));
    subLabel_->setFont(systemFontOfScaledSize(isCompact ? 13 : 14));
    for (const auto &label : {mainLabel_, subLabel_}) {
        label->setTextColor(resvanaNavyBlueColor());
        label->setNumberOfLines(0);
    }
    closeButton_->onTap([this] {
        // Folds the banner before telling the delegate, which can then lay out with the final
        // state.
        setDismissed(true);
        if (delegate_)
            delegate_->dismissedYellowLowAvailabilityView(*this);
    });
    // Creates the constraints that updateHeight() dereferences, so it must run before any setter
    // can change the state.
    arrange();
    showTexts();
}

void YellowLowAvailabilityView::arrange()
{
    constexpr double margin = 10, closeButtonSize = 44;
    setTranslatesAutoresizingMaskIntoConstraints(false);
    addConstrainedSubviews(*this, {panel_});
    addConstrainedSubviews(*panel_, {mainLabel_, subLabel_, closeButton_});
    if (gauge_)
        addConstrainedSubviews(*panel_, {gauge_});

    // These give the panel's bottom only lower bounds, and the weak zero height pulls it up to the
    // largest of them. Without a gauge, labels 32 high in total need 10 + 32 + 10 = 52; labels 16
    // high need 36, so the close button decides with 44.
    activate({
        panel_->top() == top(),
        panel_->leading() == leading(),
        panel_->trailing() == trailing(),
        closeButton_->top() == panel_->top(),
        closeButton_->trailing() == panel_->trailing(),
        closeButton_->width() == closeButtonSize,
        closeButton_->height() == closeButtonSize,
        panel_->bottom() >= closeButton_->bottom(),
        mainLabel_->top() == panel_->top() + margin,
        mainLabel_->leading() == (gauge_ ? gauge_->trailing() : panel_->leading()) + margin,
        mainLabel_->trailing() == closeButton_->leading(),
        subLabel_->top() == mainLabel_->bottom(),
        subLabel_->leading() == mainLabel_->leading(),
        subLabel_->trailing() == mainLabel_->trailing(),
        panel_->bottom() >= subLabel_->bottom() + margin,
        (panel_->height() == 0).withPriority(UILayoutPriorityDefaultLow),
    });
    if (gauge_) {
        activate({
            gauge_->top() == panel_->top(),
            gauge_->leading() == panel_->leading() + margin,
            panel_->bottom() >= gauge_->bottom() + margin,
        });
    }
    // These two are alternatives: the first lets the panel set this view's height, the second
    // folds the view.
    fullHeight_ = panel_->bottom() == bottom();
    noHeight_ = height() == 0;
    updateHeight();
}

void YellowLowAvailabilityView::updateHeight()
{
    // Both constraints at once would conflict while the panel has a height, so the outgoing one is
    // switched off first.
    const bool isShown = hasLowAvailability_ && !dismissed_;
    (isShown ? noHeight_ : fullHeight_)->setActive(false);
    (isShown ? fullHeight_ : noHeight_)->setActive(true);
    panel_->setHidden(!isShown);
}

void YellowLowAvailabilityView::setDestination(const std::shared_ptr<const Location> &place)
{
    // Compares pointers, not contents, so an equal place in another object also brings the banner
    // back.
    if (std::exchange(destination_, place) != place)
        setDismissed(false);
    showTexts();
}

void YellowLowAvailabilityView::setAvailabilityPercentage(double share)
{
    if (std::exchange(availabilityPercentage_, share) != share)
        showTexts();
}

void YellowLowAvailabilityView::setHasLowAvailability(bool isLow)
{
    if (std::exchange(hasLowAvailability_, isLow) != isLow)
        updateHeight();
}

void YellowLowAvailabilityView::setDismissed(bool dismissed)
{
    if (std::exchange(dismissed_, dismissed) != dismissed)
        updateHeight();
}

void YellowLowAvailabilityView::setCompanyName(const QString &name)
{
    companyName_ = name;
    showTexts();
}

QString YellowLowAvailabilityView::travelPurposeDisclaimerTitle() const
{
    constexpr std::string_view experiment = "bb_tool_account_sr_iphone";
    constexpr int shown = 2;
    // These checks come before the tracking, so tablets and users without a company name are not
    // recorded in the experiment here.
    if (companyName_.isEmpty() || Device::isTablet())
        return {};
    trackStage(1, experiment);
    if (trackVariant(experiment) != shown)
        return {};
    const bool isForCompany =
        orEmpty(HotelResults::instance().searchOptions()).travelPurpose() == TravelPurpose::Business;
    return isForCompany ? localizedBbIosToolCompanyResvana(companyName_)
                        : localizedBbIosToolPrivateResvana(companyName_);
}

QString YellowLowAvailabilityView::message(int reserved) const
{
    // The constructor already shows texts, before a destination is set, so a null one must be
    // handled.
    const Location &place = orEmpty(destination_);
    const bool isCompact = !gauge_, isAddress = place.locationType() == LocationType::ReverseGeocoded;
    // Tested first, so a current location that was reverse geocoded gets this wording instead of
    // the address one.
    if (place.isCurrentLocation()) {
        return isCompact ? localizedIphoneSrLowAvailabilityCurrentLocation(reserved)
                         : translatedStringForTag("ipad_low_availability_current_location", reserved);
    }
    // The compact functions take the number first, while the tags below take the name first.
    if (isCompact) {
        return isAddress ? localizedIosSrLowAvailabilityMessageAddress(reserved, place.displayName())
                         : localizedIosSrLowAvailabilityMessage(reserved, place.displayName());
    }
    return isAddress ? translatedStringForTag("low_availability_address", place.displayName(), reserved)
                     : translatedStringForTag("low_availability", place.displayName(), reserved);
}

void YellowLowAvailabilityView::showTexts()
{
    // The cast drops the fraction: 12.5 percent available gives int(87.5), or 87 reserved, and
    // 99.5 gives 0.
    const int reserved = int(100 - availabilityPercentage_);
    const QString disclaimer = travelPurposeDisclaimerTitle();
    // A disclaimer replaces the availability message and leaves the second label empty.
    mainLabel_->setText(disclaimer.isEmpty() ? message(reserved) : disclaimer);
    subLabel_->setText(!disclaimer.isEmpty() ? QString()
                           : gauge_          ? translatedStringForTag("low_availability_tip")
                                             : translatedStringForTag("ios_sr_low_availability_tip"));
    if (gauge_)
        gauge_->showReserved(reserved);
}

/*
 * Lays out a cell with an icon, a headline and a line that shows waiting, an error, or the time
 * and price of the best ride. configure sets both labels on each call, so a reused cell keeps
 * nothing from its previous content.
 */
#include "iPhoneUI/ViewControllers/TransportInfo/Rides/RZUberGetThereTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rides/RZUberManager.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Two errors have a text of their own. Any other error, even a default one, gets the general text.
static QString messageForRideError(const Error &error)
{
    if (error.is(RZUberErrorDomain, RZUberErrorDistanceTooFar))
        return translatedStringForTag("ios_uber_distance_too_far");
    if (error.is(RZUberErrorDomain, RZUberErrorNotAvailable))
        return translatedStringForTag("ios_uber_not_available");
    return translatedStringForTag("ios_uber_estimate_error");
}

RZUberGetThereTableViewCell::RZUberGetThereTableViewCell()
    : UITableViewCell(UITableViewCellStyle::Default, identifier),
      durationLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor())),
      messageLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0))
{
    const auto headerLabel = styledLabel("ios_ride_there_with_uber"_tag, resvanaTitle(), resvanaBrightBlueColor(), 0);
    keepNaturalWidth(*durationLabel_);
    // The inset of 45 clears the icon, which starts at 15 and is 18 wide: it ends at 33 and leaves
    // a gap of 12.
    addFillingSubview(*contentView(), columnOf({headerLabel, rowOf({durationLabel_, messageLabel_}, 12)}, 4),
                      {12, 45, 12, 15});

    const auto icon = std::make_shared<UIImageView>(UIImage::named("uber", {18, 18}));
    addConstrainedSubviews(*contentView(), {icon});
    activate({icon->leading() == contentView()->leading() + 15, icon->centerY() == headerLabel->centerY()});
}

void RZUberGetThereTableViewCell::configure(const std::optional<RideEstimates> &estimates, const Error &error)
{
    const std::optional<RideEstimate> best = estimates ? bestOfRideEstimates(*estimates) : std::nullopt;
    // The time is dereferenced without a check, so bestOfRideEstimates must return only rides that
    // have minutes.
    durationLabel_->setText(best ? pluralizedStringForTag("ios_pb_transport_option_min", *best->minutes()) : QString());
    durationLabel_->setHidden(!best);
    // With no best ride, missing estimates mean waiting, while a list without a usable ride means
    // the load has ended.
    if (best)
        messageLabel_->setText(best->formattedPrice());
    else
        messageLabel_->setText(estimates ? messageForRideError(error) : translatedStringForTag("please_wait"));
}

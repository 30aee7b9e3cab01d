/*
 * Shows the policies in one of three forms: all of them when expanded, or else the first one under
 * a fade or a plain preview, depending on an experiment. The constructor picks the form and
 * creates the fade mask only for the second one. Each layout pass then fits that mask to the view.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationHotelPoliciesView.h"

#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

static std::shared_ptr<CALayer> makeGradientFade()
{
    auto fade = std::make_shared<CAGradientLayer>();
    // Only the opacity of these colours counts in a mask. In a view 100 high, the top 60 stay
    // fully visible and the rest fades out towards the bottom edge.
    fade->setColors({QColor(Qt::black), QColor(Qt::transparent)});
    fade->setLocations({0.6, 1.0});
    return fade;
}

RZResvanaConfirmationHotelPoliciesView::RZResvanaConfirmationHotelPoliciesView(const QMap<QString, QString> &policies,
                                                                               bool isExpanded,
                                                                               std::function<void()> toggle)
{
    // The variant is read before the branches, so expanded views are tracked as well.
    const bool fades = trackVariant("pb_confirmation_hotel_policies_autolayout_iphone") != 0;
    const auto texts = columnOf({}, 16);
    if (isExpanded) {
        // The map is ordered by title, so the policy shown first here is also the one that the
        // fading form shows.
        for (const auto &[title, text] : policies.asKeyValueRange())
            texts->addArrangedSubview(titledLabel(title, text));
    } else if (fades) {
        texts->addArrangedSubview(titledLabel(policies.firstKey(), policies.first()));
        fadeMask_ = makeGradientFade();
        // The mask covers the whole view, so the heading counts towards the visible upper part.
        layer()->setMask(fadeMask_);
    } else {
        texts->addArrangedSubview(detailsLabel(policiesPreview(policies), plainStyle()));
    }
    // The recognizer takes a copy because the next line moves the callback into the heading.
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(toggle));
    const auto heading = expandableHeading(translatedStringForTag("hotel_policies"), isExpanded, std::move(toggle));
    addFillingSubview(*this, columnOf({heading, texts}));
}

void RZResvanaConfirmationHotelPoliciesView::layoutSubviews()
{
    // A mask layer takes no part in the constraints, so its frame has to follow the bounds by
    // hand. Left at its empty initial frame, it would hide the whole view. The pointer is null in
    // the forms without a fade.
    UIView::layoutSubviews();
    if (fadeMask_)
        fadeMask_->setFrame(bounds());
}

/*
 * Shows a heading over a list that can be refilled. The constructor lays out the mark, the title
 * and an empty column, and setBenefitItemViewTypes() later fills that column with one row per
 * benefit. A tap on the view is only tracked.
 */
#include "UI/Loyalty/Benefits/RZBenefitsView.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Benefits/RZBenefitItemView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"

RZBenefitsView::RZBenefitsView() : listView_(columnOf({}))
{
    // The mark gets a leading-aligned column of its own below, so that it isn't stretched to the
    // full width.
    const auto mark = std::make_shared<UIImageView>(RZDotLumaroIcon(20).image());
    const auto title = styledLabel("ios_benefits_for_you"_tag, resvanaHeading1Medium(), resvanaNavyBlueColor(), 0);
    title->setAccessibilityTraits(TraitHeader);
    addFillingSubview(*this, columnOf({columnOf({mark}, 0, UIStackViewAlignment::Leading), title, listView_}, 6));
    addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([] { trackCustomGoal(1, "lumaro_freebies_become_benefits_iphone"); }));
}

void RZBenefitsView::setBenefitItemViewTypes(const std::vector<LumaroBenefit> &benefits)
{
    // Clearing first also restarts the separators: three benefits give rows without, with and with
    // a line.
    removeArrangedSubviews(*listView_);
    for (const LumaroBenefit benefit : benefits)
        listView_->addArrangedSubview(
            std::make_shared<RZBenefitItemView>(benefit, !listView_->arrangedSubviews().empty()));
}

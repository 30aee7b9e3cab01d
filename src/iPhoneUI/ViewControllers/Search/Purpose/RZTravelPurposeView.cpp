/*
 * Holds what the two variants of the travel purpose view share: the title, an optional button that
 * explains the purposes, and access to the purpose. The purpose lives in the current Resvana and
 * is read from there each time, so the view has no copy that could become outdated. A variant
 * stores a new purpose with setPurpose and then calls travelPurposeSelectionChanged, which informs
 * the delegate and tracking and redraws.
 */
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/TravelPurposeButtons.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/TravelPurposeChoice.h"

// Callers get the base type and needn't know the subclasses. Any variant other than TwoButtons
// gives the view with a choose button.
std::shared_ptr<RZTravelPurposeView> RZTravelPurposeView::newWithDelegate(Weak<RZTravelPurposeViewDelegate> delegate,
                                                                          Variant variant)
{
    if (variant == Variant::TwoButtons)
        return std::make_shared<TravelPurposeButtons>(std::move(delegate));
    return std::make_shared<TravelPurposeChoice>(std::move(delegate));
}

RZTravelPurposeView::RZTravelPurposeView(Weak<RZTravelPurposeViewDelegate> delegate)
    : delegate_(std::move(delegate)), titleLabel_(std::make_shared<UILabel>())
{
    // The icon has only 16 points, so its button is widened to 34 to be easier to hit.
    constexpr double margin = 10, smallestTouchArea = 34;
    layer()->setCornerRadius(3);
    setClipsToBounds(true);
    setBackgroundColor(Qt::white);
    titleLabel_->setNumberOfLines(0);
    addConstrainedSubviews(*this, {titleLabel_});
    activate({titleLabel_->leading() == leading() + margin, titleLabel_->top() == top() + 8});

    // In variant 0 there is no explanation button, and the title may run up to the right margin.
    // In the others it ends at the button.
    if (trackVariant(tagForDevice("bb_travel_purpose_explanation")) == 0) {
        activate({titleLabel_->trailing() <= trailing() - margin});
        return;
    }
    const auto explain = buttonWithCustomFont(resvanaFontWithSize(16), "questionhelp", resvanaBrightBlueColor());
    setAccessibilityText(*explain, "ios_bb_travel_purpose_explanation");
    explain->onTap([this] { whatIsTravelPurposeButtonTapped(); });
    addConstrainedSubviews(*this, {explain});
    activate({
        titleLabel_->trailing() <= explain->leading(),
        explain->trailing() == trailing(),
        explain->centerY() == titleLabel_->centerY(),
        explain->width() == smallestTouchArea,
        explain->height() == smallestTouchArea,
    });
}

TravelPurpose RZTravelPurposeView::purpose()
{
    return Resvana::currentResvana()->searchOptions()->travelPurpose();
}

// Only stores the value. It neither redraws the view nor tells the delegate.
void RZTravelPurposeView::setPurpose(TravelPurpose purpose)
{
    Resvana::currentResvana()->setTravelPurpose(purpose);
}

static QString analyticsLabel(TravelPurpose purpose)
{
    switch (purpose) {
    case TravelPurpose::Business: return "business";
    case TravelPurpose::Leisure: return "leisure";
    // NotGiven leaves the switch for the label below. Without a default case, the compiler can
    // warn about a purpose that was added but not handled.
    case TravelPurpose::NotGiven: break;
    }
    return "unspecified";
}

// Call this after setPurpose, because the tracked label and the redraw read the stored purpose.
void RZTravelPurposeView::travelPurposeSelectionChanged()
{
    if (delegate_)
        delegate_->downloadHotelsTimedForReason(SearchReason::TravelPurposeChanged);
    GoogleAnalyticsHelper::trackEvent("Resvana type selection (HP)", "resvana_process", analyticsLabel(purpose()));
    update();
}

void RZTravelPurposeView::whatIsTravelPurposeButtonTapped()
{
    if (!delegate_)
        return;
    // The delegate may keep this callback longer than the view lives, so it holds the view weakly.
    // The choice is stored in any case, as setPurpose is static, and only the redraw needs the
    // view.
    const auto choose = [self = Weak<RZTravelPurposeView>(this)](TravelPurpose chosen) {
        setPurpose(chosen);
        if (self)
            self->update();
    };
    delegate_->whatIsTravelPurposeButtonTapped(purpose(), choose);
}

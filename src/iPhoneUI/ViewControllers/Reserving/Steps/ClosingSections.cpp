/*
 * Appends the bonus programme and the terms to a form's sections, and later passes the member
 * number to the reservation from the row that appendTo() kept.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/ClosingSections.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"

void ClosingSections::appendTo(FormSections &sections)
{
    if (asksForBonusNumber(*stay_)) {
        ResvanaDetails rows = bonusProgramSection(stay_);
        // The rows are new on each call, so the last one is replaced by the row kept from an
        // earlier call, which holds the typed number. This needs bonusProgramSection() to return
        // at least one row.
        if (!memberNumber_)
            memberNumber_ = rows.back();
        rows.back() = memberNumber_;
        sections.push_back({RZBonusManager::sharedInstance().program()->pointTitle(), rows});
    }
    const bool hasTitle =
        RZFlatExperimentsController::sharedController().variantForExperimentWithTagname("bp_new_terms_format_iphone")
        == 0;
    sections.push_back(
        {hasTitle ? translatedStringForTag("terms_and_conditions") : QString(), termsAndConditionsDetails(stay_)});
}

void ClosingSections::saveToResvana() const
{
    // An empty string is passed on when the reservation no longer asks for a number, even if the
    // kept row still has one.
    setBonusNumber(*stay_, memberNumber_ && asksForBonusNumber(*stay_) ? memberNumber_->text() : QString());
}

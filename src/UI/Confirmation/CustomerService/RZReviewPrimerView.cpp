/*
 * Stacks a centered title over a subtitle and pins both to the view, 32 points from top and bottom
 * and 16 from the sides, so the text determines the height.
 */
#include "UI/Confirmation/CustomerService/RZReviewPrimerView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZReviewPrimerView::RZReviewPrimerView()
{
    const auto title =
        centeredConfirmationLabel(translatedStringForTag("ios_email_have_a_great_trip_1"), resvanaHeading1());
    const auto subtitle =
        centeredConfirmationLabel(translatedStringForTag("ios_email_have_a_great_trip_2"), resvanaBody());
    addFillingSubview(*this, columnOf({title, subtitle}), {32, 16, 32, 16});
}
